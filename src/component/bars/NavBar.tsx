import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { isUnread } from '~/core/tapGuard';
import type { PageNavigation } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { TextButton } from '../buttons/TextButton';
import { drawPart, type Part } from '../rows/Part';
import { BackButton } from './BackButton';

interface NavBarProps {
  title?: string;
  titleColor?: string;
  showBackButton?: boolean;
  backTitle?: string;
  backButtonTintColor?: string;
  /** A text in place of the back arrow. */
  leftTitle?: string;
  leftComponent?: Part;
  rightTitle?: string;
  rightTitleColor?: string;
  rightOnPress?: () => unknown;
  /** Drawn when there is no right text. */
  rightComponent?: Part;
  /** Asked before the page is left, which happens only when it answers true. */
  shouldBack?: (navigation?: PageNavigation) => boolean;
  style?: StyleProp<ViewStyle>;
}

/** Not in the name of the page: it is the user who leaves. */
export const leaving = { type: 'GO_BACK', source: undefined };

/** The bar at the top of every page: its stack draws it, or the page itself where it hides that one. */
export function NavBar({
  title,
  titleColor = themeVars.color_fill,
  showBackButton = true,
  backTitle,
  backButtonTintColor = themeVars.color_fill,
  leftTitle,
  leftComponent,
  rightTitle,
  rightTitleColor = themeVars.color_fill,
  rightOnPress,
  rightComponent,
  shouldBack = () => true,
  style,
}: NavBarProps) {
  const navigation = usePageNavigation();
  const leave = (allowed: boolean) => {
    if (!allowed) return;
    // It may have been meant for a page that has just closed: what is written on this one isn't given up without a question.
    if (isUnread()) navigation.dispatch(leaving);
    else navigation.pop();
  };
  return (
    <View style={[styles.bar, style]}>
      <View style={styles.content}>
        <View style={styles.side}>
          {leftTitle ? (
            <TextButton title={leftTitle} style={styles.leftText} onPress={() => leave(shouldBack(navigation))} />
          ) : (
            showBackButton && (
              <BackButton title={backTitle} tintColor={backButtonTintColor} onPress={() => leave(shouldBack())} />
            )
          )}
          {drawPart(leftComponent)}
        </View>
        <View style={styles.band}>
          {!!title && (
            <Text style={[styles.title, { color: titleColor }]} numberOfLines={1} accessibilityRole="header">
              {title}
            </Text>
          )}
        </View>
        <View style={[styles.side, styles.right]}>
          {rightTitle ? (
            <TextButton title={rightTitle} color={rightTitleColor} onPress={rightOnPress} />
          ) : (
            drawPart(rightComponent)
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: 44,
    justifyContent: 'flex-end',
    backgroundColor: themeVars.color_brand,
  },
  content: { height: 44, flexDirection: 'row' },
  side: { minWidth: 56, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  band: { flex: 1, justifyContent: 'center' },
  title: { fontSize: themeVars.font_size_nav_heading, fontWeight: '500' },
  leftText: { paddingRight: themeVars.space_lg },
});
