import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { MustStudyBadge } from './MustStudyBadge';

interface StudyCardProps {
  /** Of the box with the space around the card. */
  style?: StyleProp<ViewStyle>;
  /** Size of the picture. */
  imageStyle?: StyleProp<ViewStyle>;
  /** Address of the picture. */
  imageSource?: string;
  title?: string;
  /** Most lines of the title. */
  numberOfLines?: number;
  /** Grey second line. */
  subTitle?: string;
  /** Must be studied. */
  biXue?: boolean;
  onPress?: () => void;
}

/** A course, a film or a VR item in a list of things to learn. */
export const StudyCard = ({
  style,
  imageStyle,
  imageSource,
  title,
  numberOfLines = 1,
  subTitle,
  biXue = false,
  onPress,
}: StudyCardProps) => (
  <Touch style={[styles.card, style]} onPress={onPress}>
    <View>
      <CacheableImage
        source={imageSource ? { uri: imageSource } : undefined}
        resizeMode="contain"
        style={[styles.picture, imageStyle]}
      />
      {biXue && <MustStudyBadge />}
    </View>
    <Text style={styles.title} numberOfLines={lines(numberOfLines)}>
      {title}
    </Text>
    {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
  </Touch>
);

const styles = StyleSheet.create({
  card: { padding: themeVars.space_sm, paddingBottom: themeVars.space_md },
  picture: { width: 180, height: 100.8, borderRadius: themeVars.radius_sm },
  title: { ...themeText.body, marginTop: themeVars.space_md, lineHeight: 18, fontWeight: 'bold' },
  subTitle: { ...themeText.fact, marginTop: themeVars.space_md, lineHeight: 16 },
});
