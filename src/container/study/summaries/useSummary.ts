/*
 * Drives the page on which a plain-text learning summary is written, saved as a draft or
 * published. A record that is read fills `form`, `change` merges edits into it, and `submit`
 * trims, checks and sends it. Two refs run beside the state: `latest` gives async code the form
 * and id of the last render, `saved` holds the form object last loaded or sent.
 */
import { useEffect, useRef, useState } from 'react';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { sent } from '~/component/sent';
import { useRecord } from '~/component/status/useRecord';
import { beginChange } from '~/core/changes';
import { failureText, RequestError } from '~/core/request/failure';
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
  // Compared by identity, not by content: `change` makes a new object each time, so text typed and
  // deleted again still counts as unsaved.
  useLeaveQuestion(() => latest.current.form !== saved.current);
  const change = (changes: Partial<SummaryForm>) => setForm((before) => ({ ...before, ...changes }));

  const read = async () => {
    const record = await getLearningSummary(params.id ?? '');
    const isRich = record.txtType === 'RTF';
    // Only a formatted draft moves to the other editor; a published one stays here with
    // `isFormatted` set. The page may have been left while the record was on its way.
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

  async function save(next: SummaryStatus, isSave = false): Promise<unknown> {
    const { form: typed } = latest.current;
    const theme = typed.theme.trim();
    // ' A ' becomes 'A' in a new object, which the field shows even if the check below stops the
    // save.
    const written = theme === typed.theme ? typed : { ...typed, theme };
    setForm(written);
    const text = complaint(written, next);
    if (text) return Toast.fail(text);
    const isPublished = next === summaryStatus.release;
    // Taken before sending, because it notes the page in front at this moment; listeners get that
    // page's key later.
    const tellList = beginChange('summary');
    const send = async () => {
      const author = store.getState().myMes.id;
      const savedId = await saveSummary(latest.current.id, { ...bodyOf(written), author, status: next, isSave });
      // Noted before sharing, so that after a failed share the form counts as saved and another
      // try goes out with the new id. Edits made during the request are other objects and stay
      // unsaved.
      saved.current = written;
      setId(savedId);
      setStatus(next);
      params.refreshCell?.(written.theme, next, written.typeName);
      if (!isPublished || !written.isShared) return;
      await shareSummary(savedId, { theme, orgId: written.scope.id }).catch((error: RequestError) => {
        throw error.isUnclear ? new RequestError('总结已发布，分享没有收到回复，可能已经成功') : error;
      });
    };
    const onFailure = (error: unknown) => {
      if ((error as RequestError).isUnclear) tellList(); // it may be published all the same
      const isSensitive = (error as RequestError).res?.errorCode === 'sensitive_word_detected';
      // Where `compatible_2_0_0` gives false, the user may insist on a sensitive word: the form is
      // sent again with `isSave` true.
      if (!isSensitive || ServerVersion.compatible_2_0_0()) return Toast.fail(failureText(error));
      return ask('是否继续？', failureText(error), [
        { text: '继续', onPress: () => save(next, true) },
        { text: '取消', style: 'cancel' },
      ]);
    };
    const [waiting, done] = isPublished ? ['正在发布...', '发布成功!'] : ['正在保存...', '保存成功!'];
    return sent(waiting, send, done, { isNew: !latest.current.id, onFailure });
  }
  /** One for both buttons: a summary that is being published is no draft any more. */
  const submit = useSingleRun((next: SummaryStatus) => save(next));

  return { id, form, change, status, isFormatted, view, submit };
}
