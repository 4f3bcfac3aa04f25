import { Alert, type AlertButton, type AlertOptions } from 'react-native';
import { topPage } from '~/navigation/topPage';
import { tellFailure } from '../tellFailure';

interface Answer extends Omit<AlertButton, 'onPress'> {
  /** What a promise that it returns fails with is told to the user. */
  onPress?: (value?: any) => unknown;
}

/** A second tap, before the dialog lies over the page, must not open another one. */
const pause = 500;
let last = { question: '', at: -Infinity };

/**
 * A question in the phone's own dialog. The dialog outlives the page that asked; its answer then does nothing. Questions
 * of the whole app, which concern no page, say so.
 */
export function ask(
  title: string,
  message?: string,
  buttons?: Answer[],
  { ofApp = false, ...options }: AlertOptions & { ofApp?: boolean } = {},
): void {
  const question = `${title}\n${message}`;
  const isChoice = !ofApp && (buttons?.length ?? 0) > 1; // the rest comes by itself
  if (isChoice && question === last.question && Math.abs(Date.now() - last.at) < pause) return;
  last = { question, at: Date.now() };
  const page = ofApp ? undefined : topPage();
  const heard = buttons?.map((button) => ({
    ...button,
    onPress: (value?: any) => {
      last.at = -Infinity;
      if (page && !page.isOpen()) return;
      const result = button.onPress?.(value);
      if (result instanceof Promise) result.catch(tellFailure);
    },
  }));
  Alert.alert(title, message, heard, options);
}
