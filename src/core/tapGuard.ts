// Which guard is for what:
// - the same button pressed twice while its work goes on: `useSingleRun`, in every `Touch`
// - a second tap on what opens no page, and returns no promise: `callOnceInInterval`
// - the same question asked twice, the same page opened twice: `ask` and `navigate` see to it
// - a double tap on an entry of a picker, which would take the choice back: `doubleTaps`
// - a quick second tap that hits what the first has brought under the finger: `takeTap`, in every `Touch`
// - the same, but slow: it may open things, and sends nothing: `isHeldBack`, which `sent` asks and which tells the user
import type { RefObject } from 'react';
import { Dimensions } from 'react-native';

let open = true;
let reopening: ReturnType<typeof setTimeout> | undefined;

/** One guard for the whole app: after a guarded tap, no guarded control answers until the interval is over. */
export function callOnceInInterval<T>(action: () => T, interval = 600): T | undefined {
  if (!open) return undefined;
  open = false;
  clearTimeout(reopening);
  reopening = setTimeout(() => {
    open = true;
  }, interval);
  return action();
}

/** What the guard asks of a view, which phone and browser answer at once. */
export interface PressedView {
  readonly textContent: string | null;
  getBoundingClientRect(): DOMRect;
}
/** Something to press, as a ref holds it. */
type Control = RefObject<PressedView | null>;

/** All that can be pressed, with the layer that it lies on, a page or a popup, and when it came there. */
const controls = new Map<Control, { layer?: string; since: number }>();

/** Makes a control known, so that it can be told where it lay when another one was tapped. */
export function watchControl(control: Control, layer?: string): () => void {
  controls.set(control, { layer, since: Date.now() });
  return () => void controls.delete(control);
}

interface Tap {
  on: Control;
  /** What the control said that it does. */
  words: string;
  /** Where it and all others of its layer lay. */
  places: Map<Control, DOMRect | undefined>;
  x: number;
  y: number;
  at: number;
  /** When the app heard of it: a slow phone does so late. */
  heardAt: number;
  /** Where it hit what had come to lie there just before: when that came; else 0. */
  cameAt: number;
  /** The user was told that it did nothing, and that the next one counts. */
  isTold?: boolean;
}
interface TapEvent {
  pageX?: number;
  pageY?: number;
  /** When the finger came, on the phone. */
  timestamp?: number;
  /** A browser counts the taps itself; none for a key. */
  detail?: number;
}
let last: Tap | undefined;
/** Who scrolls has seen what lies there since. */
export const noteSeen = (): void => {
  last = undefined;
};
/** Typing tells it, too, unless the keyboard still finishes a word that the tap has interrupted. */
export function noteTyped(): void {
  if (last && Math.abs(Date.now() - last.heardAt) > doubleTap.pause) noteSeen();
}
/** In milliseconds and points. */
const doubleTap = { pause: 500, reach: 40 };
/** Of a slow one. A popup's window may count its points from the screen's edge, the page's from below the clock. */
const slowReach = 64;
/** Half of what a finger needs: what has moved further lies no longer under it. */
const moved = 22;

/** When the phone's own dialog went: nobody finds something else to tap so soon after. */
let answeredAt = -Infinity;
const dialogPause = 300;
let agreedAt = -Infinity;
export const noteAnswer = (isYes = false): void => {
  answeredAt = Date.now();
  if (isYes) agreedAt = answeredAt;
};

/** When something that a tap had sent was done: what lies under the finger may be another thing since. */
let sentAt = -Infinity;
export const noteSent = (): void => {
  sentAt = Date.now();
};
/** In milliseconds: nobody reads sooner what has come under his finger. */
export const readingPause = 1600;
/** Who taps again sooner hasn't seen what the tap before has done. */
const hurry = 650;
let unread = false;
/**
 * Whether the tap being answered hit what came to lie there just before: it may open things, but send nothing. Holds only
 * until the handler first waits for something.
 */
export const isUnread = (): boolean => unread;
/** Nobody has read sooner why a tap did nothing. */
const toldPause = 1000;
/** What that tap would have done. */
let offer = '';
/**
 * What the tap being answered would have done, for the user to read, where he may well have meant it: nothing was sent just
 * before. The next one counts, unless it comes too soon to be an answer.
 */
