/** Ways over the globe. */
interface Point {
  lat: number;
  lon: number;
}

const EARTH_M = 6_371_000;

export function meters(from: Point, to: Point): number {
  const rad = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (angle: number) => Math.sin(angle / 2) ** 2;
  const part =
    half(rad(to.lat - from.lat)) +
    Math.cos(rad(from.lat)) * Math.cos(rad(to.lat)) * half(rad(to.lon - from.lon));
  return 2 * EARTH_M * Math.asin(Math.min(1, Math.sqrt(part)));
}
