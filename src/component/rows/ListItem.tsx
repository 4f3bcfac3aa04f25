import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { drawPart, type Part } from './Part';
import { Row, type RowProps } from './Row';

interface ListItemProps extends Omit<RowProps, 'subTitleLeftComponent'> {
  /** Before the title. */
  topLeftComponent?: Part;
  /** At the end of the title's line. */
  topRightComponent?: Part;
  /** Between the title and the second line. */
  centerComponent?: Part;
  /** Under the other lines. */
  bottomComponent?: Part;
  showSpliter?: boolean;
}

/** The general row of lists. Redrawn only when what it is given changes. */
export const ListItem = memo(function ListItem({
  topLeftComponent,
  topRightComponent,
  centerComponent,
  bottomComponent,
  showSpliter = true,
  titleStyle,
  rightTitleStyle,
  style,
  ...row
}: ListItemProps) {
  return (
    <Row
      {...row}
      titleStyle={[styles.title, titleStyle]}
      rightTitleStyle={[styles.rightTitle, rightTitleStyle]}
      topLeft={!!topLeftComponent && <View style={styles.topLeft}>{drawPart(topLeftComponent)}</View>}
      topRight={!!topRightComponent && <View style={styles.topRight}>{drawPart(topRightComponent)}</View>}
      center={drawPart(centerComponent)}
      bottom={drawPart(bottomComponent)}
      style={[styles.row, showSpliter && styles.split, style]}
    />
  );
});

const styles = StyleSheet.create({
  row: { minHeight: 44 },
  split: { borderBottomWidth: 1, borderBottomColor: themeVars.color_border },
  title: { fontWeight: 'normal' },
  topLeft: { marginRight: themeVars.space_sm },
  topRight: { marginLeft: 'auto' },
  rightTitle: {
    fontSize: themeVars.font_size_base,
    fontWeight: 'normal',
    color: themeVars.color_text_light_grey,
  },
});
