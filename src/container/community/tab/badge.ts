import type { UnreadMap } from '~/store/state';

export interface TabBadge {
  badgeType: 'text' | 'dot';
  text: string;
}

/** What the activity tab has to tell: the number of new comments and likes, else a dot for new posts. */
export function getBadge(unread: UnreadMap): TabBadge | undefined {
  const answers = unread.APP_CUSTOM_REA_SHARE_DISCUSS_AND_PRAISE?.count;
  if (answers) return { badgeType: 'text', text: answers > 99 ? '99+' : String(answers) };
  return unread.APP_MENU_KEY_RED_SHARE?.count ? { badgeType: 'dot', text: '' } : undefined;
}
