import { Text, type TextProps } from 'react-native';
import { Action } from '../../../../component/popups/Action';
import { copyText } from '../../../../component/text/copyText';

export interface TextAction {
  name: string;
  func: () => void;
  /** Takes something away: shown in red. */
  destructive?: boolean;
}

/** A sheet that copies the text or does something else with it. */
export function offerCopy(text: string, buttons: TextAction[] = []): void {
  const options = ['复制', ...buttons.map(({ name }) => name), '取消'];
  const red = buttons.findIndex(({ destructive }) => destructive);
  Action.showActionSheetWithOptions(
    { options, cancelButtonIndex: options.length - 1, destructiveButtonIndex: red < 0 ? undefined : red + 1 },
    (index) => {
      if (index === 0) copyText(text, '已复制');
      else buttons[index - 1]?.func();
    },
  );
}

interface CopyableTextProps extends TextProps {
  text: string;
  /** Offered below "复制". */
  buttons?: TextAction[];
}

/** A text that a long press copies; children show in its place. */
export const CopyableText = ({ text, buttons, children, ...rest }: CopyableTextProps) => (
  <Text {...rest} onLongPress={() => offerCopy(text, buttons)}>
    {children ?? text}
  </Text>
);
