/*
 * Opens a sheet of choices from plain code, without a component that holds its state. The sheet is
 * added as a window at the normal level; a tap on a choice or on the backdrop removes that window
 * and then reports a place to the callback. Only a destructive choice may be held back first.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { isHeldBack } from '../isHeldBack';
import { Toast } from '../LGWidget/Toast';
import { Window, WindowLevel } from '../LGWidget/Window';
import { Popup } from './Popup';

interface ActionSheetOptions {
  options: string[];
  title?: string;
  /** Drawn in red. */
  destructiveButtonIndex?: number;
  /** Stands apart at the foot. */
  cancelButtonIndex?: number;
}

/**
 * The level must be the one the sheet was added at.
 */
const close = () => Window.removeWindow(WindowLevel.NORMAL);

export const Action = {
  /**
   * A sheet of choices. The callback gets the place of the chosen one in `options`, -1 when the sheet was left. Without
   * options none opens.
   */
  showActionSheetWithOptions(
    { options, title, destructiveButtonIndex, cancelButtonIndex }: ActionSheetOptions,
    callback: (index: number) => void,
  ): void {
    // The callback isn't called in this case, not even with -1.
    if (!options.length) return Toast.info('暂无可选内容');
    // Closes before calling back: if the callback opens another sheet at this level, closing
    // afterwards could remove that one instead.
    const choose = (index: number) => {
      close();
      callback(index);
    };
    // `isHeldBack` is asked only for a destructive choice that isn't also the cancel one; the
    // others go through at once.
    const press = (index: number) => {
      // What takes something away would send nothing: the sheet stays for the next tap.
      const sendsNothing = index === destructiveButtonIndex && index !== cancelButtonIndex && isHeldBack();
      if (!sendsNothing) choose(index);
    };
    const choice = (index: number) => (
      <Touch
        key={index}
        style={[styles.choice, index === cancelButtonIndex && styles.cancel]}
        onPress={() => press(index)}
      >
        <Text style={[styles.text, index === destructiveButtonIndex && styles.destructive]}>{options[index]}</Text>
      </Touch>
    );
    // Places are taken before the cancel choice is filtered out, so each choice still reports its
    // place in `options`. With three options and cancel at 0, the list shows 1 and 2 and reports
    // just those.
    const places = options.map((_text, index) => index);
    Window.addWindow(
      <Popup visible onClose={() => choose(-1)}>
        {!!title && <Text style={styles.title}>{title}</Text>}
        <ScrollView style={styles.choices}>
          {places.filter((index) => index !== cancelButtonIndex).map(choice)}
        </ScrollView>
        {cancelButtonIndex !== undefined && !!options[cancelButtonIndex] && choice(cancelButtonIndex)}
      </Popup>,
      WindowLevel.NORMAL,
    );
  },
};

const styles = StyleSheet.create({
  title: {
    paddingVertical: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    textAlign: 'center',
    fontSize: 13,
    color: themeVars.color_text_dark_gray,
  },
  choices: { flexGrow: 0 },
  choice: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  cancel: { borderTopWidth: themeVars.space_md },
  text: { fontSize: themeVars.font_size_heading, color: themeVars.color_text_base },
  destructive: { color: themeVars.color_brand },
});
