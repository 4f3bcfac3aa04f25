/*
 * Lists the complaints about the current user, each with its text and time. `complaintsOf`
 * supplies the props that the list loads its pages by, so the page itself just draws rows.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { millToString } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { complaintsOf } from '../api';

/** The complaints about the user. */
export default function DFEvaluateComplaintPage() {
  // There are no params: whose complaints appear depends on the store alone.
  const userId = useStoreState(({ myMes }) => myMes.id ?? '');
  return (
    <RefreshList
      {...complaintsOf({ userId })}
      renderItem={({ item: { content, createdAt } }) => (
        <View style={styles.row}>
          <Text style={themeText.reading}>{content}</Text>
          <Text style={styles.time}>{millToString(createdAt)}</Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    gap: themeVars.space_md,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  time: { ...themeText.fact, textAlign: 'right' },
});
