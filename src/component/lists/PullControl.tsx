import { RefreshControl, type RefreshControlProps } from 'react-native';
import { failedPictures } from '~/service/files/failedPictures';
import { themeVars } from '~/theme/theme';

/** `refreshControl` of whatever scrolls: a pull loads anew what its owner says, and the pictures that failed. */
export const PullControl = ({ onRefresh, ...control }: RefreshControlProps) => (
  <RefreshControl
    colors={[themeVars.color_brand]}
    tintColor={themeVars.color_text_light_grey}
    {...control}
    onRefresh={() => {
      failedPictures.askAgain();
      onRefresh?.();
    }}
  />
);
