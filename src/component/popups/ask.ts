import { Alert, type AlertButton, type AlertOptions } from 'react-native';
import { noteAnswer } from '~/core/tapGuard';
import type { PageNavigation } from '~/navigation/navigation.types';
import { topPage } from '~/navigation/topPage';
import { tellFailure } from '../tellFailure';

/** A second tap, before the dialog lies over the page, must not open another one. */
const pause = 500;
let last = { question: '', at: -Infinity };
/** What the user has said yes to, while it is still being done: a notice may have taken the mask away. */
const underWay = new Set<string>();

interface Answer extends Omit<AlertButton, 'onPress'> {
  /**
   * While a promise that it returns has not settled, its page doesn't ask the same again. What it fails with is told to
   * the user.
   */
  onPress?: (value?: any) => unknown;
}

interface Asking extends AlertOptions {
  /** It concerns no page, but the whole app. */
  ofApp?: boolean;
  /** Which page asks, where that may be another one than the user sees. */
  page?: PageNavigation;
}

/**
 * A question in the phone's own dialog. The dialog outlives the page that asked; its answer then does nothing. Answers
 * whether it was asked: not again while it still is.
 */
export function ask(
  title: string,
  message?: string,
  buttons: Answer[] = [{ text: '确定' }],
  { ofApp = false, page = ofApp ? undefined : topPage(), ...options }: Asking = {},
): boolean {
  const question = `${title}\n${message}\n${page?.state.key}`;
  const isChoice = !ofApp && buttons.length > 1; // the rest comes by itself
  const isRepeated = question === last.question && Math.abs(Date.now() - last.at) < pause;
  if (isChoice && (isRepeated || underWay.has(question))) return false;
  last = { question, at: Date.now() };
  const heard = buttons.map((button) => ({
    ...button,
    onPress: (value?: any) => {
      last.at = -Infinity;
      noteAnswer(button.style !== 'cancel');
      const done = !page || page.isOpen() ? button.onPress?.(value) : undefined;
      if (!(done instanceof Promise)) return;
      underWay.add(question);
      done.catch(tellFailure).finally(() => underWay.delete(question));
    },
  }));
  // Android ends the app for a number, as which servers may send a remark.
  Alert.alert(`${title ?? ''}`, `${message ?? ''}`, heard, options);
  return true;
}
