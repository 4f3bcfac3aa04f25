import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { themeVars } from '../../../component/theme';
import type { PageNavigation } from '../../../navigation/navigation.types';

interface Props {
  navigation: PageNavigation;
}

export const RecordsButton = ({ navigation }: Props) => (
  <Pressable accessibilityRole="button" hitSlop={12} onPress={() => navigation.navigate('UserTransferList')}>
    <Text style={styles.text}>历史记录</Text>
  </Pressable>
);

export const ReportButton = ({ navigation }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="新建反馈"
    hitSlop={12}
    onPress={() => navigation.navigate('FeedBackAddPage')}
  >
    <Image source={require('../../../images/mine/create.png')} style={styles.picture} />
  </Pressable>
);

const styles = StyleSheet.create({
  text: { color: themeVars.color_fill, fontSize: themeVars.font_size_base },
  picture: { width: 18, height: 18 },
});
