/*
 * Draws the history of a problem from its entries, in the order in which they come. An entry
 * counts as done once it has dealAt; only then are its person, time and result shown. A step that
 * was reported names its receiver by looking at the entry after it, so the order of the array
 * matters.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Head } from '~/component/pictures/Head';
import { NoContentView } from '~/component/status/NoContentView';
import { formatTime } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { GridProcessEntry } from '../api';

/** Who has done what about a problem. The one whose turn it is has nothing to show yet. */
export function Steps({ steps }: { steps: GridProcessEntry[] }) {
  return steps.map(({ id, dealAt, dealUserName, avatar, status, result }, place) => {
    // An open entry shows the hint only in first place, when nothing has been done yet. Further
    // down the expression is false, which React draws as nothing: one done and one open entry give
    // a single block.
    if (!dealAt) return !place && <NoContentView key={id} title="暂无数据" style={styles.none} />;
    // After "REPORT" the next entry supplies the name even if it is still open and draws no block
    // itself. If there is no next entry, the name stays empty.
    return (
      <View key={id} style={styles.step}>
        <Head avatar={avatar} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={styles.name}>{dealUserName}</Text>
            <Text style={themeText.fact}>{formatTime(dealAt)('YYYY-MM-DD HH:mm')}</Text>
          </View>
          {status === 'REPORT' && (
            <Text style={themeText.body}>
              <Text style={styles.reported}>已上报至 </Text>
              {steps[place + 1]?.dealUserName}
            </Text>
          )}
          {!!result && <Text style={themeText.secondary}>{result}</Text>}
        </View>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  none: { backgroundColor: themeVars.color_fill },
  step: {
    flexDirection: 'row',
    padding: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  texts: { flex: 1, gap: themeVars.space_xs },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { ...themeText.reading, flex: 1 },
  reported: { color: themeVars.color_brand },
});
