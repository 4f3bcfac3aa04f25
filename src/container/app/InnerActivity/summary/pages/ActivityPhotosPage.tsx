import { Album } from '~/component/pictures/Album';
import { activityTypes } from '~/container/app/InnerActivity/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync, SET_IMAGES_OBJECT } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { addPhotos, deletePhoto } from '../api';

const reload = () => void store.dispatch(loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL));

/** The pictures of the open activity; its organiser adds and removes them. */
export default function ActivityPhotosPage({ navigation, params }: PageProps<'ActivityPhotosPage'>) {
  const { photosThumbnail, photosOrigin } = useStoreState(({ activityImages }) => activityImages);
  const openId = useStoreState(({ activityDetail }) => activityDetail.id ?? '');
  const activityId = params.id ?? openId;
  const operation = useStoreState(({ activityDetail }) => !!activityDetail.operation) && activityId === openId;
  const view = (images: { url?: string; path?: string }[], index: number) => {
    void store.dispatch(loadAsync(SET_IMAGES_OBJECT, { images, index }));
    navigation.navigate('ImageViewer');
  };
  return (
    <Album
      photos={photosThumbnail}
      onView={(index) => view(photosOrigin, index)}
      onViewPicks={view}
      hint="请添加活动照片"
      editable={operation}
      onAdd={async (pictures) => {
        await addPhotos(
          activityId,
          pictures.map(({ thumbnail, url }) => ({ thumbnail, origin: url })),
        );
        reload();
      }}
      onRemove={async (id) => {
        await deletePhoto(activityId, id);
        reload();
      }}
    />
  );
}
