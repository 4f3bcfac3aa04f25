/*
 * Stacks a picture, a title and, where their texts are given, a subtitle and a button, for a place
 * whose content is empty. It holds no state: the caller's props decide what is drawn, and a tap on
 * the button goes to `onPress`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ImageSourcePropType, LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { noData } from '~/component/status/noData';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';

export interface NoContentViewProps {
  /**
   * An empty text falls back to 暂无内容 just as a missing one does.
   */
  title?: string;
  /**
   * An empty text draws nothing: it is turned into false first, since a bare string can't stand in
   * a `View`.
   */
  subTitle?: string;
  /** A button with this text; none without it. */
  clickTitle?: string;
  /** One of src/images/NoDataIcon. */
  imageSource?: ImageSourcePropType;
  /**
   * Runs from the button alone, so without `clickTitle` it is never called.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** In place of content that doesn't exist. */
export const NoContentView = ({
  title,
  subTitle,
  clickTitle,
  imageSource = noData.list,
  onPress,
  style,
  onLayout,
}: NoContentViewProps) => (
  <View style={[styles.frame, style]} onLayout={onLayout}>
    <Image source={imageSource} style={styles.picture} />
    <Text style={styles.title}>{title || '暂无内容'}</Text>
    {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
    {!!clickTitle && (
      <Touch style={styles.button} onPress={() => onPress?.()}>
        <Text style={styles.clickTitle}>{clickTitle}</Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1, minHeight: 400, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30 },
  picture: { marginTop: 50, maxWidth: '100%' },
  title: { marginTop: 20, fontSize: 18, color: themeVars.color_text_base, textAlign: 'center' },
  subTitle: { marginTop: 10, fontSize: themeVars.font_size_base, color: '#999999', textAlign: 'center' },
  button: {
    minHeight: 38,
    marginTop: 25,
    paddingHorizontal: 30,
    justifyContent: 'center',
    borderRadius: themeVars.radius_sm,
    backgroundColor: '#D81E1F',
  },
  clickTitle: { color: themeVars.color_fill, fontSize: 16 },
});
