import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '../theme/theme';

interface ExampleProps {
  /** The state that is shown. */
  title: string;
  /** Of the frame around it; components that fill their page need a height here. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One state of a component, under its name. */
export const Example = ({ title, style, children }: ExampleProps) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    <View style={style}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: themeVars.space_xl,
    paddingTop: themeVars.space_xl,
    paddingBottom: themeVars.space_sm,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_text_dark_gray,
  },
});
