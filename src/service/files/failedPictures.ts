import { AppState } from 'react-native';
import type { PageNavigation } from '~/navigation/navigation.types';

const waiting = new Set<() => void>();

/** Pictures that could not be had and are still to be seen. */
export const failedPictures = {
  /** Asks again when the page is shown again or pulled, or the app comes to the front. Answers what ends the waiting. */
  wait(ask: () => void, page?: PageNavigation): () => void {
    const askInFront = () => {
      if (!page || page.isFocused()) ask();
    };
    waiting.add(askInFront);
    const leave = page?.addListener('focus', ask);
    return () => {
      waiting.delete(askInFront);
      leave?.();
    };
  },
  askAgain(): void {
    for (const ask of waiting) ask();
  },
};

AppState.addEventListener('change', (state) => {
  if (state === 'active') failedPictures.askAgain();
});
