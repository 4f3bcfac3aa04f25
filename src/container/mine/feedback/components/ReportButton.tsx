import { IconButton } from '~/component/buttons/IconButton';
import type { PageNavigation } from '~/navigation/navigation.types';

/** In the header of the list: the way to report something new. */
export const ReportButton = ({ navigation }: { navigation: PageNavigation }) => (
  <IconButton icon="makeATest" label="新建反馈" onPress={() => navigation.navigate('FeedBackAddPage')} />
);
