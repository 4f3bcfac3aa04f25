/*
 * Lays out question numbers as a wrapping grid of buttons, coloured by comparing the answer given
 * with the right one. It keeps no state: the owner passes the entries and is told which position
 * was pressed.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../component/buttons/Touch';
import { themeVars } from '../../../theme/theme';
import { look } from '../look';

interface SheetEntry {
  selectedAnswer?: string;
  rightAnswer?: string;
}

interface AnswerSheetProps {
  /** One entry for each question. */
  data?: readonly SheetEntry[];
  /**
   * Gets the zero-based position, one less than the number on the button.
   */
  onSelect?: (position: number) => void;
}

/**
 * The comparison is of whole strings, so several keys must stand in the same order on both sides,
 * as withKey leaves them: "AC" doesn't equal "CA". An entry with only one of the two answers
 * counts as not matching and gets the brand colour; one with neither is off.
 */
function colourOf({ selectedAnswer, rightAnswer }: SheetEntry): string {
  if (rightAnswer && rightAnswer === selectedAnswer) return look.right;
  return rightAnswer || selectedAnswer ? themeVars.color_brand : themeVars.color_off;
}

/** The numbers of all questions, coloured by how they stand. */
export const AnswerSheet = ({ data = [], onSelect }: AnswerSheetProps) => (
  <ScrollView style={styles.sheet} contentContainerStyle={styles.cells}>
    {data.map((entry, position) => (
      <View key={position} style={styles.cell}>
        <Touch
          accessibilityLabel={`第${position + 1}题`}
          style={[styles.number, { backgroundColor: colourOf(entry) }]}
          onPress={() => onSelect?.(position)}
        >
          <Text style={styles.text}>{position + 1}</Text>
        </Touch>
      </View>
    ))}
  </ScrollView>
);

/**
 * A cell is 12.5% wide, which puts eight numbers in a row.
 */
const styles = StyleSheet.create({
  sheet: { flexGrow: 0, maxHeight: 180, backgroundColor: themeVars.color_fill },
  cells: { flexDirection: 'row', flexWrap: 'wrap', padding: themeVars.space_md },
  cell: { width: '12.5%', alignItems: 'center', paddingVertical: 5 },
  number: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: themeVars.radius_sm },
  text: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
