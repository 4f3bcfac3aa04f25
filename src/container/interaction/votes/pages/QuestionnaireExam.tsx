import { useCallback, useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { changedElsewhere } from '~/core/changes';
import { getBaseConfig } from '~/core/environment';
import { failureText, type RequestError } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import {
  questionnaireDetail,
  questionnaireItems,
  questionnaireStatistics,
  type QuestionnaireDetail,
  type QuestionnaireItem,
  type QuestionnaireStatistics,
} from '../api';
import { Answering } from '../components/Answering';
import { Results } from '../components/Results';

const { LOADING, SUCCESS, FAIL, FAILWITHOUTRELOAD } = RequestStatusView.status;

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

interface Shown {
  detail?: Partial<QuestionnaireDetail>;
  items?: QuestionnaireItem[];
  statistics?: QuestionnaireStatistics;
}

/** One vote or survey: its questions, or what was answered. */
export default function QuestionnaireExam({ navigation, params }: PageProps<'QuestionnaireExam'>) {
  const { id, title } = params;
  const [state, setState] = useState<{ status: RequestStatus; text?: string }>({ status: LOADING });
  const [{ detail = {}, items, statistics }, setShown] = useState<Shown>({});

  const load = useCallback(async () => {
    setState({ status: LOADING });
    let found: Partial<QuestionnaireDetail>;
    try {
      found = await questionnaireDetail(id);
    } catch (error) {
      const text = failureText(error);
      if ((error as RequestError).res) return setState({ status: FAILWITHOUTRELOAD, text });
      Toast.fail(text);
      return setState({ status: FAIL });
    }
    const { status, joinStatus } = found;
    if ((status !== 1 && status !== 2) || joinStatus === 'not_scope') {
      const refusal = refusalOf(found);
      if (refusal) Toast.fail(refusal);
      return navigation.goBack();
    }
    try {
      const open = status === 1 && joinStatus === 'not_joined';
      setShown({
        detail: found,
        ...(open ? { items: await questionnaireItems(id) } : { statistics: await questionnaireStatistics(id) }),
      });
      setState({ status: SUCCESS });
    } catch {
      setState({ status: FAIL });
    }
  }, [id, navigation]);
  useEffect(() => {
    if (ServerVersion.serverIsGreaterThanOrEqualTo('1.9.0')) openWebPage(navigation, { id, title });
    else void load();
  }, [id, load, navigation, title]);

  return (
    <RequestStatusView status={state.status} failWithoutReloadTitle={state.text} onReload={load}>
      {items && <Answering id={detail.id ?? id} name={detail.name ?? ''} items={items} />}
      {statistics && <Results statistics={statistics} state={detail.status === 1 ? '进行中' : '已结束'} />}
    </RequestStatusView>
  );
}
