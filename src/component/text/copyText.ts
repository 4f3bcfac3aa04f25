import { clipboard } from '~/platform/clipboard';
import { Toast } from '../LGWidget/Toast';

/** Copies a text and says so. */
export function copyText(text: string, done: string): void {
  clipboard.setText(text).then(
    () => Toast.success(done),
    () => Toast.fail('复制失败'),
  );
}
