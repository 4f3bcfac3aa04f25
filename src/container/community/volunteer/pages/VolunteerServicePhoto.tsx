/*
 * Shows a service's pictures in an album and passes what the user does there on to the viewer or
 * the api. Server paths get the base address in front for display, while new pictures go to
 * `addPhoto` as the album hands them over.
 */
import { Album } from '~/component/pictures/Album';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { addPhoto, delPhoto, getPhotos } from '../api';

/** The pictures of a service; who leads it adds and removes them. */
export default function VolunteerServicePhoto({ navigation, params }: PageProps<'VolunteerServicePhoto'>) {
  // Without `editable` in the parameters the album is for viewing only.
  const { id = '', editable = false } = params;
  const { record = [], view, load } = useRecord(() => getPhotos(id), { onFailure() {} });
  // Names and pictures belong together by place; a picture without a thumbnail sends its `url` for
  // both.
  return (
    <RequestStatusView {...view}>
      <Album
        photos={record.map((photo) => ({
          id: photo.id,
          url: getBaseConfig() + photo.thumbnails,
          origin: getBaseConfig() + photo.url,
        }))}
        onView={(images, index) => navigation.navigate('LGImageViewer', { images, index })}
        editable={editable}
        onAdd={(pictures, names) =>
          addPhoto(
            id,
            pictures.map(({ url, thumbnail = url }, place) => ({ name: names[place], thumbnails: thumbnail, url })),
          )
        }
        onRemove={delPhoto}
        onReload={() => load(true)}
      />
    </RequestStatusView>
  );
}
