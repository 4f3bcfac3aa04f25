import { useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { changedElsewhere } from '~/core/changes';
import { getBaseConfig } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { questionnaireDetail, questionnaireItems, questionnaireStatistics, type QuestionnaireDetail } from '../api';
import { Answering } from '../components/Answering';
import { Results } from '../components/Results';
import { questionnaireState } from '../states';

/** Why a vote can't be opened. */
function refusalOf({ status, joinStatus }: Partial<QuestionnaireDetail>): string | undefined {
  if (status === 0) return '暂未开始，请稍后再试';
  if (status === undefined || status === 3 || status === 4) return '该资源不存在,或被撤回';
  return joinStatus === 'not_scope' ? '您暂无权限参与' : undefined;
}

/** The customer's own page takes the answers; it knows the user by the login in its address. */
function openWebPage(navigation: PageNavigation<any>, { id, title }: { id: string; title?: string }): void {
  const query = `questionnaireId=${encodeURIComponent(id)}&token=${encodeURIComponent(store.getState().token ?? '')}`;
  changedElsewhere('vote'); // nobody tells the app whether the user answers there
  navigation.replace('News', { title, url: `${getBaseConfig()}/wap/wj/#/?${query}` });
}

/** For what belongs to a vote that has come itself: the page alone says that it is missing. */
const partMissing = new Error();

/** A vote of an older server: its questions, or what was answered. */
function Vote({ id }: { id: string }) {
  const navigation = usePageNavigation();
  const read = async () => {
    const detail = await questionnaireDetail(id);
    const { status, joinStatus } = detail;
    if ((status !== 1 && status !== 2) || joinStatus === 'not_scope') {
      const refusal = refusalOf(detail);
      if (refusal) Toast.fail(refusal);
      return navigation.goBack();
    }
    const isOpen = status === 1 && joinStatus === 'not_joined';
    try {
      return isOpen
        ? { detail, items: await questionnaireItems(id) }
        : { state: questionnaireState(status), statistics: await questionnaireStatistics(id) };
    } catch {
      throw partMissing;
    }
  };
  const { record, view, load } = useRecord(read, {
    onFailure: (error) => error !== partMissing && Toast.fail(failureText(error)),
  });
  return (
    <RequestStatusView {...view}>
      {record?.items && (
        <Answering
          id={record.detail.id ?? id}
          name={record.detail.name ?? ''}
          items={record.items}
          onRefusal={() => load(true)}
        />
      )}
      {record?.statistics && <Results statistics={record.statistics} state={record.state?.text ?? ''} />}
    </RequestStatusView>
  );
}

/** One vote or survey. Servers from 1.9.0 on have a page of their own for it. */
export default function QuestionnaireExam({ navigation, params: { id, title } }: PageProps<'QuestionnaireExam'>) {
  const [isOnWeb] = useState(() => ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0'));
  useEffect(() => {
    if (isOnWeb) openWebPage(navigation, { id, title });
  }, [isOnWeb, id, navigation, title]);
  return isOnWeb ? <RequestStatusView status="loading" /> : <Vote id={id} />;
}
