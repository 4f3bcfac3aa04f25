import { jsonRecord } from '~/core/jsonRecord';
import type { Params } from '~/navigation/navigation.types';
import { MenuManager } from '~/service/menus/MenuManager';
import { PageRegistry, type PageEntry } from '~/service/menus/PageRegistry';
import type { NoticeRecord } from './api';

interface NoticePage {
  page: PageEntry;
  params: Params;
}

/** The page that a notice is about, on servers before 1.9.0. Some notices have none in this app. */
export function pageOfNotice({ topicId, intro, content }: NoticeRecord): NoticePage | undefined {
  const page = PageRegistry.getPageByPath(topicId);
  if (!page) return undefined;
  const title = MenuManager.getAlias()[page.pageKey] ?? null;
  return { page, params: { content, ...page.params, id: jsonRecord(intro)?.id, title } };
}

/** The same from 1.9.0 on, where a notice without a page of its own shows its text. */
export function v19PageOfNotice({ topicId, intro, content, topicName: title }: NoticeRecord): NoticePage {
  const page = PageRegistry.getPageByPath(topicId) ?? PageRegistry.getPageByPath('NotificationDetail')!;
  return { page, params: { content, ...page.params, ...jsonRecord(intro), title } };
}
