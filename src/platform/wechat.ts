/*
 * Gives the app the module named `WeChat`, typed by its interface.
 */
import { nativeModule } from './nativeModule';
import type { WeChat } from './wechat.types';

export const wechat = nativeModule<WeChat>('WeChat');
