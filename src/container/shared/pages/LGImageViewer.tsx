import { StatusBar } from 'react-native';
import type { PageProps } from '../../../navigation/navigation.types';
import { PicturePager } from '../../../component/pictures/PicturePager';
import { themeVars } from '../../../theme/theme';
import { WIDTH } from '../../../theme/window';

/** Pictures on the whole screen, above whatever page was open. */
export default function LGImageViewer({ navigation, params: { images = [], index } }: PageProps<'LGImageViewer'>) {
  return (
    <>
      <StatusBar backgroundColor={themeVars.color_text_black} barStyle="light-content" />
      <PicturePager images={images} index={index} flipThreshold={WIDTH / 2} onTap={() => navigation.goBack()} />
    </>
  );
}
