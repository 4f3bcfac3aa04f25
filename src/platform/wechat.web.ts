import { record } from './recorder.web';

export const wechat = { registerApp: (appId: string): void => record('WeChat.registerApp', appId) };
