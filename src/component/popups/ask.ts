import { Alert, type AlertButton, type AlertOptions } from 'react-native';
import { noteAnswer } from '~/core/tapGuard';
import { topPage } from '~/navigation/topPage';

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
  buttons?: AlertButton[],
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
      noteAnswer();
      if (!page || page.isOpen()) button.onPress?.(value);
    },
  }));
  Alert.alert(title, message, heard, options);
}
