import { useEffect, useLayoutEffect, useState } from 'react';
import { BackHandler, Keyboard } from 'react-native';
import { showKeyboard } from '~/platform/showKeyboard';
import { Window, WindowLevel } from '../LGWidget/Window';
import { DiscussInputBar, type DiscussInputOptions } from './DiscussInputBar';

export type { DiscussInputOptions } from './DiscussInputBar';

const close = () => Window.removeWindow(WindowLevel.NORMAL);

/** Gives the open popup other options; nothing while none is open. */
let refill: ((options: DiscussInputOptions) => void) | undefined;
/** What the popup was opened for last. */
let current: DiscussInputOptions | undefined;

function Popup({ first }: { first: DiscussInputOptions }) {
  const [options, setOptions] = useState(first);
  // It may open as the phone's own dialog goes, before the keyboard can come.
  useLayoutEffect(showKeyboard, []);
  useEffect(() => {
    refill = setOptions;
    const subscriptions = [
      Keyboard.addListener('keyboardDidHide', close),
      BackHandler.addEventListener('hardwareBackPress', () => {
        DiscussInput.hidden();
        return true;
      }),
    ];
    return () => {
      refill = undefined;
      subscriptions.forEach((subscription) => subscription.remove());
      Keyboard.dismiss();
    };
  }, []);
  return <DiscussInputBar options={options} onLeave={DiscussInput.hidden} />;
}

/**
 * The popup in which comments are written, above whatever page is shown. It only collects text; `useDiscussInput`
 * keeps what was typed until it has been sent.
 */
export const DiscussInput = {
  show(options: DiscussInputOptions): { close: () => void } {
    const own = { ...options };
    current = own;
    // An open one keeps its field, and with it the keyboard.
    if (refill) refill(own);
    else Window.addWindow(<Popup first={own} />, WindowLevel.NORMAL);
    return {
      close() {
        if (refill && current === own) DiscussInput.hidden(); // else something else is being written by now
      },
    };
  },
  /** Closes the keyboard, and the popup goes with it. */
  hidden(): void {
    if (Keyboard.isVisible()) Keyboard.dismiss();
    else if (refill) close(); // typed on a real keyboard
  },
};
