/*
 * Draws pictures from a name: it seeds the random numbers, these choose colours and places, and
 * the shapes go onto a canvas that ends as a PNG. `picture` decides between `portrait` and
 * `landscape` and keeps the result. Both paint from back to front, so a later shape covers an
 * earlier one, and swapping two steps can change what is seen. Positions are parts of the width,
 * with y growing downwards. The draws don't depend on the size, so a thumbnail shows the same
 * scene as the full picture.
 */
import { below, both, box, Canvas, ellipse, mix, shape, type Colour, type Shape } from './png';
import { randomOf, type Random } from './random';

const white: Colour = [255, 255, 255];

const skies: { top: Colour; low: Colour; near: Colour; sun: Colour }[] = [
  { top: [120, 176, 226], low: [236, 244, 246], near: [44, 112, 96], sun: [255, 250, 226] },
  { top: [236, 118, 88], low: [255, 226, 186], near: [150, 42, 50], sun: [255, 244, 214] },
  { top: [74, 142, 190], low: [214, 236, 238], near: [24, 78, 116], sun: [255, 255, 244] },
  { top: [250, 176, 120], low: [255, 240, 214], near: [112, 84, 60], sun: [255, 252, 236] },
  { top: [128, 196, 182], low: [240, 248, 226], near: [36, 104, 74], sun: [255, 252, 224] },
  { top: [112, 116, 184], low: [250, 206, 196], near: [54, 50, 104], sun: [255, 236, 220] },
];

/** A soft line of hills around a height. */
function ridge(random: Random, height: number, swing: number): (x: number) => number {
  // Three sine waves, the faster ones flatter: a swing of 0.035 is divided by 1, 2.6 and 4.2, so
  // the line strays at most about 0.057 from its height.
  const waves = [2.4, 5.1, 9.7].map((speed, index) => ({
    speed: speed * (0.8 + random.next() * 0.4),
    start: random.next() * 7,
    swing: swing / (index * 1.6 + 1),
  }));
  // Worked out once for 1001 places, because painting asks for the line again at every pixel it
  // visits.
  const points = Array.from({ length: 1001 }, (_, place) =>
    waves.reduce((sum, wave) => sum + Math.sin((place / 1000) * wave.speed + wave.start) * wave.swing, height),
  );
  return (x) => points[Math.round(x * 1000)] ?? height;
}

/** Houses side by side, as one shape. */
function skyline(random: Random, ground: number, highest: number): Shape {
  const tops: number[] = [];
  const count = 14;
  for (let house = 0; house < count; house++) tops.push(ground - highest * (0.35 + random.next() * 0.65));
  return shape((x, y) => {
    const house = Math.min(count - 1, Math.max(0, Math.floor(x * count)));
    const side = Math.min(x * count - house, house + 1 - x * count) / count;
    // Inside means below the roof and more than 0.004 from the house's sides, which leaves a gap
    // of 0.008 between neighbours, 6 pixels at a width of 750. At x = 0.5 the house is 7 and
    // `side` is 0, so the point lies in a gap. There is no lower edge.
    return Math.max(tops[house]! - y, 0.004 - side);
  });
}

function landscape(random: Random, width: number, height: number): Canvas {
  const canvas = new Canvas(width, height);
  const { top, low, near, sun } = random.pick(skies);
  const { bottom } = canvas;
  canvas.paint(top, low);
  const [x, y] = [0.2 + random.next() * 0.6, bottom * (0.22 + random.next() * 0.2)];
  // A wider, paler disc first, as a glow around the sun.
  canvas.paint(mix(low, sun, 0.45), mix(low, sun, 0.45), ellipse(x, y, 0.105, 0.105));
  canvas.paint(sun, sun, ellipse(x, y, 0.072, 0.072));
  const town = random.chance(0.4);
  const layers = 4;
  for (let layer = 0; layer < layers; layer++) {
    // Far hills take after the sky, near ones after `near`: the shares are 0.25, 0.5, 0.75 and 1,
    // while the ground sinks from 0.5 to 0.92 of the height.
    const colour = mix(low, near, 0.25 + (layer / (layers - 1)) * 0.75);
    const ground = bottom * (0.5 + layer * 0.14);
    const line = ridge(random, ground, 0.035);
    // Comes before the hills of its layer, which then hide the feet of the houses.
    if (town && layer === 1) canvas.paint(colour, mix(colour, low, 0.3), skyline(random, ground + 0.05, bottom * 0.34));
    canvas.paint(colour, mix(colour, near, 0.35), below(line));
    if (layer < 2) continue;
    for (const place of random.some([0.06, 0.14, 0.27, 0.41, 0.55, 0.68, 0.8, 0.93], town ? 2 : 4)) {
      const size = 0.018 + random.next() * 0.016;
      // Slightly below the ridge, so that the trunk is rooted in the hill.
      const foot = line(place) + 0.01;
      const leaves = mix(colour, near, 0.55);
      canvas.paint(leaves, leaves, box(place - size * 0.12, foot - size * 2, place + size * 0.12, foot));
      // The crown reaches from 1.1 to 4.1 sizes above the foot and so overlaps the trunk, which is
      // 2 sizes high.
      canvas.paint(leaves, leaves, ellipse(place, foot - size * 2.6, size, size * 1.5));
    }
  }
  return canvas;
}

