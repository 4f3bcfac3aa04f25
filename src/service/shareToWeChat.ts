import { Toast } from '../component/LGWidget/Toast';
import { getConfig } from '../core/environment';
import { wechat } from '../platform/wechat';
import type { WeChatLink } from '../platform/wechat.types';

/** The app's own picture, for links that have none. */
export const defaultSharePicture = (): string => `${getConfig().updateServer}/images/AppIcon120x120.png`;

/** Shares a link with a friend or among the moments. Without WeChat it says so; other failures are its caller's to tell. */
export async function shareToWeChat(target: 'friend' | 'moments', link: Omit<WeChatLink, 'type'>): Promise<void> {
  if (!(await wechat.isWXAppInstalled())) {
    Toast.fail('请安装微信');
    return;
  }
  const message: WeChatLink = { ...link, type: 'news' };
  await (target === 'friend' ? wechat.shareToSession(message) : wechat.shareToTimeline(message));
}
