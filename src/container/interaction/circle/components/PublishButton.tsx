import { Touch } from '../../../../component/buttons/Touch';
import { IconFont } from '../../../../component/pictures/IconFont';
import type { PageNavigation } from '../../../../navigation/navigation.types';
import { themeVars } from '../../../../theme/theme';

interface PublishButtonProps {
  navigation: Pick<PageNavigation, 'navigate'>;
  /** Where the post will stand. */
  categoryCode?: string;
}

/** In a red bar: writes a post. */
export const PublishButton = ({ navigation, categoryCode = '' }: PublishButtonProps) => (
  <Touch
    accessibilityLabel="发布"
    onPress={() => navigation.navigate('PublishTimeLine', { type: 'circle', categoryCode })}
  >
    <IconFont name="photo" size={24} color={themeVars.color_fill} />
  </Touch>
);
