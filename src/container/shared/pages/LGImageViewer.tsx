/*
 * Shows the pictures from its params between black bars, and goes back on a tap. Without `images`
 * the pager gets an empty list.
 */
import { useWindowDimensions } from 'react-native';
import { BarColours } from '~/component/frame/BarColours';
import { PicturePager } from '~/component/pictures/PicturePager';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';

/** Pictures on the whole screen, above whatever page was open. */
export default function LGImageViewer({ navigation, params: { images = [], index } }: PageProps<'LGImageViewer'>) {
  // Comes from a hook, so turning the phone renders again with a new threshold: 200 for a width of
  // 400.
  const { width } = useWindowDimensions();
  return (
    <>
      <BarColours top={themeVars.color_text_black} rest={themeVars.color_text_black} />
      <PicturePager images={images} index={index} flipThreshold={width / 2} onTap={() => navigation.goBack()} />
    </>
  );
}
