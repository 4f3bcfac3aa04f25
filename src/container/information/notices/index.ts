/*
 * Registers the four notice pages as a side effect of being imported. The `require` calls sit in
 * functions, so registering does not load the pages; a page's module is evaluated when `lazyPage`
 * calls its function.
 */
import { lazyPage } from '../../../navigation/lazyPage';
import { addNav } from '../../../navigation/registry';
import { titleOr } from '../../../navigation/titles';

addNav({
  UserNotificationCenter: {
    screen: lazyPage(() => require('./pages/UserNotificationCenter')),
    navigationOptions: { title: '消息中心' },
  },
  V19UserNotificationTypeList: {
    screen: lazyPage(() => require('./pages/V19UserNotificationTypeList')),
    navigationOptions: { header: null },
  },
  V19UserNotificationList: {
    screen: lazyPage(() => require('./pages/V19UserNotificationList')),
    navigationOptions: titleOr('消息中心'),
  },
  NotificationDetail: {
    screen: lazyPage(() => require('./pages/NotificationDetail')),
    navigationOptions: titleOr('消息详情'),
  },
});
