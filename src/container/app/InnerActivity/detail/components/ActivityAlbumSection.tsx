/*
 * Shows an activity's pictures as a strip inside a card that itself leads to the whole album. A
 * tap on a picture puts the originals and the chosen place into the store and opens the viewer.
 * With no pictures the card offers a retry if the album failed to load, and otherwise says that
 * there are none.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { ListCell } from '~/component/rows/ListCell';
import { LoadFailView } from '~/component/status/LoadFailView';
import { refreshActivity, useActivityPhotos, useMissingParts } from '~/container/app/InnerActivity/useActivity';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync, SET_IMAGES_OBJECT } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';

/** The first pictures of the album, and the way to all. */
export function ActivityAlbumSection() {
  const navigation = usePageNavigation();
  const { width } = useWindowDimensions();
  const { photosThumbnail, photosOrigin } = useActivityPhotos();
  const { id } = navigation.state.params; // the activity itself may still be on its way
  // Looked at only when there are no pictures, so any that are already here stay visible after a
  // failed refresh.
  const { album: isMissing } = useMissingParts();
  // Three and a half pictures to the width, before gaps, so a cut one hints that the strip
  // scrolls. A window 382 wide gives (382 - 32) / 3.5 = 100.
  const side = (width - 32) / 3.5;
  const view = (index: number) => {
    // The place of a thumbnail also serves as index into the originals, since `activityPhotos`
    // builds both lists from the same rows. This goes before `navigate`, which passes no
    // parameters of its own.
    void store.dispatch(loadAsync(SET_IMAGES_OBJECT, { images: photosOrigin, index }));
    navigation.navigate('ImageViewer');
  };
  return (
    <Touch style={styles.card} onPress={() => navigation.navigate('ActivityPhotosPage', { id })}>
      <ListCell title="活动相册" showRightArrow showSpliter={false} />
      {photosThumbnail.length ? (
        <ScrollView horizontal contentContainerStyle={styles.strip}>
          {photosThumbnail.map((photo, place) => (
            <Touch key={photo.id} accessibilityLabel={`照片${place + 1}`} onPress={() => view(place)}>
              <CachedImage source={{ uri: photo.url }} style={{ width: side, height: side }} />
            </Touch>
          ))}
        </ScrollView>
      ) : isMissing ? (
        <LoadFailView onPress={() => void refreshActivity(id)} />
      ) : (
        <Text style={styles.none}>暂无照片</Text>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: themeVars.space_md, paddingBottom: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  strip: { gap: 5, paddingHorizontal: themeVars.space_xl },
  none: {
    paddingVertical: themeVars.space_xl,
    textAlign: 'center',
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_light_grey,
  },
});
