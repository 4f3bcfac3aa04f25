import { nativeModule } from './nativeModule';

export const wechat = nativeModule<{ registerApp(appId: string): void }>('WeChat');
