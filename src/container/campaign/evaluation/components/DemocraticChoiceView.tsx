import { StyleSheet, Text, View } from 'react-native';
import { Question } from '~/component/questions/Question';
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
    <Question
      title={title}
      options={sourceData.map((text) => ({ key: text, answer: text }))}
      showKey={false}
      chosen={selectedAnswer ? [selectedAnswer] : []}
      onPress={onSelectChanged}
    />
    <Text style={styles.waiting} accessibilityLiveRegion="polite">
      {waitingAnswer ? `正在保存“${waitingAnswer}”…` : ' '}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  frame: { backgroundColor: themeVars.color_fill },
  waiting: { ...themeText.fact, paddingHorizontal: themeVars.space_xl, paddingVertical: themeVars.space_md },
});
