import { createHash } from 'node:crypto';
import { PNG } from 'pngjs';
import { clamp } from '@/foundation/clamp';

type Rgb = [number, number, number];

export const FULL_WIDTH = 1920;
/** Bigger ones would keep the house busy. */
const MAX_WIDTH = 640;
const SUN: Rgb = [255, 224, 130];
const PATH: Rgb = [196, 184, 164];

/** A lawn, a path and a sun that moves with every frame. Each camera has its own colours. */
export function picture(cameraId: string, askedWidth: number, frame: number): Uint8Array<ArrayBuffer> {
  const width = clamp(Math.round(askedWidth), 16, MAX_WIDTH);
  const height = Math.round((width * 9) / 16);
  const tint = createHash('sha256').update(cameraId).digest().readUInt8() / 255;
  const sunX = 0.15 + (frame % 15) * 0.05;

  function colourAt(x: number, y: number): Rgb {
    if (Math.hypot(x - sunX, ((y - 0.22) * 9) / 16) < 0.05) return SUN;
    if (y < 0.58 + 0.04 * Math.sin(x * 6 + tint * 20)) return [90 + 70 * tint + 90 * y, 160 + 80 * y, 230];
    if (Math.abs(x - 0.3 - 0.4 * tint) < 0.4 * (y - 0.5)) return PATH;
    return [60 + 50 * tint, 170 - 60 * y, 70];
  }

  const png = new PNG({ width, height });
  for (let i = 0; i < width * height; i++) {
    png.data.set([...colourAt((i % width) / width, Math.floor(i / width) / height), 255], i * 4);
  }
  return new Uint8Array(PNG.sync.write(png, { filterType: 0, deflateLevel: 1 }));
}
