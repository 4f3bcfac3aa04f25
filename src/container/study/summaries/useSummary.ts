import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { useRecord } from '~/component/status/useRecord';
import { failureText, type RequestError } from '~/core/request/failure';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { getLearningSummary, saveSummary, shareSummary, summaryStatus, type SummaryStatus } from './api';
import { blankForm, bodyOf, complaint, formOf, type SummaryForm } from './form';
import { openEditor } from './openEditor';

/** A summary in plain text while it is written, and as it was published. Leaving asks as long as something is unsaved. */
export function useSummary({ navigation, params }: PageProps<'EditLearningSummary'>) {
  /** Empty until a new one is saved. */
  const [id, setId] = useState(params.id ?? '');
  const [status, setStatus] = useState<SummaryStatus>();
  const [isFormatted, setFormatted] = useState(false);
  const [form, setForm] = useState(blankForm);
  const latest = useRef({ form, id });
  useEffect(() => {
    latest.current = { form, id };
  });
  const saved = useRef(form);
  useLeaveQuestion(() => latest.current.form !== saved.current);
  const change = (changes: Partial<SummaryForm>) => setForm((before) => ({ ...before, ...changes }));

  const read = async () => {
    const record = await getLearningSummary(params.id ?? '');
    const isRich = record.txtType === 'RTF';
    if (isRich && record.status === summaryStatus.draft && navigation.isOpen()) {
      // here its formats would be lost
      openEditor({ id: record.id, theme: record.theme });
      return navigation.goBack();
    }
    saved.current = formOf(record);
    setForm(saved.current);
    setStatus(record.status);
    return setFormatted(isRich);
  };
  const { view } = useRecord(read, { known: params.id ? undefined : null });

  const sending = useRef(false);
  const submit = async (next: SummaryStatus, isSave = false): Promise<void> => {
    if (sending.current) return;
    const { form: typed } = latest.current;
    const theme = typed.theme.trim();
    const sent = theme === typed.theme ? typed : { ...typed, theme };
    setForm(sent);
    const text = complaint(sent, next);
    if (text) return Toast.fail(text);
    sending.current = true;
    const isPublished = next === summaryStatus.release;
    Keyboard.dismiss();
    Toast.loading(isPublished ? '正在发布...' : '正在保存...');
    try {
      const author = store.getState().myMes.id;
      const savedId = await saveSummary(latest.current.id, { ...bodyOf(sent), author, status: next, isSave });
      saved.current = sent;
      setId(savedId);
      setStatus(next);
      params.refreshCell?.(sent.theme, next, sent.typeName);
      if (isPublished && sent.isShared) await shareSummary(savedId, { theme: sent.theme, orgId: sent.scope.id });
      Toast.success(isPublished ? '发布成功!' : '保存成功!');
    } catch (error) {
      const isSensitive = (error as RequestError).res?.errorCode === 'sensitive_word_detected';
      if (isSensitive && !ServerVersion.compatible_2_0_0()) {
        Toast.hide();
        ask('是否继续？', failureText(error), [
          { text: '继续', onPress: () => void submit(next, true) },
          { text: '取消', style: 'cancel' },
        ]);
      } else Toast.fail(failureText(error));
    }
    sending.current = false;
  };

  return { id, form, change, status, isFormatted, view, submit };
}
