/*
 * Checks which page a notice opens and with which parameters, before server 1.9.0 and from it on.
 * The older way takes only the id from `intro`; the newer one spreads all of it over the notice's
 * text, then sets the title last.
 */
import { MenuManager } from '~/service/menus/MenuManager';
import type { NoticeRecord } from './api';
import { pageOfNotice, v19PageOfNotice } from './noticePage';

const notice = (topicId: string, intro?: string): NoticeRecord => ({
  id: 'n1',
  topicId,
  intro,
  topicName: '主题党日',
  content: '本周五下午',
  createdAt: 1,
  status: 'NO_READ',
  source: 'ACTIVITY',
});
const own = JSON.stringify({ id: 'a1', title: '别的标题', content: '别的内容' });

test('a notice opens its page with its text and the name that the customer gave the page', () => {
  // A function, so that the parameters are worked out again once the alias is mocked.
  const params = () => pageOfNotice(notice('TOPIC_CODE_ZTDR', own))?.params;
  expect(params()).toEqual({ id: 'a1', title: null, content: '本周五下午' });
  jest.spyOn(MenuManager, 'getAlias').mockReturnValue({ APP_MENU_KEY_ACTIVITY_TRANSITION: '组织活动' });
  expect(params()).toMatchObject({ title: '组织活动' });
  expect(pageOfNotice(notice('SYSTEM', own))).toBeUndefined();
});

// 'null' is valid JSON but no record, so it counts like a missing `intro`.
test.each([
  ['TOPIC_CODE_ZTDR', own, 'ActivityTransitionPage', { id: 'a1', content: '别的内容' }],
  ['TOPIC_CODE_ZTDR', undefined, 'ActivityTransitionPage', { content: '本周五下午' }],
  ['TOPIC_CODE_ZTDR', 'null', 'ActivityTransitionPage', { content: '本周五下午' }],
  ['SYSTEM', 'no json', 'NotificationDetail', { content: '本周五下午' }],
])('from 1.9.0 on, %s with %s opens %s', (topicId, intro, link, params) => {
  const opened = v19PageOfNotice(notice(topicId, intro));
  expect(opened.page.link).toBe(link);
  expect(opened.params).toEqual({ ...params, title: '主题党日' });
});
