import type { ReactElement, ReactNode } from 'react';
import { Window, WindowLevel } from '../Window';
import { ToastView } from './ToastView';

export const ToastType = { FAIL: 0, SUCCESS: 1, INFO: 2, LOADING: 3 } as const;
export type ToastType = (typeof ToastType)[keyof typeof ToastType];

/** Every failure that the user was told, as JSON text, for the diagnostics screen. */
export const failInfoRecord: { content: string; time: number }[] = [];
const mostRecords = 200;

let latest = 0;
/** Whether a mask keeps the user from the page below. */
let isWaiting = false;
/** Whether that is for something which may arrive although the user leaves. */
let isSending = false;

function showCustomElement(element: ReactElement, seconds = 2): void {
  const stamp = ++latest;
  isWaiting = false;
  Window.addWindow(element, WindowLevel.TOAST);
  if (seconds) {
    setTimeout(
      () => {
        if (latest === stamp) Toast.hide();
      },
      500 + 1000 * seconds,
    );
  }
}

function show(type: ToastType, content: ReactNode, seconds: number, mask: boolean | null): void {
  showCustomElement(<ToastView type={type} content={content} mask={!!mask} />, seconds);
  isWaiting = isSending = type === ToastType.LOADING;
}

/** Short notices above whatever page is shown. 0 seconds: until hidden or replaced. A mask keeps the page from touches. */
export const Toast = {
  success: (content?: ReactNode, seconds = 2, mask: boolean | null = false): void =>
    show(ToastType.SUCCESS, content, seconds, mask),
  fail(content?: ReactNode, seconds = 2, mask: boolean | null = false): void {
    failInfoRecord.push({ content: JSON.stringify(content) ?? '', time: Date.now() });
    if (failInfoRecord.length > mostRecords) failInfoRecord.shift();
    show(ToastType.FAIL, content, seconds, mask);
  },
  info: (content?: ReactNode, seconds = 2, mask: boolean | null = false): void =>
    show(ToastType.INFO, content, seconds, mask),
  loading: (content?: ReactNode, seconds = 0, mask: boolean | null = true): void =>
    show(ToastType.LOADING, content, seconds, mask),
  /** As `loading`, while something is only read or made ready: who leaves now has sent nothing. */
  preparing(content?: ReactNode): void {
    Toast.loading(content);
    isSending = false;
  },
  hide(): void {
    isWaiting = false;
    Window.removeWindow(WindowLevel.TOAST);
  },
  isWaiting: (): boolean => isWaiting,
  isSending: (): boolean => isWaiting && isSending,
  /** For whoever takes the page away under a loading toast; another one stays. */
  leave(): void {
    if (isWaiting) Toast.hide();
  },
  showCustomElement,
};
