import { NativeEventEmitter, NativeModules } from 'react-native';
import { nativeModule } from './nativeModule';
import type { PushService, PushTapPayload } from './pushService.types';

const native = nativeModule<Omit<PushService, 'onOpened'>>('PushService');

export const pushService: PushService = {
  setTags: (tags) => native.setTags(tags),
  setAlias: (alias) => native.setAlias(alias),
  deleteAlias: () => native.deleteAlias(),
  getRegistrationId: async () => native.getRegistrationId(),
  setBadge: (count) => native.setBadge(count),
  getBadge: async () => native.getBadge(),
  onOpened(listener) {
    const events = new NativeEventEmitter(NativeModules.PushService);
    events.addListener('PushNotificationOpened', (payload: PushTapPayload) => listener(payload));
  },
  scriptLoaded: () => native.scriptLoaded(),
  scriptUnloaded: () => native.scriptUnloaded(),
};
