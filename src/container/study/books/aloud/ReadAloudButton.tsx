/*
 * Draws the round speaker button and keeps no state: `reading` from the caller picks its label and
 * ground, `dark` its colour, and a press goes straight to `onPress`.
 */
import { StyleSheet } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { look } from '~/container/study/look';
import { themeVars } from '~/theme/theme';

interface ReadAloudButtonProps {
  reading: boolean;
  /** Whether the reader's ground is dark. */
  dark: boolean;
  onPress: () => void;
}

/** Stands at the right above the panel of the reader's menu. */
export const ReadAloudButton = ({ reading, dark, onPress }: ReadAloudButtonProps) => (
  <IconButton
    icon="speaker"
    label={reading ? '停止朗读' : '朗读'}
    color={dark ? themeVars.color_text_black : themeVars.color_fill}
    style={[styles.button, reading && styles.reading]}
    onPress={onPress}
  />
);

/**
 * The radius of 24 is half of 48 and makes the square a circle. `reading` stands later in the
 * style array, so its ground replaces the grey one.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-end',
    width: 48,
    height: 48,
    marginRight: 32,
    marginBottom: 24,
    borderRadius: 24,
    backgroundColor: themeVars.color_text_grey,
  },
  reading: { backgroundColor: look.reading },
});
