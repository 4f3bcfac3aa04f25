/*
 * Lists the five parts of the score, each with a tag and subtotal on the left and the way it came
 * about on the right. ReportParts picks the parts from the report and words their sources, and
 * Part lays out one of them. Nothing is calculated here: score, share and subtotal are shown as
 * the report gives them. A missing part keeps its row, with zeros.
 */
import { StyleSheet, Text, View } from 'react-native';
import { look } from '~/container/party/look';
import { formatNumber } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { CheckupReport, ReportPartScore } from '../api';

/**
 * An empty result of formatNumber becomes "0", so a sentence never has a gap before its unit.
 */
const figure = (value?: number) => formatNumber(value) || '0';

interface PartProps {
  name: string;
  /**
   * Undefined when the report lacks this part.
   */
  part?: ReportPartScore;
  /** What the score is made of. */
  source?: string;
  /**
   * Stands directly before the name in the same sentence, so it has to bring its own closing
   * punctuation.
   */
  leadIn?: string;
}

/**
 * reportScore appears twice, in the left column and as the subtotal. It is not worked out from
 * itemScore and proportion, so the three have to agree in the report itself.
 */
const Part = ({ name, part, source, leadIn = '' }: PartProps) => (
  <View style={styles.row}>
    <View style={styles.left}>
      <Text style={styles.tag}>{name}</Text>
      <Text style={styles.total}>{figure(part?.reportScore)}分</Text>
    </View>
    <View style={styles.texts}>
      {!!source && <Text style={themeText.body}>{source}</Text>}
      <Text style={themeText.body}>
        {`${leadIn}${name}得分：${figure(part?.itemScore)}分，占比${part?.proportion || 0}%，小计${figure(part?.reportScore)}分`}
      </Text>
    </View>
  </View>
);

/** The five parts of the score and what each adds to it. */
export function ReportParts({ report }: { report: CheckupReport }) {
  const { selfExam, exchangeExam, organizationItem, daily, ai } = report;
  // Each entry ends with a comma because the count of red-line marks follows in the same line.
  // Entries A with 5 and B without a score give "A5分，B0分，"; with no evaluations the line begins
  // with that count.
  const items = (organizationItem?.evaluations ?? []).map(({ name, score }) => `${name}${score || 0}分，`).join('');
  return (
    <>
      <Part name="自己查" part={selfExam} />
      <Part name="互相查" part={exchangeExam} source={`互评次数：${exchangeExam?.evaluationCount || 0}`} />
      <Part name="组织查" part={organizationItem} source={`${items}红线指标${organizationItem?.draws || 0}次`} />
      <Part name="日常查" part={daily} leadIn="该分数来自于日常积分；" />
      <Part name="AI查" part={ai} leadIn="该分数来自于平时发表的言论；" />
    </>
  );
}

/**
 * The fixed least width of the left column keeps the texts of the rows aligned while the tags
 * differ in length. The tag is a Text, so it needs overflow hidden for its round ends on iOS.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
  },
  left: { minWidth: 72, alignItems: 'center', gap: themeVars.space_xs },
  tag: {
    ...themeText.fact,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: 3,
    borderRadius: 12,
    overflow: 'hidden',
    color: themeVars.color_fill,
    backgroundColor: look.sick,
  },
  total: { ...themeText.body, color: look.sick },
  texts: { flex: 1, gap: themeVars.space_xs },
});
