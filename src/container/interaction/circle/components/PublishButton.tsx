import { IconButton } from '~/component/buttons/IconButton';
import { isAfterSending } from '~/core/tapGuard';
import type { PageNavigation } from '~/navigation/navigation.types';

interface PublishButtonProps {
  navigation: Pick<PageNavigation, 'navigate'>;
  /** Where the post will stand. */
  categoryCode?: string;
}

/** In a red bar: writes a post. */
export const PublishButton = ({ navigation, categoryCode = '' }: PublishButtonProps) => (
  <IconButton
    icon="photo"
    label="发布"
    onPress={() => isAfterSending() || navigation.navigate('PublishTimeLine', { type: 'circle', categoryCode })}
  />
);
