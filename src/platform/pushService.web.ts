import type { PushService, PushTapPayload } from './pushService.types';
import { phone, record } from './recorder.web';

let badge = 0;
let loaded = false;
let pending: PushTapPayload | undefined;
let listener = (_payload: PushTapPayload): void => {};

function deliver(): void {
  if (!loaded || !pending) return;
  const payload = pending;
  pending = undefined;
  listener(payload);
}

/** Opens a notification as if the push service had shown it: `phone.tapNotification('TOPIC_CODE_XXKS', 'exam-1')`. */
phone.tapNotification = (routeName: string, id = '', content = '', alertContent = '') => {
  pending = { alertContent, extras: JSON.stringify({ routeName, extras: JSON.stringify({ id, content }) }) };
  deliver();
};

export const pushService: PushService = {
  setTags: (tags) => record('PushService.setTags', tags),
  setAlias: (alias) => record('PushService.setAlias', alias),
  deleteAlias: () => record('PushService.deleteAlias'),
  getRegistrationId: async () => 'browser',
  setBadge(count) {
    record('PushService.setBadge', count);
    badge = count;
  },
  getBadge: async () => badge,
  onOpened(next) {
    listener = next;
  },
  scriptLoaded() {
    loaded = true;
    deliver();
  },
  scriptUnloaded() {
    loaded = false;
  },
};
