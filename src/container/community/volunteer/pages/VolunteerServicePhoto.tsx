import { useState } from 'react';
import { Album } from '~/component/pictures/Album';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { addPhoto, delPhoto, getPhotos } from '../api';

/** The pictures of a service; who leads it adds and removes them. */
export default function VolunteerServicePhoto({ navigation, params }: PageProps<'VolunteerServicePhoto'>) {
  const { id = '', editable = false } = params;
  const { record = [], view, load } = useRecord(() => getPhotos(id), { onFailure() {} });
  /** Also when the reply was lost or somebody else was faster. */
  const reload = () => void load(true);
  const [removed, setRemoved] = useState<string[]>([]);
  const album = record.filter((photo) => !removed.includes(photo.id));
  const show = (index: number) =>
    navigation.navigate('LGImageViewer', { images: album.map(({ url }) => ({ url: getBaseConfig() + url })), index });
  return (
    <RequestStatusView {...view}>
      <Album
        photos={album.map((photo) => ({ id: photo.id, url: getBaseConfig() + photo.thumbnails }))}
        onView={show}
        editable={editable}
        onAdd={(pictures, names) =>
          addPhoto(
            id,
            pictures.map(({ url, thumbnail = url }, place) => ({ name: names[place], thumbnails: thumbnail, url })),
          ).finally(reload)
        }
        onRemove={async (photo) => {
          await delPhoto(photo).finally(reload);
          setRemoved((before) => [...before, photo]);
        }}
      />
    </RequestStatusView>
  );
}
