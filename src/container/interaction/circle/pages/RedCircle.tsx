/*
 * Draws `TimeLineList` without a board, so code and topic come from the page's parameters and the
 * news banner heads the list.
 */
import type { PageOptions } from '~/navigation/navigation.types';
import { PublishButton } from '../components/PublishButton';
import { TimeLineList } from '../components/TimeLineList';

/** What members tell each other. */
export default function RedCircle() {
  return <TimeLineList />;
}
RedCircle.navigationOptions = (({ navigation }) => ({
  headerRight: <PublishButton navigation={navigation} />,
})) satisfies PageOptions;
