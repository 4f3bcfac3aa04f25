import { ToastAndroid } from 'react-native';

/** The phone's own short toast at the bottom of the screen. */
export const shortToast = (text: string): void =>
  ToastAndroid.showWithGravityAndOffset(text, ToastAndroid.SHORT, ToastAndroid.BOTTOM, 0, 50);
