import { describe, expect, it } from 'vitest';
import { project, tilesAround } from './map-tiles.ts';

const columns = (lat: number, lon: number, zoom = 16) =>
  tilesAround(lat, lon, 280, 140, zoom).map(({ src }) =>
    src.match(/\/(\d+)\/(-?\d+)\/(-?\d+)\.png$/)?.slice(2),
  );

it('puts the point in the middle of the picture', () => {
  const n = 2 ** 16;
  const tiles = tilesAround(0, 0, 280, 140, 16);
  expect(tiles.map(({ left, top }) => [left, top])).toEqual([
    [-116, -186],
    [-116, 70],
    [140, -186],
    [140, 70],
  ]);
  expect(columns(0, 0)[0]).toEqual([String(n / 2 - 1), String(n / 2 - 1)]);
  // A known place: the tile of 52.52 N, 13.405 E at zoom 11.
  const { x, y } = project(52.52, 13.405, 11);
  expect([Math.floor(x / 256), Math.floor(y / 256)]).toEqual([1100, 671]);
});

it('goes on across the date line', () => {
  const last = 2 ** 16 - 1;
  expect(new Set(columns(10, 180).map((tile) => Number(tile?.[0])))).toEqual(new Set([last, 0]));
});

describe('places that no honest device sends', () => {
  it.each([
    [-90, 1e15],
    [90, -1e300],
    [1e308, 540],
    [Number.NaN, 0],
    [0, Number.POSITIVE_INFINITY],
  ])('%d, %d gives a small picture or none', (lat, lon) => {
    const tiles = columns(lat, lon);
    expect(tiles.length).toBeLessThanOrEqual(6);
    for (const tile of tiles)
      for (const part of tile ?? []) {
        expect(Number(part)).toBeGreaterThanOrEqual(0);
        expect(Number(part)).toBeLessThan(2 ** 16);
      }
  });
});
