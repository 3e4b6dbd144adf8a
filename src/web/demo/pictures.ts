/** The faces and photos of the demonstration, as JPEG. A file that doesn't load holds nothing up. */
import { canvasOf, loadPicture } from '../../renderer/canvas.ts';
import { avatarJPEG } from '../../renderer/pictures.ts';

const FACE = 192;
const PHOTO = 1080;
const THUMB = 360;

type Picture = HTMLImageElement | HTMLCanvasElement;

const loaded = new Map<string, Promise<HTMLImageElement | null>>();

const addressOf = (name: string): string => `demo/${name}.jpg`;

function load(name: string): Promise<HTMLImageElement | null> {
  const known = loaded.get(name) ?? loadPicture(addressOf(name)).catch(() => null);
  loaded.set(name, known);
  return known;
}

/** With a longer side of at most `edge`, never enlarged. */
function drawn(picture: Picture, edge: number): HTMLCanvasElement {
  const k = Math.min(1, edge / Math.max(picture.width, picture.height));
  const { canvas, pen } = canvasOf(Math.round(picture.width * k), Math.round(picture.height * k));
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas;
}

const jpeg = (picture: Picture, edge: number, quality: number): string =>
  drawn(picture, edge).toDataURL('image/jpeg', quality);

/** A canvas makes a blob of itself only when the page rests, which is half a second too late. */
function file(picture: Picture, quality: number, name = ''): File {
  const [, bytes = ''] = jpeg(picture, PHOTO, quality).split(',');
  const data = Uint8Array.from(atob(bytes), (byte) => byte.charCodeAt(0));
  return new File([data], name, { type: 'image/jpeg' });
}

export const ownFace = (): Promise<string> => avatarJPEG('xavo', FACE);

export async function face(id: string | null): Promise<string | null> {
  if (!id) return null;
  const picture = await load(`face-${id}`);
  return picture ? jpeg(picture, FACE, 0.88) : ownFace();
}

export interface Photo {
  picture: HTMLCanvasElement;
  /** The page's policy lets nothing be read from a data address, and photos are saved and drawn on. */
  local: string;
  thumb: string;
  w: number;
  h: number;
}

export async function photo(name: 'beach' | 'view'): Promise<Photo> {
  const picture = drawn((await load(`photo-${name}`)) ?? sunset(), PHOTO);
  return {
    picture,
    local: URL.createObjectURL(file(picture, 0.86)),
    thumb: jpeg(picture, THUMB, 0.72),
    w: picture.width,
    h: picture.height,
  };
}

export const photoFile = (picture: Picture, name: string): File => file(picture, 0.88, name);

/** The sun goes down over the sea, behind a beach with a palm tree. */
function sunset(): HTMLCanvasElement {
  const { canvas, pen } = canvasOf(960, 720);
  const down = (from: number, to: number, ...colours: string[]) => {
    const gradient = pen.createLinearGradient(0, from, 0, to);
    colours.forEach((colour, i) => {
      gradient.addColorStop(i / (colours.length - 1), colour);
    });
    return gradient;
  };
  pen.fillStyle = down(0, 430, '#2b3f86', '#c9629a', '#ff9a5a', '#ffd98a');
  pen.fillRect(0, 0, 960, 430);
  const glow = pen.createRadialGradient(600, 400, 40, 600, 400, 330);
  glow.addColorStop(0, '#fff3c4');
  glow.addColorStop(0.2, '#ffd98acc');
  glow.addColorStop(1, '#ffd98a00');
  pen.fillStyle = glow;
  pen.fillRect(0, 0, 960, 430);
  pen.fillStyle = down(430, 620, '#e98a6a', '#5a5f9c', '#24407a');
  pen.fillRect(0, 430, 960, 200);
  pen.fillStyle = '#ffe9b0aa';
  for (let i = 0; i < 14; i++) pen.fillRect(600 - 70 + i * 3 + (i % 3) * 9, 436 + i * 12, 140 - i * 6, 3);
  pen.fillStyle = down(570, 720, '#d9a066', '#8a5a3a');
  pen.beginPath();
  pen.moveTo(0, 580);
  pen.bezierCurveTo(260, 540, 520, 640, 960, 610);
  pen.lineTo(960, 720);
  pen.lineTo(0, 720);
  pen.fill();
  pen.strokeStyle = pen.fillStyle = '#2a1a2e';
  pen.lineCap = 'round';
  pen.lineWidth = 20;
  pen.beginPath();
  pen.moveTo(170, 610);
  pen.quadraticCurveTo(190, 420, 270, 250);
  pen.stroke();
  for (const [x, y] of [
    [-150, 40],
    [-120, -60],
    [-20, -110],
    [100, -80],
    [160, 10],
    [110, 90],
  ] as const) {
    pen.beginPath();
    pen.moveTo(270, 250);
    pen.quadraticCurveTo(270 + x * 0.6, 250 + y - 50, 270 + x, 250 + y);
    pen.quadraticCurveTo(270 + x * 0.5, 250 + y - 8, 270, 250);
    pen.fill();
  }
  return canvas;
}
