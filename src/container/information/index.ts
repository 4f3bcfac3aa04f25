import { lazyPage } from '../../navigation/lazyPage';
import { addNav } from '../../navigation/registry';
import type { RouteEntry } from '../../navigation/navigation.types';
import { titleOr } from '../../navigation/titles';
import { store } from '../../store/store';
import { informationSlices } from './news/store';
import './notices';
import './scanner';

/** Here an empty title stays empty. */
const threadTitle: RouteEntry['navigationOptions'] = ({ navigation }) => ({
  title: navigation.state.params.title ?? '回复',
});

store.addAsyncReducer(informationSlices);

addNav({
  Information: { screen: lazyPage(() => require('./news/pages/Information')), navigationOptions: titleOr('资讯') },
  News: { screen: lazyPage(() => require('./reader/pages/News')), navigationOptions: { header: null } },
  CommentList: {
    screen: lazyPage(() => require('./comments/pages/CommentList')),
    navigationOptions: titleOr('评论列表'),
  },
  CommentDetails: {
    screen: lazyPage(() => require('./comments/pages/CommentDetails')),
    navigationOptions: threadTitle,
  },
  DiscussDetail: { screen: lazyPage(() => require('./comments/pages/DiscussDetail')), navigationOptions: threadTitle },
  TodoList: { screen: lazyPage(() => require('./tasks/pages/TodoList')), navigationOptions: titleOr('待办') },
  DailyTasks: { screen: lazyPage(() => require('./calendar/pages/DailyTasks')), navigationOptions: titleOr('日程') },
  Inlet: { screen: lazyPage(() => require('./home/pages/Inlet')), navigationOptions: titleOr('更多') },
});
