/*
 * Wraps the browser's callback in a promise; a refusal rejects with the browser's own error.
 */
import type { CurrentPosition } from './location.types';

export const currentPosition: CurrentPosition = () =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
    );
  });
