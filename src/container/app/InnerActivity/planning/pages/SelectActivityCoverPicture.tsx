/*
 * Shows the pictures that covers() lists, each as wide as the window, and hands the url of the
 * tapped one to the caller's onSelected.
 */
import { useWindowDimensions } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { RefreshList } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { covers, serverPicture } from '../api';

/** The customer's own pictures for activities. */
export default function SelectActivityCoverPicture({ params }: PageProps<'SelectActivityCoverPicture'>) {
  // The height follows from the width at 16:9, so a width of 360 gives 202.5.
  const { width } = useWindowDimensions();
  const handBack = useHandBack();
  // The url goes back as it was listed; serverPicture is applied only for showing the image.
  const choose = (url: string) => handBack(() => params.onSelected?.(url));
  return (
    <>
      <NavBar title="选择封面" leftTitle="取消" />
      <RefreshList
        {...covers()}
        renderItem={({ item: { url }, index }) => (
          <Touch accessibilityLabel={`封面${index + 1}`} style={{ marginBottom: 8 }} onPress={() => choose(url)}>
            <CachedImage source={{ uri: serverPicture(url) }} style={{ width, height: (width * 9) / 16 }} />
          </Touch>
        )}
      />
    </>
  );
}
