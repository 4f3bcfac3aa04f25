import { Image, StyleSheet, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { IconFont } from '../../../../component/pictures/IconFont';
import { themeVars } from '../../../../theme/theme';

export const ReadAloudButton = ({ reading, onPress }: { reading: boolean; onPress: () => void }) => (
  <Touch style={styles.button} accessibilityLabel={reading ? '停止朗读' : '朗读'} onPress={onPress}>
    <Image source={require('../../../../images/reader/readAloud.png')} style={styles.icon} />
    {reading && <View style={styles.stroke} />}
  </Touch>
);

export const ShareButton = ({ onPress }: { onPress: () => void }) => (
  <Touch style={styles.button} accessibilityLabel="分享" onPress={onPress}>
    <IconFont name="fenxiang" size={18} color={themeVars.color_fill} />
  </Touch>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 18, height: 18 },
  stroke: {
    position: 'absolute',
    width: 24,
    height: 2,
    borderRadius: 1,
    backgroundColor: themeVars.color_fill,
    transform: [{ rotate: '-45deg' }],
  },
});
