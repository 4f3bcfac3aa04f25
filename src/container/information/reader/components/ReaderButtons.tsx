/*
 * Two buttons without state of their own, for the reader's bar.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { themeVars } from '~/theme/theme';

/**
 * The stroke crosses out the speaker during reading and ignores touches, so a tap on it still
 * reaches the button.
 */
export const ReadAloudButton = ({ reading, onPress }: { reading: boolean; onPress: () => void }) => (
  <View>
    <IconButton icon="speaker" label={reading ? '停止朗读' : '朗读'} onPress={onPress} />
    {reading && <View style={styles.stroke} pointerEvents="none" />}
  </View>
);

export const ShareButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton icon="fenxiang" label="分享" onPress={onPress} />
);

/**
 * The stroke's centre is at 9 + 26 / 2 = 22 and 21 + 2 / 2 = 22.
 */
const styles = StyleSheet.create({
  stroke: {
    position: 'absolute',
    top: 21,
    left: 9,
    width: 26,
    height: 2,
    borderRadius: 1,
    backgroundColor: themeVars.color_fill,
    transform: [{ rotate: '-45deg' }],
  },
});
