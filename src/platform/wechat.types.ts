/** A link as WeChat shows it in a chat or among the moments. */
export interface WeChatLink {
  type: 'news';
  title: string;
  description?: string;
  /** Address of a small picture. */
  thumbImage: string;
  webpageUrl: string;
}

export interface WeChat {
  registerApp(appId: string): void;
  isWXAppInstalled(): Promise<boolean>;
  /** To a friend's chat; fails with a message for the user. */
  shareToSession(link: WeChatLink): Promise<void>;
  /** To the moments; fails likewise. */
  shareToTimeline(link: WeChatLink): Promise<void>;
}
