/*
 * Shows one problem with its attachments, its history and the household's evaluation, and lets the
 * user deal with it if the record says canSolve. Handling opens GridProblemApprove and passes a
 * callback that checks the text and sends it by solve. That request declares gridProblem as
 * changed, the same subject that this page's record is said to show.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Toast } from '~/component/LGWidget/Toast';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { Renewed } from '~/component/status/Renewed';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { StarRatingView } from '~/component/status/StarRatingView';
import { useRecord } from '~/component/status/useRecord';
import { rowsOf } from '~/core/request/getList';
import { millToString2 } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { problem, solve, type GridProblemRecord } from '../api';
import { ProblemFacts } from '../components/ProblemFacts';
import { Steps } from '../components/Steps';

const longest = 300;

/**
 * Rendered only for an evaluation that has a createdAt; an empty comment is replaced by 无评价.
 */
const Evaluation = ({ evaluate }: { evaluate: NonNullable<GridProblemRecord['evaluate']> }) => (
  <View style={styles.evaluation}>
    <View style={styles.line}>
      <Text style={styles.heading}>评价结果</Text>
      <StarRatingView
        maxStars={5}
        rating={evaluate.level}
        interItemSpacing={8}
        selectStar={require('~/images/common/star.png')}
        unSelectStar={require('~/images/common/starEmpty.png')}
      />
    </View>
    <Text style={themeText.reading}>{evaluate.details || '无评价'}</Text>
    <Text style={themeText.fact}>{millToString2(evaluate.createdAt)}</Text>
  </View>
);

/** A household's request, and how it was dealt with. */
export default function GridProblemDetail({ navigation, params: { id } }: PageProps<'GridProblemDetail'>) {
  // Loading as such is shown through view, a later renewal through Renewed, with renew as its
  // retry.
  const { record, view, renewal, renew } = useRecord(() => problem(id), { shows: 'gridProblem', onFailure() {} });
  // Goes through rowsOf because there may be no record yet, or one without files.
  const files = rowsOf(record?.files);
  // The viewer takes objects, so each path is wrapped as a url; editable is false because the page
  // only shows the attachments.
  const openFiles = () =>
    navigation.navigate('ModalUploadFilePage', {
      title: '附件',
      files: files.map((url) => ({ url })),
      editable: false,
    });
  const handle = () => {
    // The record is there, as the button that calls this is drawn only inside the check for it.
    const { parentGridMan } = record!;
    navigation.navigate('GridProblemApprove', {
      title: '处理意见',
      buttonTitle: '提交',
      placeHolder: `请输入处理意见(${longest}字符以内)`,
      parentGridMan,
      async onPress(page, result, report) {
        // Both checks return before anything is sent, and the page stays open with its text. 300
        // characters pass, 301 don't.
        if (!result) return Toast.info('处理意见不能为空');
        if (result.length > longest) return Toast.info(`处理意见不得超过${longest}字符`);
        // With report on and the receiver's id "g7" this is "g7"; with report off it is an empty
        // string, even if a receiver is known.
        const gridManId = (report && parentGridMan?.id) || '';
        const send = () => solve({ problemId: id, report, result, gridManId });
        // Back only after success, so a failed send doesn't cost the user the text.
        if (await sent('正在提交...', send, '提交成功')) page.goBack();
        return undefined;
      },
    });
  };
  // Renewed wraps the button alone: the facts stay readable during a renewal, whatever becomes of
  // it.
  return (
    <RequestStatusView {...view}>
      {record && (
        <>
          <ScrollView style={styles.page}>
            <ProblemFacts problem={record} />
            <SelectCell title="附件" value={files.length ? `${files.length}个附件` : '无'} onPress={openFiles} />
            <SectionTitle title="处理意见" />
            <Steps steps={rowsOf(record.processList)} />
            {!!record.evaluate?.createdAt && <Evaluation evaluate={record.evaluate} />}
          </ScrollView>
          <Renewed renewal={renewal} onRetry={renew}>
            {!!record.canSolve && <ActionBar actions={[{ title: '立即处理', onPress: handle }]} />}
          </Renewed>
        </>
      )}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  evaluation: {
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  heading: { ...themeText.title, fontWeight: 'bold' },
});
