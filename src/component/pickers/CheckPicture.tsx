import { Image, StyleSheet } from 'react-native';

const states = {
  SELECTED: { picture: require('../../images/interaction/im/icon_48_select.png'), label: '已选择' },
  NOT_SELECTED: { picture: require('../../images/interaction/im/icon_48_select_nor.png'), label: '未选择' },
  PARTIALLY_SELECTED: { picture: require('../../images/interaction/im/icon_48_select_part.png'), label: '部分选择' },
};

/** Whether a row is chosen, also for those who hear the page. */
export const CheckPicture = ({ state }: { state: keyof typeof states }) => (
  <Image source={states[state].picture} accessibilityLabel={states[state].label} style={styles.picture} />
);

const styles = StyleSheet.create({ picture: { width: 24, height: 24 } });
