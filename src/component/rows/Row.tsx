import type { ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { lines } from '~/theme/lines';
import { themeVars } from '~/theme/theme';
import { ArrowIcon } from './ArrowIcon';
import { drawPart, type Part } from './Part';
import { TouchRow } from './TouchRow';

/** What an owner can put into any of the list rows. */
export interface RowProps {
  /** Without it the row doesn't answer to taps. */
  onPress?: () => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleNumberOfLines?: number;
  /** Right after the title. */
  titleComponent?: Part;
  /** A second line; none when empty. */
  subTitle?: string;
  /** The second line is pale; dates and numbers take `themeText.fact`. */
  subTitleStyle?: StyleProp<TextStyle>;
  subTitleNumberOfLines?: number;
  subTitleLeftComponent?: Part;
  leftComponent?: Part;
  rightTitle?: string;
  rightTitleStyle?: StyleProp<TextStyle>;
  rightTitleNumberOfLines?: number;
  rightComponent?: Part;
  showRightArrow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What the kinds of rows add of their own. */
interface RowFrameProps extends RowProps {
  /** Before the title. */
  topLeft?: ReactNode;
  /** At the end of the title's line. */
  topRight?: ReactNode;
  /** Between the title and the second line. */
  center?: ReactNode;
  /** Under the other lines. */
  bottom?: ReactNode;
  /** Lies in the row beside its parts, such as a line along its edge. */
  children?: ReactNode;
}

type RightTitleProps = Pick<RowProps, 'rightTitle' | 'rightTitleStyle' | 'rightTitleNumberOfLines'>;

/** Apart from the row, which then need not know how wide the window is. */
function RightTitle({ rightTitle, rightTitleStyle, rightTitleNumberOfLines }: RightTitleProps) {
  const { width } = useWindowDimensions();
  return (
    <Text
      style={[styles.rightTitle, { maxWidth: width / 2 - 32 }, rightTitleStyle]}
      numberOfLines={lines(rightTitleNumberOfLines ?? 1)}
    >
      {rightTitle}
    </Text>
  );
}

/** The row behind `ListCell`, `ListItem` and `ListItemRow`. Pages take one of those. */
export function Row({
  onPress,
  title,
  titleStyle,
  titleNumberOfLines = 2,
  titleComponent,
  topLeft,
  topRight,
  center,
  bottom,
  subTitle,
  subTitleStyle,
  subTitleNumberOfLines = 1,
  subTitleLeftComponent,
  leftComponent,
  rightTitle,
  rightTitleStyle,
  rightTitleNumberOfLines = 1,
  rightComponent,
  showRightArrow = false,
  style,
  children,
}: RowFrameProps) {
  return (
    <TouchRow onPress={onPress} style={[styles.row, style]}>
      {drawPart(leftComponent)}
      <View style={styles.texts}>
        <View style={styles.line}>
          {topLeft}
          {!!title && (
            <Text style={[styles.title, titleStyle]} numberOfLines={lines(titleNumberOfLines)}>
              {title}
            </Text>
          )}
          {drawPart(titleComponent)}
          {topRight}
        </View>
        {center}
        {!!subTitle && (
          <View style={[styles.line, styles.second]}>
            {drawPart(subTitleLeftComponent)}
            <Text style={[styles.subTitle, subTitleStyle]} numberOfLines={lines(subTitleNumberOfLines)}>
              {subTitle}
            </Text>
          </View>
        )}
        {bottom}
      </View>
      {(!!rightTitle || !!rightComponent || showRightArrow) && (
        <View style={styles.right}>
          {!!rightTitle && (
            <RightTitle
              rightTitle={rightTitle}
              rightTitleStyle={rightTitleStyle}
              rightTitleNumberOfLines={rightTitleNumberOfLines}
            />
          )}
          {drawPart(rightComponent)}
          {showRightArrow && <ArrowIcon />}
        </View>
      )}
      {children}
    </TouchRow>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: themeVars.space_lg },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    fontSize: themeVars.font_size_heading,
    fontWeight: 'bold',
    color: themeVars.color_text_base,
  },
  second: { marginTop: themeVars.space_md },
  subTitle: { flexShrink: 1, fontSize: themeVars.font_size_subhead, color: themeVars.color_text_light_grey },
  right: { flexDirection: 'row', alignItems: 'center', marginLeft: themeVars.space_md },
  rightTitle: {
    textAlign: 'right',
    fontSize: themeVars.font_size_heading + 1,
    fontWeight: 'bold',
    color: themeVars.color_text_base,
  },
});
