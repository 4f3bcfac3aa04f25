import { StyleSheet, Text, View } from 'react-native';
import { Choice } from '~/component/questions/Choice';
import { themeText, themeVars } from '~/theme/theme';

interface DemocraticChoiceViewProps {
  title?: string;
  sourceData: readonly string[];
  selectedAnswer?: string;
  /** What is still on its way to the server. */
  waitingAnswer?: string;
  /** Room below, for a bar of buttons. */
  bottomSpace?: number;
  onSelectChanged: (text: string) => void;
}

/** A question with its answers. The page decides whether a tap moves the tick. */
export const DemocraticChoiceView = ({
  title,
  sourceData,
  selectedAnswer,
  waitingAnswer,
  bottomSpace = 0,
  onSelectChanged,
}: DemocraticChoiceViewProps) => (
  <View style={[styles.frame, { marginBottom: bottomSpace }]}>
    <Text style={styles.question}>{title}</Text>
    {sourceData.map((text) => (
      <Choice
        key={text}
        text={text}
        mark={text === selectedAnswer ? 'chosen' : 'empty'}
        multiple={false}
        onPress={() => onSelectChanged(text)}
      />
    ))}
    <Text style={styles.waiting} accessibilityLiveRegion="polite">
      {waitingAnswer ? `正在保存“${waitingAnswer}”…` : ' '}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  frame: { backgroundColor: themeVars.color_fill },
  question: { ...themeText.title, lineHeight: 26, fontWeight: 'bold', padding: themeVars.space_xl },
  waiting: { ...themeText.fact, paddingHorizontal: themeVars.space_xl, paddingVertical: themeVars.space_md },
});
