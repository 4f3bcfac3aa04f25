import { StyleSheet } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import { themeVars } from '~/theme/theme';
import { CachedImage } from '../CachedImages';

interface HeadProps {
  /** Its path on the server. */
  avatar?: string;
  /** Or where else it lies. */
  address?: string;
}

/** The round picture of a person. */
export const Head = ({ avatar, address = avatar && getBaseConfig() + avatar }: HeadProps) => (
  <CachedImage
    key={address}
    source={{ uri: address }}
    fallbackSource={require('~/images/head_88x88.png')}
    style={styles.picture}
  />
);

const styles = StyleSheet.create({
  picture: { width: 44, height: 44, marginRight: themeVars.space_lg, borderRadius: 22, overflow: 'hidden' },
});
