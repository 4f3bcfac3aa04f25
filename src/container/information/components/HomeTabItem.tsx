import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { Touch } from '../../../component/buttons/Touch';
import { themeVars } from '../../../theme/theme';

interface HomeTabItemProps {
  title: string;
  focused: boolean;
  selImage: ImageSourcePropType;
  nonImage: ImageSourcePropType;
  /** Something new waits behind the tab. */
  dot?: boolean;
  activeTintColor?: string;
  inactiveTintColor?: string;
  onPress: () => void;
}

export const HomeTabItem = ({
  title,
  focused,
  selImage,
  nonImage,
  dot,
  activeTintColor = themeVars.color_brand,
  inactiveTintColor = themeVars.color_text_dark_gray,
  onPress,
}: HomeTabItemProps) => (
  <Touch
    accessibilityRole="tab"
    accessibilityLabel={dot ? `${title}，有新内容` : title}
    aria-selected={focused}
    style={styles.button}
    onPress={onPress}
  >
    <View>
      <Image source={focused ? selImage : nonImage} style={styles.icon} />
      <Text style={[styles.title, { color: focused ? activeTintColor : inactiveTintColor }]}>{title}</Text>
      {dot && <View style={styles.dot} />}
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 26, height: 26, alignSelf: 'center' },
  title: { fontSize: 11, lineHeight: 16, textAlign: 'center' },
  dot: {
    position: 'absolute',
    top: 0,
    right: -4,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: themeVars.color_brand,
  },
});
