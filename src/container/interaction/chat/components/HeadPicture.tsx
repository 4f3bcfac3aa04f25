import type { ImageSourcePropType } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { getBaseConfig } from '~/core/environment';

interface HeadPictureProps {
  /** Path on the server. */
  avatar?: string;
  size?: number;
  /** Shown for who has none. */
  standard?: ImageSourcePropType;
}

/** A person or a group, in a circle. */
export const HeadPicture = ({ avatar, size = 44, standard = require('~/images/head_88x88.png') }: HeadPictureProps) => (
  <CachedImage
    source={avatar ? { uri: getBaseConfig() + avatar } : standard}
    fallbackSource={standard}
    showPlaceholder={false}
    style={{ width: size, height: size, borderRadius: size / 2, overflow: 'hidden' }}
  />
);
