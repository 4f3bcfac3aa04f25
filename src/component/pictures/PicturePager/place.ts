export interface Size {
  width: number;
  height: number;
}
export interface Point {
  x: number;
  y: number;
}
/** How a picture lies on its page: enlarged so many times, with its middle so far from the page's middle. */
export interface Place extends Point {
  scale: number;
}

const between = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

/** The largest size at which all of the picture can be seen; that of scale 1. */
export function fit(picture: Size, page: Size): Size {
  const factor = Math.min(page.width / picture.width, page.height / picture.height);
  return { width: picture.width * factor, height: picture.height * factor };
}

/** Where a picture lies at first. One much longer than the page fills its width and shows its top, to be read. */
export function opening(fitted: Size, page: Size): Place {
  const scale = page.width / fitted.width;
  if (scale < 2.5) return { scale: 1, x: 0, y: 0 };
  return { scale, x: 0, y: (fitted.height * scale - page.height) / 2 };
}

/** The nearest place at which the picture isn't too small or too large and leaves no needless gap at an edge. */
export function settled({ scale, x, y }: Place, fitted: Size, page: Size): Place {
  const allowed = between(1, scale, 3 * Math.max(1.5, opening(fitted, page).scale));
  const reach = (length: number, room: number) => Math.max(0, (length * allowed - room) / 2);
  const [right, down] = [reach(fitted.width, page.width), reach(fitted.height, page.height)];
  return { scale: allowed, x: between(-right, x, right), y: between(-down, y, down) };
}

/** Enlarges a picture in such a way that what lay under `from` comes to lie under `to`; both count from the page's middle. */
export function zoom(place: Place, factor: number, from: Point, to = from): Place {
  return {
    scale: place.scale * factor,
    x: to.x - factor * (from.x - place.x),
    y: to.y - factor * (from.y - place.y),
  };
}
