/*
 * Draws `maxStars` pictures in a row, filled up to `rating`, and offers them to a screen reader as
 * one image.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

interface StarRatingViewProps {
  maxStars: number;
  /**
   * A star is filled once the rating reaches it: 3.7 of 5 fills three, as 4 <= 3.7 fails, while
   * the label still says 3.7.
   */
  rating?: number;
  selectStar: ImageSourcePropType;
  unSelectStar: ImageSourcePropType;
  interItemSpacing?: number;
}

/** A rating, shown as so many whole stars. */
export const StarRatingView = ({
  maxStars,
  rating = 0,
  selectStar,
  unSelectStar,
  interItemSpacing,
}: StarRatingViewProps) => (
  <View
    style={[styles.row, { gap: interItemSpacing }]}
    accessible
    accessibilityRole="image"
    accessibilityLabel={`${rating}星，共${maxStars}星`}
  >
    {Array.from({ length: maxStars }, (_, star) => (
      <Image key={star} source={star + 1 <= rating ? selectStar : unSelectStar} style={styles.star} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  star: { width: 18, height: 18 },
});
