import { crc32, deflateSync } from 'node:zlib';

export type Colour = readonly [red: number, green: number, blue: number];

/** Measured in parts of the picture's width, from its upper left corner. */
export interface Shape {
  /** How far a point lies outside; below 0 inside. */
  away(x: number, y: number): number;
  /** Nothing of it lies outside this frame. */
  frame: readonly [left: number, top: number, right: number, bottom: number];
}

const everywhere = [0, 0, Infinity, Infinity] as const;

export const shape = (away: Shape['away'], frame: Shape['frame'] = everywhere): Shape => ({ away, frame });

export const ellipse = (cx: number, cy: number, rx: number, ry: number): Shape =>
  shape(
    (x, y) => (Math.hypot((x - cx) / rx, (y - cy) / ry) - 1) * Math.min(rx, ry),
    [cx - rx, cy - ry, cx + rx, cy + ry],
  );

export const box = (left: number, top: number, right: number, bottom: number): Shape =>
  shape((x, y) => Math.max(left - x, x - right, top - y, y - bottom), [left, top, right, bottom]);

/** Everything below a line. */
export const below = (line: (x: number) => number): Shape => shape((x, y) => line(x) - y);

export const both = (one: Shape, other: Shape): Shape =>
  shape(
    (x, y) => Math.max(one.away(x, y), other.away(x, y)),
    [
      Math.max(one.frame[0], other.frame[0]),
      Math.max(one.frame[1], other.frame[1]),
      Math.min(one.frame[2], other.frame[2]),
      Math.min(one.frame[3], other.frame[3]),
    ],
  );

export const mix = (from: Colour, to: Colour, share: number): Colour =>
  [0, 1, 2].map((part) => from[part]! + (to[part]! - from[part]!) * share) as unknown as Colour;

/** A picture that shapes are painted on with smooth edges; x goes from 0 to 1, y at the same measure. */
export class Canvas {
  private readonly pixels: Float32Array;
  readonly bottom: number;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.pixels = new Float32Array(width * height * 3);
    this.bottom = height / width;
  }

  /** From the first colour at the top of the picture to the second at its bottom, inside the shape if there is one. */
  paint(top: Colour, bottom: Colour = top, inside?: Shape): void {
    const { width, height, pixels } = this;
    const [left, up, right, down] = (inside?.frame ?? everywhere).map((edge) => edge * width);
    const last = Math.min(width, Math.ceil(right! + 1));
    for (let row = Math.max(0, Math.floor(up! - 1)); row < Math.min(height, down! + 1); row++) {
      const [red, green, blue] = mix(top, bottom, row / height);
      const y = (row + 0.5) / width;
      for (let column = Math.max(0, Math.floor(left! - 1)); column < last; column++) {
        const cover = inside ? Math.min(1, Math.max(0, 0.5 - inside.away((column + 0.5) / width, y) * width)) : 1;
        if (!cover) continue;
        const place = (row * width + column) * 3;
        pixels[place] = pixels[place]! + (red - pixels[place]!) * cover;
        pixels[place + 1] = pixels[place + 1]! + (green - pixels[place + 1]!) * cover;
        pixels[place + 2] = pixels[place + 2]! + (blue - pixels[place + 2]!) * cover;
      }
    }
  }

  toPng(): Buffer {
    const { width, height, pixels } = this;
    const line = width * 3 + 1;
    const rows = Buffer.alloc(line * height);
    for (let row = 0; row < height; row++) {
      rows[row * line] = 1; // each value is kept as the difference to its left neighbour
      for (let place = 0; place < width * 3; place++) {
        const value = Math.round(pixels[row * width * 3 + place]!);
        const left = place < 3 ? 0 : Math.round(pixels[row * width * 3 + place - 3]!);
        rows[row * line + place + 1] = (value - left) & 255;
      }
    }
    const header = Buffer.alloc(13);
    header.writeUInt32BE(width, 0);
    header.writeUInt32BE(height, 4);
    header.set([8, 2], 8);
    return Buffer.concat([
      Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
      chunk('IHDR', header),
      chunk('IDAT', deflateSync(rows)),
      chunk('IEND', Buffer.alloc(0)),
    ]);
  }
}

function chunk(name: string, data: Buffer): Buffer {
  const part = Buffer.concat([Buffer.alloc(4), Buffer.from(name, 'latin1'), data, Buffer.alloc(4)]);
  part.writeUInt32BE(data.length, 0);
  part.writeUInt32BE(crc32(part.subarray(4, -4)), part.length - 4);
  return part;
}
