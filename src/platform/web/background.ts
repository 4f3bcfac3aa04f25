import { phone } from '../recorder.web';

/** `phone.background(true)` sends the app to the background, `phone.background(false)` brings it back. */
export const toBackground: (hidden: boolean) => void = (phone.background = (hidden: boolean) => {
  Object.defineProperty(document, 'visibilityState', {
    configurable: true,
    get: () => (hidden ? 'hidden' : 'visible'),
  });
  document.dispatchEvent(new Event('visibilitychange'));
});