const walls: Colour[] = [
  [214, 228, 240],
  [246, 222, 214],
  [218, 236, 226],
  [240, 232, 208],
  [228, 222, 240],
];
const clothes: Colour[] = [
  [52, 78, 120],
  [178, 52, 56],
  [66, 92, 96],
  [92, 82, 74],
  [44, 106, 112],
  [110, 70, 112],
];
const hairs: Colour[] = [
  [38, 34, 36],
  [58, 46, 42],
  [30, 32, 40],
  [120, 116, 116],
];

function portrait(random: Random, size: number, woman: boolean): Canvas {
  const canvas = new Canvas(size, size);
  const wall = random.pick(walls);
  const skin: Colour = random.pick([
    [244, 208, 180],
    [236, 194, 162],
    [250, 218, 194],
  ]);
  const [coat, hair] = [random.pick(clothes), random.pick(hairs)];
  const glasses = random.chance(0.3);
  canvas.paint(mix(wall, white, 0.4), wall);
  if (woman) {
    // Goes on before the coat and the face, so it shows only behind them.
    canvas.paint(hair, hair, ellipse(0.5, 0.43, 0.215, 0.235));
    if (random.chance(0.6)) canvas.paint(hair, hair, box(0.3, 0.44, 0.7, 0.72));
  }
  // The centre lies below the picture, so just the shoulders show, from 0.72 down.
  canvas.paint(coat, mix(coat, [0, 0, 0], 0.2), ellipse(0.5, 1.08, 0.37, 0.36));
  canvas.paint(
    white,
    white,
    both(
      ellipse(0.5, 0.71, 0.105, 0.125),
      below((x) => 0.745 - Math.abs(x - 0.5) * 0.3),
    ),
  );
  const shade = mix(skin, [150, 90, 70], 0.22);
  canvas.paint(shade, shade, both(ellipse(0.5, 0.66, 0.07, 0.15), box(0, 0, 1, 0.8)));
  // The ears sit at the rim of the face, which is painted over them and leaves their outer parts.
  canvas.paint(skin, skin, ellipse(0.352, 0.47, 0.026, 0.042));
  canvas.paint(skin, skin, ellipse(0.648, 0.47, 0.026, 0.042));
  canvas.paint(skin, skin, ellipse(0.5, 0.46, 0.152, 0.192));
  const parting = random.pick([0.42, 0.58, 0.5]);
  // The lower edge of the hair, highest at the parting. With the parting at 0.5, it comes down to
  // 0.438 at x = 0.65 for a woman and to 0.387 for a man.
  const fringe = (x: number) => 0.345 + Math.abs(x - parting) * (woman ? 0.62 : 0.28);
  const cap = woman ? ellipse(0.5, 0.42, 0.19, 0.195) : ellipse(0.5, 0.4, 0.17, 0.165);
  canvas.paint(
    hair,
    hair,
    both(
      cap,
      shape((x, y) => y - fringe(x)),
    ),
  );
  const ink: Colour = [62, 50, 50];
  for (const eye of [0.437, 0.563]) {
    canvas.paint(ink, ink, ellipse(eye, 0.468, 0.0125, 0.0155));
    if (!glasses) continue;
    const glass = ellipse(eye, 0.47, 0.043, 0.038);
    // The absolute distance turns the filled ellipse into a ring: points within 0.0045 of the rim,
    // on either side, count as inside.
    canvas.paint(
      ink,
      ink,
      shape((x, y) => Math.abs(glass.away(x, y)) - 0.0045, glass.frame),
    );
  }
  const lips = mix(skin, [190, 70, 70], 0.6);
  // The box cuts the ellipse off above 0.553, which leaves a mouth that is flat on top and round
  // below.
  canvas.paint(lips, lips, both(ellipse(0.5, 0.545, 0.042, 0.03), box(0, 0.553, 1, 1)));
  return canvas;
}

const shapes: Record<string, [width: number, height: number]> = {
  launch: [750, 1334],
  banner: [750, 392],
  topic: [750, 224],
  book: [360, 504],
};

/**
 * Finished files by name and thumbnail width. Callers get the stored buffer itself, so they must
 * not write to it.
 */
const drawn = new Map<string, Buffer>();

/** A picture that is the same each time for the same name: "man-3", "woman-8", "launch", "book-2", anything else a landscape. */
export function picture(name: string, thumbnail: number): Buffer {
  const key = `${name}/${thumbnail}`;
  let png = drawn.get(key);
  if (!png) {
    const random = randomOf(name);
    const person = /^(wo)?man-/.exec(name);
    // The start of the name is enough: `book-2` gets the size of `book`. A name with no known
    // start gets 750 by 420.
    const [, shape = ''] = /^(launch|banner|topic|book)/.exec(name) ?? [];
    const [width, height] = person ? [360, 360] : (shapes[shape] ?? [750, 420]);
    // `thumbnail` is the wished width; 0 means full size, and nothing is enlarged. `banner` with
    // 375 has the scale 0.5 and comes out as 375 by 196.
    const scale = thumbnail ? Math.min(1, thumbnail / width) : 1;
    const canvas = person
      ? portrait(random, Math.round(width * scale), !!person[1])
      : landscape(random, Math.round(width * scale), Math.round(height * scale));
    drawn.set(key, (png = canvas.toPng()));
  }
  return png;
}
