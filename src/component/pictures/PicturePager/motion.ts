import { Animated, Easing } from 'react-native';
import { fit, opening, settled, zoom, type Place, type Point, type Size } from './place';

/** Between two pictures. */
export const gap = 16;
const quick = 220;
/** How long a picture runs on after the finger has left it. */
const run = 600;

/** An animated number that knows where it is, also when a finger stops it half-way. */
class Movable {
  readonly value: Animated.Value;
  constructor(public now: number) {
    this.value = new Animated.Value(now);
  }
  put(to: number): void {
    this.now = to;
    this.value.setValue(to);
  }
  glide(to: number, duration = quick, arrived?: () => void): void {
    this.now = to;
    const how = { toValue: to, duration, easing: Easing.out(Easing.cubic), useNativeDriver: false };
    Animated.timing(this.value, how).start(({ finished }) => finished && arrived?.());
  }
  hold(): void {
    this.value.stopAnimation((at) => {
      this.now = at;
    });
  }
}

/** One picture of the row and how it is enlarged and moved on its page. */
export class MovablePicture {
  readonly x = new Movable(0);
  readonly y = new Movable(0);
  readonly scale = new Movable(1);
  private size?: Size;
  constructor(private page: Size) {}

  private get fitted(): Size {
    return this.size ? fit(this.size, this.page) : this.page;
  }
  get place(): Place {
    return { scale: this.scale.now, x: this.x.now, y: this.y.now };
  }
  get opening(): Place {
    return opening(this.fitted, this.page);
  }
  /** The place to draw it in: as large as it opens, so that a long one is sharp then, and brought down to scale 1. */
  drawnAt(size: Size) {
    const { width, height } = fit(size, this.page);
    const { scale } = opening({ width, height }, this.page);
    return { width: width * scale, height: height * scale, transform: [{ scale: 1 / scale }] };
  }
  /** Called when the picture has come, and when the phone was turned. */
  measure({ size = this.size, page = this.page }: { size?: Size; page?: Size }): void {
    this.size = size;
    this.page = page;
    this.put(this.opening);
  }
  put({ scale, x, y }: Place): void {
    this.scale.put(scale);
    this.x.put(x);
    this.y.put(y);
  }
  /** The nearest allowed place. */
  settled(place: Place): Place {
    return settled(place, this.fitted, this.page);
  }
  settle(place: Place, duration?: number): void {
    const { scale, x, y } = this.settled(place);
    this.scale.glide(scale, duration);
    this.x.glide(x, duration);
    this.y.glide(y, duration);
  }
  hold(): void {
    for (const part of [this.scale, this.x, this.y]) part.hold();
  }
}

interface PagerOptions {
  count: number;
  index: number;
  page: Size;
  /** How far a picture must be moved aside for its neighbour to take its place. */
  flipThreshold: number;
  onTurn: (index: number) => void;
}

/** Pictures in a row, moved by fingers. Points and ways are those of the page. */
export class PagerMotion {
  /** Which picture is in view; between two of them while they move. */
  readonly position: Movable;
  private pictures = new Map<number, MovablePicture>();
  private pinching?: { place: Place; from: Point; to: Point };
  private pinched = false;
  /** How far aside the row is, and was when the finger came down. */
  private pull = 0;
  private pulledBefore = 0;

  constructor(public options: PagerOptions) {
    this.position = new Movable(options.index);
  }

  pictureAt(index: number): MovablePicture {
    let picture = this.pictures.get(index);
    if (!picture) this.pictures.set(index, (picture = new MovablePicture(this.options.page)));
    return picture;
  }
  private get current(): MovablePicture {
    return this.pictureAt(this.options.index);
  }
  private fromMiddle({ x, y }: Point): Point {
    const { width, height } = this.options.page;
    return { x: x - width / 2, y: y - height / 2 };
  }

  resize(page: Size): void {
    this.options.page = page;
    for (const picture of this.pictures.values()) picture.measure({ page });
  }

  /** A finger has come down: whatever moves stops under it. */
  touch(): void {
    this.current.hold();
    this.position.hold();
    this.pull = (this.options.index - this.position.now) * (this.options.page.width + gap);
    this.pulledBefore = this.pull;
    this.pinched = false;
  }

  /** First the picture moves as far as there is more of it to see, then the whole row. */
  drag(way: Point): void {
    if (this.pinching) return;
    const { index, count, page } = this.options;
    const { place } = this.current;
    const wanted = { ...place, x: place.x + this.pull + way.x, y: place.y + way.y };
    const allowed = this.current.settled(wanted);
    this.current.put(allowed);
    this.pull = wanted.x - allowed.x;
    const towards = index - Math.sign(this.pull);
    const isEnd = towards < 0 || towards >= count;
    this.position.put(index - this.pull / (isEnd ? 4 : 1) / (page.width + gap));
  }

  /** The finger has gone; after a drag it had a speed, in points a second. */
  release(speed?: Point): void {
    const { index, count, flipThreshold } = this.options;
    const moved = this.pull - this.pulledBefore;
    const next = index - Math.sign(moved);
    const turns = Math.abs(moved) > flipThreshold && next >= 0 && next < count;
    this.pull = 0;
    if (turns) this.turn(next);
    else {
      this.position.glide(index);
      const { place } = this.current;
      if (this.pinching) return;
      if (!speed || this.pinched) this.current.settle(place);
      else {
        const ahead = run / 1000 / 3; // so that it goes on as fast as the finger was
        this.current.settle({ ...place, x: place.x + speed.x * ahead, y: place.y + speed.y * ahead }, run);
      }
    }
  }

  turn(index: number): void {
    const { options } = this;
    if (index === options.index || index < 0 || index >= options.count) return;
    options.index = index;
    this.position.glide(index, quick, () => {
      for (const [place, picture] of this.pictures) if (place !== options.index) picture.put(picture.opening);
    });
    options.onTurn(index);
  }

  pinchStart(focus: Point): void {
    this.current.hold();
    this.pinched = true;
    const from = this.fromMiddle(focus);
    this.pinching = { place: this.current.place, from, to: from };
  }
  pinch(factor: number, focus: Point): void {
    if (!this.pinching) return;
    this.pinching.to = this.fromMiddle(focus);
    this.current.put(zoom(this.pinching.place, factor, this.pinching.from, this.pinching.to));
  }
  pinchEnd(): void {
    if (!this.pinching) return;
    const { place } = this.current;
    this.current.settle(zoom(place, this.current.settled(place).scale / place.scale, this.pinching.to));
    this.pinching = undefined;
  }

  /** Takes a closer look at a point, or all of it back. */
  magnify(point: Point): void {
    const { place, opening: first } = this.current;
    this.current.settle(place.scale === first.scale ? zoom(place, 2.5, this.fromMiddle(point)) : first);
  }
}
