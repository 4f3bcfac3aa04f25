/*
 * Shows the score, the state of health and the advised steps of the user's last check-up. The
 * action fills `partyTreatment` in the store, the component reads it from there, and `useRecord`
 * contributes the state of the request.
 */
import { StyleSheet, Text } from 'react-native';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { SectionCard } from '~/component/rows/SectionCard';
import { NoContentView } from '~/component/status/NoContentView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { formatNumber } from '~/core/timeUtils';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { healthTexts } from '../healthTexts';
import { heartHealthTypes as types } from '../store';

/** What follows from the last check-up. */
export function HeartHealthTreatment() {
  const name = useStoreState(({ myMes }) => myMes.userName);
  const held = useStoreState(({ partyTreatment }) => partyTreatment);
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_TREATMENT)), {
    onFailure() {}, // the task has told
  });
  // The default keeps the lookup in healthTexts valid without a status; an unknown one finds no
  // entry and leaves its place in the sentence empty.
  const { score, status = '', treatment } = held;
  // {} and a score of -1 both mean no check-up, whereas a score of 0 is a result and is shown.
  const hasData = !!Object.keys(held).length && score !== -1;
  // Waits for success, because before it an empty record may simply not have been loaded yet.
  if (view.status === 'success' && !hasData) return <NoContentView title="没有体检记录" />;
  return (
    <RequestStatusView {...view} hasData={hasData}>
      <SimpleFlatList
        data={treatment?.steps ?? []}
        keyExtractor={(_step, place) => String(place)}
        ListHeaderComponent={
          <Text style={styles.text}>
            {name}同志，您的体检分数为：{formatNumber(score)}分，{healthTexts[status]?.text}，{treatment?.content}
          </Text>
        }
        renderItem={({ item: step }) => (
          <SectionCard>
            <Text style={themeText.reading}>{step}</Text>
          </SectionCard>
        )}
      />
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({ text: { ...themeText.reading, padding: themeVars.space_xl } });
