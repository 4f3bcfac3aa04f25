/*
 * Draws the board of `boards.help` through `BoardPage`, which gets its topic, intro and pictures
 * from here.
 */
import type { PageOptions } from '~/navigation/navigation.types';
import { boards } from '../api';
import { BoardPage } from '../components/BoardPage';
import { PublishButton } from '../components/PublishButton';

/** How party members help the families that they look after. */
export default function PovertyAlleviationPage() {
  return (
    <BoardPage
      categoryCode={boards.help}
      topic="#结对帮扶#"
      intro="党员与困难家庭结成对子，在这里记录每一次走访和帮助。"
      icon={require('~/images/interaction/circle/help.png')}
      background={require('~/images/interaction/circle/helpBackground.png')}
    />
  );
}
// The button needs the same code as `BoardPage` above. `V20Interaction` draws this page in a tab
// and adds a button of its own.
PovertyAlleviationPage.navigationOptions = (({ navigation }) => ({
  headerRight: <PublishButton navigation={navigation} categoryCode={boards.help} />,
})) satisfies PageOptions;