export function heldBack(): string {
  if (last && offer) last.isTold = true;
  return offer;
}
/**
 * Whether something had just been sent when the tap being answered hit what came there: it was meant for that, not for an
 * empty form or the next row.
 */
export const isAfterSending = (): boolean => unread && !offer;
/** Shorter, since the next row may be meant: that asks before anything is sent. */
const yesPause = 1200;
/** Where the phone's dialog has it: so far below the middle of the window, give or take. */
const yesPlace = { below: 40, reach: 50 };
/**
 * Whether the tap being answered may be meant for the "yes" of a dialog that has gone. On a row that lay below it, it asks
 * nothing.
 */
export function isAfterYes(): boolean {
  const y = Dimensions.get('window').height / 2 + yesPlace.below;
  return !!last && Math.abs(last.y - y) < yesPlace.reach && Math.abs(Date.now() - agreedAt) < yesPause;
}

const placeOf = (control: Control) => control.current?.getBoundingClientRect();

function placesAround(on: Control): Tap['places'] {
  const layer = controls.get(on)?.layer;
  return new Map([...controls].flatMap(([other, its]) => (its.layer === layer ? [[other, placeOf(other)]] : [])));
}

/** Whether a control lies where it lay at an earlier tap. */
function stayed(control: Control, { places }: Tap): boolean {
  const [before, now] = [places.get(control), placeOf(control)];
  return !!before && !!now?.width && Math.max(Math.abs(now.x - before.x), Math.abs(now.y - before.y)) < moved;
}

/**
 * Notes a tap, and answers whether it counts. It doesn't where it is the second half of a double tap that was meant for
 * something else: for what lay there before the first half has opened, uncovered or moved something, for a dialog that it
 * has closed, or for what the same control did then. Quick taps on neighbours that stay where they are all count. A slow
 * second tap counts too, but see `isUnread`.
 *
 * `words` say what the control does, in their first line, and what it stands at.
 */
export function takeTap(on: Control, words: string, { pageX: x, pageY: y, timestamp, detail }: TapEvent = {}): boolean {
  if (x === undefined || y === undefined || detail === 0) return true; // pressed by a key or a screen reader
  if (Math.abs(Date.now() - answeredAt) < dialogPause) return false;
  // A slow phone hears of the second tap only once it has drawn what the first one opened.
  const at = timestamp ?? Date.now();
  const isSecond = detail === undefined ? !!last && Math.abs(at - last.at) < doubleTap.pause : detail > 1;
  const now = Date.now();
  const its = controls.get(on);
  let cameAt = 0;
  const apart = last ? Math.max(Math.abs(last.x - x), Math.abs(last.y - y)) : Infinity;
  if (last && apart < slowReach) {
    const isSame = last.on === on;
    const hasMoved = !isSame && !stayed(on, last);
    // A neighbour that has stayed is meant, unless what was tapped before has gone and uncovered it right under the finger.
    const isOther = isSame ? last.words !== words : hasMoved || (apart < moved && !stayed(last.on, last));
    if (isOther && apart < doubleTap.reach && isSecond) return false;
    // What has moved there, or does something else, is as new as what has just come.
    if (its && isOther && (isSame || (hasMoved && last.places.has(on)))) its.since = Math.max(its.since, last.heardAt);
    // Taps that a busy phone could not hear are all heard in one moment; nobody has seen more in between.
    const between = Math.min(Math.abs(now - last.heardAt), Math.abs(at - last.at));
    // What was there before, and has only been uncovered, is held back once: who taps it again, not at once, means it.
    const uncoveredAt = isOther ? now - between : between < (last.isTold ? toldPause : hurry) ? last.cameAt : 0;
    if (isSame && !isOther && last.isTold && between > toldPause) cameAt = sentAt;
    else if (isOther || last.cameAt) cameAt = Math.max(uncoveredAt, sentAt, its?.since ?? 0);
  }
  unread = Math.abs(now - cameAt) < readingPause;
  offer = unread && Math.abs(now - sentAt) > readingPause ? words.split('\n')[0]! : '';
  setTimeout(() => {
    unread = false; // what no finger has begun, as a paper whose time is over, goes on
  });
  last = { on, words, places: placesAround(on), x, y, at, heardAt: now, cameAt: unread ? cameAt : 0 };
  return true;
}
