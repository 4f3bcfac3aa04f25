import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PictureGrid, type GridPicture } from '~/component/pictures/PictureGrid';
import { themeText, themeVars } from '~/theme/theme';

interface PicturePickRowProps {
  title: string;
  pictures: GridPicture[];
  /** Gets what makes the new list of the latest one, as the setter of a state does. */
  onChange: (change: (pictures: GridPicture[]) => GridPicture[]) => void;
  /** One picture, cropped to the shape of covers. */
  single?: boolean;
  maxCount?: number;
}

/** Pictures of the phone that go with a form. */
export function PicturePickRow({ title, pictures, onChange, single, maxCount = 3 }: PicturePickRowProps) {
  const { width } = useWindowDimensions();
  const crop = single ? { width: Math.round(width), height: Math.round((width * 2) / 3) } : undefined;
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <PictureGrid pictures={pictures} maxFiles={single ? 1 : maxCount} onChange={onChange} crop={crop} endsWhenFull />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: themeVars.space_md, backgroundColor: themeVars.color_fill },
  title: { ...themeText.title, paddingTop: themeVars.space_xl, paddingHorizontal: themeVars.space_xl },
});
