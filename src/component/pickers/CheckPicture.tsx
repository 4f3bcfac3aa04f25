/*
 * Draws the mark for a chosen, unchosen or partly chosen row and gives it a spoken label.
 */
import { View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { IconFont } from '../pictures/IconFont';

/**
 * The keys equal the values of `SELECTSTATUS`, so a tree node's state can be passed as it is.
 */
const states = {
  SELECTED: { icon: 'chosen', color: themeVars.color_brand, label: '已选择' },
  NOT_SELECTED: { icon: 'notChosen', color: themeVars.color_text_light_grey, label: '未选择' },
  PARTIALLY_SELECTED: { icon: 'partlyChosen', color: themeVars.color_brand_pale, label: '部分选择' },
};

/** Whether a row is chosen, also for those who hear the page. */
export const CheckPicture = ({ state }: { state: keyof typeof states }) => (
  <View accessible accessibilityRole="image" accessibilityLabel={states[state].label}>
    <IconFont name={states[state].icon} color={states[state].color} />
  </View>
);
