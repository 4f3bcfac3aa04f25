import { DeviceEventEmitter } from 'react-native';

/** Sent with whether to slide: every open like-and-comment panel closes on it. */
export const CLOSE_SWIPE_ACTION = 'CLOSE_SWIPE_ACTION';

export const closeActionPanels = (animate = false): void => {
  DeviceEventEmitter.emit(CLOSE_SWIPE_ACTION, animate);
};
