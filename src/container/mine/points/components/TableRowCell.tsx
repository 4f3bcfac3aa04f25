/*
 * Draws one row of a bordered table, each box holding either text or a small button. Rows are
 * meant to be stacked: the caller marks the first and the last, and these add the outer space and
 * the top line.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PressableBox } from '~/component/buttons/PressableBox';
import { themeText, themeVars } from '~/theme/theme';

interface TableBox {
  text?: string;
  /** A button with this title in place of the text. */
  buttonTitle?: string;
  /**
   * Looked up at the press, so a button without it does nothing.
   */
  buttonOnPress?: () => void;
  /** Share of the width; a fixed `width` goes before it. */
  flex?: number;
  /**
   * A width of 0 counts as none and leaves the box to flex.
   */
  width?: number;
}

interface TableRowCellProps {
  data: TableBox[];
  /**
   * Only this row draws a top line. The others rely on the bottom line of the row above, which
   * keeps the lines between rows from doubling.
   */
  isFirstCell?: boolean;
  isLastCell?: boolean;
}

/** A row of a table with lines around its boxes. */
export const TableRowCell = ({ data, isFirstCell = false, isLastCell = false }: TableRowCellProps) => (
  <View style={[styles.row, isFirstCell && styles.first, isLastCell && styles.last]}>
    <View style={[styles.boxes, isFirstCell && styles.top]}>
      {data.map(({ text, buttonTitle, buttonOnPress, flex, width }, place) => (
        <View key={place} style={[styles.box, place > 0 && styles.next, width ? { width } : { flex }]}>
          {buttonTitle ? (
            <PressableBox size="small" onPress={() => buttonOnPress?.()}>
              <Text style={styles.button}>{buttonTitle}</Text>
            </PressableBox>
          ) : (
            <Text style={styles.text}>{text}</Text>
          )}
        </View>
      ))}
    </View>
  </View>
);

/**
 * Boxes after the first draw a line on their left; the outer sides belong to the frame around
 * them.
 */
const line = themeVars.color_line;
const styles = StyleSheet.create({
  row: { width: '100%', paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  first: { paddingTop: themeVars.space_lg },
  last: { paddingBottom: themeVars.space_lg },
  boxes: { flexDirection: 'row', borderWidth: 1, borderTopWidth: 0, borderColor: line },
  top: { borderTopWidth: 1 },
  box: { minHeight: 36, alignItems: 'center', justifyContent: 'center', padding: themeVars.space_sm },
  next: { borderLeftWidth: 1, borderLeftColor: line },
  text: { ...themeText.body, textAlign: 'center' },
  button: { fontSize: themeVars.font_size_caption_sm, color: themeVars.color_fill },
});
