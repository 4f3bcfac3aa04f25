/*
 * Small buttons that lead from a page header to another page. TextButton is the general one and
 * RecordsButton builds on it, while ReportButton draws a picture instead of a title. The last two
 * need the navigation of their page handed in.
 */
import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { themeVars } from '../../../theme/theme';
import type { PageNavigation } from '../../../navigation/navigation.types';

interface Props {
  navigation: PageNavigation;
}

interface TextButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

export const TextButton = ({ title, onPress, disabled }: TextButtonProps) => (
  <Pressable accessibilityRole="button" hitSlop={12} disabled={disabled} onPress={onPress}>
    <Text style={[styles.text, disabled && styles.disabled]}>{title}</Text>
  </Pressable>
);

export const RecordsButton = ({ navigation }: Props) => (
  <TextButton title="历史记录" onPress={() => navigation.navigate('UserTransferList')} />
);

/**
 * The picture holds no text, so the label is what a screen reader has to read out.
 */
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

/**
 * The picture is only 18 points wide; the hitSlop of 12 on each side makes about 42 to tap.
 */
const styles = StyleSheet.create({
  text: { color: themeVars.color_fill, fontSize: themeVars.font_size_base },
  disabled: { opacity: 0.5 },
  picture: { width: 18, height: 18 },
});
