/*
 * Shows a member his two tasks in an evaluation, built from one participation record. The order of
 * the tasks is kept here: the second opens only when the record holds his own grade, and otherwise
 * a toast sends him to the first. The record is asked for with renewsOnReturn, since the page
 * opened for the first task sets the very grade that the second needs.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { getParticipation, type DemocraticTheme } from '../api';
import { mutualGrading, selfGrading } from '../states';
import { DemocraticCommentCell } from './CommonListStateCell';
import { ThemeHead } from './ThemeHead';

export interface ThemeParams {
  detailModel?: DemocraticTheme;
  /** The list that it was opened from. */
  pageType?: number;
  status?: string;
  isBranch?: boolean;
}

/** What a member has to do in an evaluation: grade himself, then the others. */
export function OwnTasks({ detailModel: theme = { id: '' }, status }: ThemeParams) {
  const navigation = usePageNavigation();
  const { record, view } = useRecord(() => getParticipation(theme.id), { shows: 'evaluation', renewsOnReturn: true });
  // The id passed on to the next pages is that of the record, not theme.id. While there is no
  // record, myselfResult is undefined and the second task stays shut.
  const { id = '', myselfResult } = record ?? {};
  const gradeOthers = () =>
    myselfResult
      ? navigation.navigate('DemocraticChooseMemberPage', { id, status, title: mutualGrading })
      : Toast.info('请先完成自我评价');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ThemeHead theme={theme} status={status} />
      <RequestStatusView {...view}>
        <DemocraticCommentCell
          {...record}
          title={selfGrading}
          onPress={() =>
            navigation.navigate('DemocratiEvaluatePage', {
              pageType: 'self',
              id,
              myselfResult,
              status,
              title: selfGrading,
            })
          }
        />
        <DemocraticCommentCell {...record} title={mutualGrading} onPress={gradeOthers} />
      </RequestStatusView>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
