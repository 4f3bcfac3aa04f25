/*
 * Draws the heading of a page part: an optional part at the left, the title in up to three lines,
 * and a question mark when there is a type. A tap on the question mark opens the page 'Explain'
 * with that type, through the navigation that the surrounding page provides. The type is tested
 * for truth, so an empty string gives no question mark either.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { SvgIcon } from '../pictures/SvgIcon';
import { drawPart, type Part } from './Part';

interface SectionTitleProps {
  title?: string;
  /** Which explanation the question mark opens; without it there is none. */
  type?: string;
  leftComponent?: Part;
  /** No space above. */
  hiddenSpace?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * A component of its own, so the navigation hook runs only where a question mark is drawn.
 */
function Help({ title = '', type }: Pick<SectionTitleProps, 'title' | 'type'>) {
  const navigation = usePageNavigation();
  return (
    <Touch
      accessibilityLabel={`${title}说明`}
      style={styles.help}
      onPress={() => navigation.navigate('Explain', { type })}
    >
      <SvgIcon name="help" width={20} height={20} fill="#888" />
    </Touch>
  );
}

/** The heading of a part of a page. */
export const SectionTitle = ({ title, type, leftComponent, hiddenSpace = false, style }: SectionTitleProps) => (
  <View style={[styles.frame, !hiddenSpace && styles.space, style]}>
    <View style={styles.row}>
      {drawPart(leftComponent)}
      <Text style={styles.title} numberOfLines={3} accessibilityRole="header">
        {title}
      </Text>
      {!!type && <Help title={title} type={type} />}
    </View>
  </View>
);

/**
 * The padding of 10 around the icon of 20 makes 40 points to touch, and the margin of -10 takes
 * the right padding back, so the icon still ends where the row's own padding begins.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', paddingBottom: 1, backgroundColor: themeVars.color_fill_base },
  space: { paddingTop: 8 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_sm,
    paddingVertical: themeVars.space_sm,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  title: {
    flex: 1,
    fontSize: themeVars.font_size_heading,
    fontWeight: 'bold',
    color: themeVars.color_text_base,
  },
  help: { padding: 10, marginRight: -10 },
});
