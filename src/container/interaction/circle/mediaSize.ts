/** What stands beside the pictures of a post: the author's picture, gaps and margins. */
const beside = 80;
const gap = 8;

/** The grid of a post's pictures; a picture alone is larger. */
export function gridOf(count: number, windowWidth: number) {
  const columns = count === 4 ? 2 : Math.min(count, 3);
  const usual = windowWidth < 375 ? 80 : 91;
  const cell = count === 1 ? 200 : Math.min(usual, Math.floor((windowWidth - beside - 2 * gap) / 3));
  return { cell, gap, width: columns * cell + (columns - 1) * gap };
}

interface Size {
  width?: number;
  height?: number;
}

export function videoSize({ width, height }: Size, windowWidth: number): { width: number; height: number } {
  if (!width || !height) return { width: 200, height: 200 };
  const shape = width / height;
  const widest = windowWidth - 92;
  if (shape >= 1) return { width: shape > 2 ? widest : Math.min(widest, 120 * shape), height: 120 };
  return { width: shape < 0.3 ? 60 : 200 * shape, height: 200 };
}
