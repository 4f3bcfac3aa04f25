import { Text, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { StudyCardModel } from '../../cards';

interface BookCoverItemProps {
  item: StudyCardModel;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** The cover of an e-book. */
export function BookCoverItem({ item, titleStyle }: BookCoverItemProps) {
  return <Text style={titleStyle}>{item.title}</Text>;
}
