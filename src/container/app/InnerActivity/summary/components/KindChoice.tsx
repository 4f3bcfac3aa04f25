/*
 * Draws a caption and two radio options, where false stands for pictures and true for a link. It
 * holds no choice of its own: a press reports the kind, and the mark moves when the owner passes
 * the new isLink back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../../component/buttons/Touch';
import { CheckPicture } from '../../../../../component/pickers/CheckPicture';
import { themeText, themeVars } from '../../../../../theme/theme';

/**
 * onChange also fires when the chosen option is pressed again, so the owner must cope with the
 * same value twice.
 */
interface KindChoiceProps {
  isLink: boolean;
  onChange: (isLink: boolean) => void;
}

/** Whether a summary comes with pictures or with a link. */
export const KindChoice = ({ isLink, onChange }: KindChoiceProps) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.caption]}>附件格式</Text>
    {[false, true].map((kind) => (
      <Touch
        key={String(kind)}
        accessibilityRole="radio"
        aria-checked={kind === isLink}
        style={styles.option}
        onPress={() => onChange(kind)}
      >
        <CheckPicture state={kind === isLink ? 'SELECTED' : 'NOT_SELECTED'} />
        <Text style={styles.text}>{kind ? '链接' : '图片'}</Text>
      </Touch>
    ))}
  </View>
);

/**
 * The caption's flex takes the free width and so pushes both options to the far end.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xl,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  caption: { flex: 1 },
  text: { ...themeText.title },
});
