/*
 * Draws the board of `boards.volunteers` through `BoardPage`, which gets its topic, intro and
 * pictures from here.
 */
import type { PageOptions } from '~/navigation/navigation.types';
import { boards } from '../api';
import { BoardPage } from '../components/BoardPage';
import { PublishButton } from '../components/PublishButton';

/** What volunteers do. */
export default function VolunteersPage() {
  return (
    <BoardPage
      categoryCode={boards.volunteers}
      topic="#志愿者服务#"
      intro="党员志愿者走进社区、服务群众，在这里分享每一次行动。"
      icon={require('~/images/interaction/circle/volunteers.png')}
      background={require('~/images/interaction/circle/volunteersBackground.png')}
    />
  );
}
// The code has to match the one given to `BoardPage`. Inside `V20Interaction` the button comes
// from that page instead.
VolunteersPage.navigationOptions = (({ navigation }) => ({
  headerRight: <PublishButton navigation={navigation} categoryCode={boards.volunteers} />,
})) satisfies PageOptions;
