/*
 * Connects the photos held for the open activity to an album that shows, adds and removes them.
 * Reading goes through the activity hooks; adding and deleting go straight to the server, and the
 * album gets a reload function to fetch the result.
 */
import { Album } from '~/component/pictures/Album';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import {
  refreshActivity,
  useActivity,
  useActivityPhotos,
  useMissingParts,
} from '~/container/app/InnerActivity/useActivity';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync, SET_IMAGES_OBJECT } from '~/store/actions';
import { store } from '~/store/store';
import { addPhotos, deletePhoto } from '../api';

/** The pictures of an activity; its organiser adds and removes them. */
export default function ActivityPhotosPage({
  navigation,
  params: { id: activityId },
}: PageProps<'ActivityPhotosPage'>) {
  // Thumbnails and originals are paired by place, so both lists need the same order and there must
  // be an original for every thumbnail.
  const { photosThumbnail, photosOrigin } = useActivityPhotos();
  const { operation } = useActivity();
  const { album: isMissing } = useMissingParts();
  const view = (images: { url?: string; path?: string }[], index: number) => {
    // The viewer is opened without params, so the images and the index have to be in the store
    // before navigating.
    void store.dispatch(loadAsync(SET_IMAGES_OBJECT, { images, index }));
    navigation.navigate('ImageViewer');
  };
  // Photos that failed to load offer a retry here; otherwise they would look like an empty album.
  if (isMissing) return <RequestStatusView status="fail" onReload={() => void refreshActivity(activityId)} />;
  return (
    <Album
      photos={photosThumbnail.map((photo, place) => ({ ...photo, origin: photosOrigin[place]!.url }))}
      onView={view}
      onViewPicks={view}
      hint="请添加活动照片"
      editable={!!operation}
      onAdd={(pictures) => {
        // The album's url is the full picture, which the server expects under the name origin.
        const photos = pictures.map(({ thumbnail, url }) => ({ thumbnail, origin: url }));
        return addPhotos(activityId, photos);
      }}
      onRemove={(id) => deletePhoto(activityId, id)}
      onReload={() => refreshActivity(activityId, false, true)}
    />
  );
}
