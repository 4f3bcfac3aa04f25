/*
 * Checks a meeting's body, sends it and leaves the form. A problem or a refusal by the server
 * keeps the user in the form.
 */
import { useRef, type RefObject } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import type { FormHandle } from '~/component/fields/Form';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import type { DialBody } from './api';
import { problemOf } from './plan';

interface Sending {
  isNew: boolean;
  makeBody: () => DialBody;
  send: (body: DialBody) => Promise<unknown>;
}

/** The way out of a meeting's form: sent, or left after a question. Answers what the form is to be known by. */
export function useMeetingSubmit({ isNew, makeBody, send }: Sending): RefObject<FormHandle | null> {
  const { leave, askToLeave } = useFormLeaving();
  const form = useRef<FormHandle>(null);
  // A ref, not state, so a second tap sees it at once, before any render.
  const sending = useRef(false);
  const submit = async () => {
    if (sending.current) return;
    const body = makeBody();
    const problem = problemOf(body, isNew);
    // Returns before `sending` is set, so the corrected form can be sent.
    if (problem?.fail) return form.current?.refuse(problem.fail);
    if (problem?.info) return form.current?.refuse(problem.info, Toast.info);
    sending.current = true;
    Toast.loading('发布中...');
    try {
      await send(body);
    } catch (error) {
      // Only a failure opens the way for another try; after a success the flag stays set and
      // nothing is sent twice.
      sending.current = false;
      return Toast.fail(failureText(error));
    }
    Toast.success('发布成功！', 1);
    return leave(1000);
  };
  useHeaderButton('完成', submit, askToLeave);
  return form;
}
