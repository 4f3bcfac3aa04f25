/*
 * Two heads that stand above the pages of an evaluation. One shows the name, the times and the
 * state, the other the name and the days on which the results are public, which publicityOf works
 * out. Both take a partial theme, because a page may know no more than an id. The tag for the
 * state appears only when a status is passed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { StatusTag } from '~/component/status/StatusTag';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { DemocraticTheme } from '../api';
import { publicityOf, themeState } from '../states';

/**
 * A partial theme may lack its times, so undefined is passed on, and timeText decides what stands
 * there.
 */
const moment = (time?: number) => timeText(time, 'YYYY-MM-DD   HH:mm:ss');

/** What an evaluation is called, when it takes place and how far it is. */
export const ThemeHead = ({ theme, status }: { theme: Partial<DemocraticTheme>; status?: string }) => (
  <View style={styles.head}>
    <Text style={styles.name}>{theme.name}</Text>
    <Text style={themeText.secondary}>{`开始时间    ${moment(theme.startedAt)}`}</Text>
    <Text style={themeText.secondary}>{`结束时间    ${moment(theme.endAt)}`}</Text>
    <View style={styles.line}>
      <Text style={themeText.secondary}>{'评议状态    '}</Text>
      {!!status && <StatusTag state={themeState(status)} />}
    </View>
  </View>
);

/** The same for its results, which are public for a while. */
export const ResultHead = ({ theme }: { theme: Partial<DemocraticTheme> }) => (
  <View style={styles.head}>
    <Text style={styles.name}>{theme.name}</Text>
    <Text style={themeText.secondary}>{publicityOf(theme)}</Text>
  </View>
);

const styles = StyleSheet.create({
  head: {
    gap: themeVars.space_sm,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.title, fontWeight: 'bold' },
  line: { flexDirection: 'row', alignItems: 'center' },
});
