/*
 * Draws the same list as `RedCircle`; topic and category come from the page's parameters, and the
 * header's button gets that category too.
 */
import type { PageOptions } from '~/navigation/navigation.types';
import { PublishButton } from '../components/PublishButton';
import { TimeLineList } from '../components/TimeLineList';

/** The posts of one topic. */
export default function RedCircleTopic() {
  return <TimeLineList />;
}
RedCircleTopic.navigationOptions = (({ navigation }) => ({
  headerRight: <PublishButton navigation={navigation} categoryCode={navigation.state.params.categoryCode} />,
})) satisfies PageOptions;
