import { notice } from './web/notice';

export function shortToast(text: string): void {
  setTimeout(notice(text), 2000);
}
