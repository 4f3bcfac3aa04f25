import { useState } from 'react';
import { Album } from '~/component/pictures/Album';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { addPhoto, delPhoto, getPhotos } from '../api';

/** The pictures of a service; who leads it adds and removes them. */
export default function VolunteerServicePhoto({ navigation, params }: PageProps<'VolunteerServicePhoto'>) {
  const { id = '', photos = [], editable = false } = params;
  const [album, setAlbum] = useState(photos);
  const view = (index: number) =>
    navigation.navigate('LGImageViewer', { images: album.map(({ url }) => ({ url: getBaseConfig() + url })), index });
  return (
    <Album
      photos={album.map((photo) => ({ id: photo.id, url: getBaseConfig() + photo.thumbnails }))}
      onView={view}
      editable={editable}
      onAdd={async (pictures, names) => {
        await addPhoto(
          id,
          pictures.map(({ url, thumbnail = url }, place) => ({ name: names[place], thumbnails: thumbnail, url })),
        );
        getPhotos(id).then(setAlbum, () => {}); // they are there all the same
      }}
      onRemove={async (photo) => {
        await delPhoto(photo);
        setAlbum((before) => before.filter((other) => other.id !== photo));
      }}
    />
  );
}
