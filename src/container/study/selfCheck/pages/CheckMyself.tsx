/*
 * Lists the papers for self-checks and opens the one that is pressed. The rows are read from
 * checkSelfExam in the store, not from what the dispatched request returns; useRecord only
 * supplies the state of the loading for RequestStatusView. The pressed paper travels whole in the
 * navigation params, and CheckMyselfExam takes it from there.
 */
import { RowList } from '~/component/lists/RowList';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { checkMyselfTypes as types } from '~/container/study/exams/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText } from '~/theme/theme';

/** Papers with which a member checks himself. */
export default function CheckMyself({ navigation }: PageProps<'CheckMyself'>) {
  const papers = useStoreState(({ checkSelfExam }) => checkSelfExam);
  const { view } = useRecord(() => store.dispatch(loadAsync(types.GET_CHECK_EXAM)), {
    onFailure() {}, // the task has told
  });
  // Goes by the papers in the store, whatever has become of the request that this page made.
  return (
    <RequestStatusView {...view} hasData={papers.length > 0}>
      <RowList
        data={papers}
        renderItem={({ item: paper }) => (
          <ListItem
            title={paper.paperName}
            titleNumberOfLines={1}
            rightTitle="开始自检"
            rightTitleStyle={themeText.secondary}
            showRightArrow
            onPress={() => navigation.navigate('CheckMyselfExam', { data: paper, title: paper.paperName })}
          />
        )}
      />
    </RequestStatusView>
  );
}
