import { Toast } from '~/component/LGWidget/Toast';
import { failureText, RequestError } from '~/core/request/failure';

/** Chinese characters, marks of Chinese keyboards, and a few plain marks that servers don't take. */
const forbidden =
  /[\u4E00-\u9FA5\uF900-\uFA2D\u00B7\uFF01\uFF03\uFFE5\uFF08\uFF09\u2014\uFF1A\u00D7 \u00F7\uFF0B\uFF1D\u00A7\uFF1B\u201C\u201D\u2018\u2019\uFF5E\u3001\uFF0C|\u300A\u300B\u3002\uFF1F\u3010\u3011[\]]/;

/** Whether the new password will do; tells the user why not. */
export function checkPassword(password: string, confirmation: string): boolean {
  const refusal =
    (!password && '新密码不能为空') ||
    (confirmation !== password && '两次密码不一致') ||
    (forbidden.test(password) && '密码由字母、数字、英文符号组成') ||
    ((password.length < 6 || password.length > 20) && '新密码长度必须为6-20位');
  if (refusal) Toast.fail(refusal);
  return !refusal;
}

/** Tells why a new password was not taken. Without an answer it may hold, and the old one be wrong from now on. */
export function tellPasswordFailure(error: unknown): void {
  const isUnclear = error instanceof RequestError && error.isUnclear;
  Toast.fail(isUnclear ? '没有收到回复，新密码可能已经生效' : failureText(error));
}

export const passwordHint = '密码长度为6-20位，同时满足数字大小写字母组合';
