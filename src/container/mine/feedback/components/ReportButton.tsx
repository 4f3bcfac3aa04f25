import { Image, StyleSheet } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import type { PageNavigation } from '../../../../navigation/navigation.types';

/** In the header of the list: the way to report something new. */
export const ReportButton = ({ navigation }: { navigation: PageNavigation }) => (
  <Touch accessibilityLabel="新建反馈" onPress={() => navigation.navigate('FeedBackAddPage')}>
    <Image source={require('../../../../images/mine/create.png')} style={styles.picture} />
  </Touch>
);

const styles = StyleSheet.create({ picture: { width: 18, height: 18 } });
