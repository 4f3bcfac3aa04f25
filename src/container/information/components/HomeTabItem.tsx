/*
 * Draws one tab of a tab bar: a pressable icon above its title, with a small dot in the corner
 * when there is something new. It keeps no state of its own; the parent says which tab is focused
 * and gets the press.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { themeVars } from '~/theme/theme';

interface HomeTabItemProps {
  title: string;
  focused: boolean;
  /** Signs of the icon font. */
  selImage: string;
  /**
   * Drawn while the tab isn't focused; both names are needed, since focus swaps the sign as well
   * as the colour.
   */
  nonImage: string;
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
}: HomeTabItemProps) => {
  // Icon and title share this colour and so change together, while the dot keeps the brand colour
  // on every tab.
  const color = focused ? activeTintColor : inactiveTintColor;
  return (
    <Touch
      accessibilityRole="tab"
      accessibilityLabel={dot ? `${title}，有新内容` : title}
      aria-selected={focused}
      style={styles.button}
      onPress={onPress}
    >
      <View>
        <IconFont name={focused ? selImage : nonImage} size={26} color={color} style={styles.icon} />
        <Text style={[styles.title, { color }]}>{title}</Text>
        {dot && <View style={styles.dot} />}
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { alignSelf: 'center' },
  title: { fontSize: themeVars.font_size_badge, lineHeight: 16, textAlign: 'center' },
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
