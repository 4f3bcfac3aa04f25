import type { ImageLoadEvent } from 'react-native';

/** The size of the picture that an image element has just loaded from the address. */
export const pictureSize = async (
  { nativeEvent: { source } }: ImageLoadEvent,
  _address: string,
): Promise<{ width: number; height: number }> => source;
