/*
 * Wraps a text so that a tap runs onPress and a long press opens an action sheet with copy first,
 * the caller's buttons next and cancel last. What gets copied is the text prop, even when children
 * are shown instead.
 */
import { Text, type TextProps } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Action } from '~/component/popups/Action';
import { copyText } from '~/component/text/copyText';
import { closeActionPanels } from '../actionPanels';

export interface TextAction {
  name: string;
  func: () => void;
  /** Takes something away: shown in red. */
  destructive?: boolean;
}

interface CopyableTextProps extends Omit<TextProps, 'onPress' | 'onLongPress'> {
  text: string;
  /** Offered below "复制". */
  buttons?: TextAction[];
  onPress?: () => void;
}

/** A text that a long press copies; children show in its place. */
export function CopyableText({ text, buttons = [], onPress, children, ...rest }: CopyableTextProps) {
  const offer = () => {
    closeActionPanels(true);
    const options = ['复制', ...buttons.map(({ name }) => name), '取消'];
    const red = options.indexOf(buttons.find(({ destructive }) => destructive)?.name ?? '');
    Action.showActionSheetWithOptions(
      { options, cancelButtonIndex: options.length - 1, destructiveButtonIndex: red },
      (index) => {
        // Copy takes index 0, so buttons are shifted by one. With one button the options are copy,
        // delete, cancel: index 1 runs buttons[0], and cancel at 2 finds no buttons[1] and does
        // nothing.
        if (index === 0) copyText(text, '已复制');
        else buttons[index - 1]?.func();
      },
    );
  };
  return (
    <Touch tight onPress={() => onPress?.()} onLongPress={offer}>
      <Text {...rest}>{children ?? text}</Text>
    </Touch>
  );
}
