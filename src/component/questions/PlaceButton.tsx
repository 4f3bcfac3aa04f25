import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { themeText, themeVars } from '~/theme/theme';

export interface PlaceButtonProps {
  /** Counted from 0. */
  place: number;
  count: number;
  /** Whether the numbers of all questions are shown. */
  open: boolean;
  onPress: () => void;
}

/** Which question of how many; shows and hides the numbers of all. */
export const PlaceButton = memo(function PlaceButton({ place, count, open, onPress }: PlaceButtonProps) {
  return (
    <Touch
      accessibilityLabel={`答题卡，第${place + 1}题，共${count}题`}
      aria-expanded={open}
      style={styles.place}
      onPress={onPress}
    >
      <Text style={themeText.secondary}>{`${place + 1}/${count}`}</Text>
      <ArrowIcon direction={open ? 'up' : 'down'} />
    </Touch>
  );
});

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
});
