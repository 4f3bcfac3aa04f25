import { useRef } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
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

/** The way out of a meeting's form: sent, or left after a question. */
export function useMeetingSubmit({ isNew, makeBody, send }: Sending): void {
  const { leave, askToLeave } = useFormLeaving();
  const sending = useRef(false);
  const submit = async () => {
    if (sending.current) return;
    const body = makeBody();
    const problem = problemOf(body, isNew);
    if (problem?.fail) return Toast.fail(problem.fail);
    if (problem?.info) return Toast.info(problem.info);
    sending.current = true;
    Toast.loading('发布中...');
    try {
      await send(body);
    } catch (error) {
      sending.current = false;
      return Toast.fail(failureText(error));
    }
    Toast.success('发布成功！', 1);
    return leave(1000);
  };
  useHeaderButton('完成', submit, askToLeave);
}
