import { Image, Pressable, StyleSheet } from 'react-native';
import type { PageNavigation } from '../../../../navigation/navigation.types';

/** In the header of the list: the way to report something new. */
export const ReportButton = ({ navigation }: { navigation: PageNavigation }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="新建反馈"
    hitSlop={12}
    onPress={() => navigation.navigate('FeedBackAddPage')}
  >
    <Image source={require('../../../../images/mine/create.png')} style={styles.picture} />
  </Pressable>
);

const styles = StyleSheet.create({ picture: { width: 18, height: 18 } });
