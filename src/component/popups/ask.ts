import { Alert, type AlertButton, type AlertOptions } from 'react-native';
import { topPage } from '../../navigation/topPage';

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
  const page = ofApp ? undefined : topPage();
  const heard = buttons?.map((button) => ({
    ...button,
    onPress: (value?: any) => {
      if (!page || page.isOpen()) button.onPress?.(value);
    },
  }));
  Alert.alert(title, message, heard, options);
}
