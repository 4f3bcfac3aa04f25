import { useState } from 'react';
import { Image, type ImageProps, type ImageSourcePropType } from 'react-native';

export interface CachedImageProps extends ImageProps {
  /** Shown when there is no address or the picture can't be had. */
  fallbackSource?: ImageSourcePropType;
}

export function CachedImage({ source, fallbackSource, ...rest }: CachedImageProps) {
  const [failed, setFailed] = useState<unknown>();
  const address = (source as { uri?: string }).uri;
  const broken = address === '' || failed === address;
  return (
    <Image {...rest} source={broken && fallbackSource ? fallbackSource : source} onError={() => setFailed(address)} />
  );
}
