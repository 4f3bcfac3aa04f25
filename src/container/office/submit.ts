import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import type { PageNavigation } from '~/navigation/navigation.types';

/** Sends what was written on a page of its own and closes that page; a refusal leaves the text there. */
export async function submit(page: PageNavigation, send: () => Promise<unknown>, reload: () => unknown): Promise<void> {
  Toast.loading('正在提交...');
  try {
    await send();
    page.goBack();
    Toast.success('提交成功');
    void reload();
  } catch (error) {
    Toast.fail(failureText(error));
  }
}
