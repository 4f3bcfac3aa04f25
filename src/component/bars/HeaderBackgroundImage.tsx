import { Image, StyleSheet } from 'react-native';
import { STATUSHEIGHT, WIDTH } from '../../theme/window';

/** The picture behind the head of the warning, branch and group pages. */
export const HeaderBackgroundImage = () => (
  <Image source={require('../../images/common/headerBackground.png')} resizeMode="cover" style={styles.picture} />
);

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, width: WIDTH, height: 0.4 * WIDTH + STATUSHEIGHT },
});
