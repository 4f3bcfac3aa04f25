import { host } from './host';
import type { Film } from './host.types';
import { onHostEvent } from './hostEvents';

export type { Episode, Film } from './host.types';

let last: Film | undefined;

/** Plays a film full screen, in the phone's own player. */
export function playFilm(film: Film): void {
  last = film;
  host.RTModule.RNOpenVod(JSON.stringify(film));
}

/** Hears which film has come to its end. The player doesn't say: it is the one that was started last. */
export const onFilmEnd = (listener: (film: Film) => void): (() => void) =>
  onHostEvent('NativeEvent_PlayEnd', () => {
    if (last) listener(last);
  });
