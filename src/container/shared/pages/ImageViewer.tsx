import { useState } from 'react';
import { PicturePager } from '~/component/pictures/PicturePager';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';

/** Shows the pictures that the store held when it opened, from the server or just picked on the phone. */
export default function ImageViewer({ navigation }: PageProps<'ImageViewer'>) {
  const [{ images, index }] = useState(() => {
    const { images: held, index: first } = store.getState().imageViewerData;
    const isLocal = !!held[0]?.path;
    return { images: held.map(({ url = '', path = '' }) => ({ url: isLocal ? path : url })), index: first };
  });
  return <PicturePager images={images} index={index} onTap={() => navigation.goBack()} />;
}
