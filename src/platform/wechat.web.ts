import { phone, record } from './recorder.web';
import type { WeChat, WeChatLink } from './wechat.types';

/** `phone.wechat.installed = false` takes the app away, `phone.wechat.failure = '...'` lets it refuse what is shared. */
const app = (phone.wechat ??= { installed: true, failure: '' });

const share = (name: string) => async (link: WeChatLink) => {
  record(name, link);
  if (app.failure) throw new Error(app.failure);
};

export const wechat: WeChat = {
  registerApp: (appId) => record('WeChat.registerApp', appId),
  isWXAppInstalled: async () => app.installed,
  shareToSession: share('WeChat.shareToSession'),
  shareToTimeline: share('WeChat.shareToTimeline'),
};
