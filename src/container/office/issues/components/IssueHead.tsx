/*
 * Draws the top of an issue's page: title, category, who created it and when, and how its approval
 * stands. The status decides between a label in the line and a round stamp over the corner.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Label } from '~/component/text/Label';
import { millToString } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { IssueRecord } from '../api';
import { issueState } from '../states';

/**
 * AGREE is shown by the stamp alone, every other status by the label; CANCEL adds its reason, or 无
 * when none was given. The stamp is one accessible element, so a screen reader speaks its label
 * instead of the text inside.
 */
export const IssueHead = ({ issue }: { issue: IssueRecord }) => (
  <View style={styles.head}>
    <Text style={styles.title}>{issue.title}</Text>
    {!!issue.categoryName && <Text style={styles.category}>#{issue.categoryName}#</Text>}
    <View style={styles.line}>
      <Text style={[themeText.fact, styles.name]} numberOfLines={1}>
        {issue.createdName}
      </Text>
      <View style={styles.divider} />
      <Text style={[themeText.fact, styles.time]}>{millToString(issue.createdAt)}</Text>
      {issue.status !== 'AGREE' && <Label state={issueState(issue.status)} />}
    </View>
    {issue.status === 'CANCEL' && <Text style={themeText.body}>取消原因：{issue.cancelConclusion || '无'}</Text>}
    {issue.status === 'AGREE' && (
      <View style={styles.stamp} accessible accessibilityLabel="同意">
        <Text style={styles.stampText} allowFontScaling={false}>
          已同意
        </Text>
      </View>
    )}
  </View>
);

/**
 * The stamp is positioned absolutely and takes no room in the column. Its radius of 33 is just
 * over half of 65, which makes it a circle; as that size is fixed, its text does not scale with
 * the system font.
 */
const styles = StyleSheet.create({
  head: { padding: themeVars.space_xl, gap: themeVars.space_md, backgroundColor: themeVars.color_fill },
  title: { ...themeText.title, fontWeight: 'bold' },
  category: { ...themeText.fact, fontWeight: 'bold', color: themeVars.color_tag_waiting },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  name: { maxWidth: 100 },
  divider: { width: 1, height: 12, backgroundColor: themeVars.color_off },
  time: { flex: 1 },
  stamp: {
    position: 'absolute',
    right: themeVars.space_lg,
    bottom: themeVars.space_xs,
    width: 65,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: themeVars.color_status_green,
    borderRadius: 33,
    opacity: 0.7,
    transform: [{ rotate: '-18deg' }],
  },
  stampText: { ...themeText.body, fontWeight: 'bold', color: themeVars.color_status_green },
});
