/*
 * Covers its layer with slanted, faint copies of one text made from the store's user name and the
 * end of the identity. The text is read at mounting and the comparison at the end tells memo that
 * props are equal, so neither a later store change nor a new `style` from the parent shows until
 * it is mounted again.
 */
import { memo, useState } from 'react';
import { Dimensions, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';

const space = 32;
const columns = [0, 1, 2, 3];

/** Whose phone it is, over and over across a page. Drawn once; touches go through it. */
export const Watermark = memo(
  function Watermark({ style }: { style?: StyleProp<ViewStyle> }) {
    const [text] = useState(() => {
      const { userName = '', identity = '' } = store.getState().myMes;
      // An identity of "123456" gives "3456"; one of four characters or fewer is left out, so that
      // it never shows whole.
      return `${userName} ${identity.length > 4 ? identity.slice(-4) : ''}`;
    });
    const count = Math.ceil(Dimensions.get('window').height / (2 * space));
    return (
      <View
        style={[styles.layer, style]}
        pointerEvents="none"
        accessibilityElementsHidden
        importantForAccessibility="no-hide-descendants"
        aria-hidden
      >
        {Array.from({ length: count }, (_, line) => (
          <View key={line} style={[styles.line, line % 2 === 1 && styles.odd]}>
            {columns.map((column) => (
              <Text key={column} style={styles.cell} numberOfLines={1}>
                {text}
              </Text>
            ))}
          </View>
        ))}
      </View>
    );
  },
  () => true,
);

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' },
  line: { flexDirection: 'row' },
  odd: { marginLeft: -50 },
  cell: {
    flexShrink: 0,
    margin: space,
    fontSize: themeVars.font_size_base,
    color: 'rgba(0,0,0,0.1)',
    transform: [{ rotate: '-25deg' }],
  },
});
