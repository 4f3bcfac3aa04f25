import { StyleSheet, View } from 'react-native';
import { clearMenuBadge } from '../../service/menus/unread';
import { AppText } from '../text/AppText';
import { drawPart } from './Part';
import { Row, type RowProps } from './Row';
import { shortCount } from './shortCount';
import { SPLITER } from './SPLITER';
import { themeVars } from '../../theme/theme';

export interface ListCellProps extends RowProps {
  showSpliter?: boolean;
  /** How much is unread; shown after the title. */
  msg?: number;
  /** A tap marks what is unread under this menu key as read. */
  menuKey?: string;
}

/** The row of menus and pickers, with a bold title. */
export function ListCell({ onPress, titleComponent, msg = 0, menuKey, showSpliter = true, ...row }: ListCellProps) {
  const press = () => {
    if (msg > 0 && menuKey) clearMenuBadge(menuKey);
    return onPress?.();
  };
  return (
    <Row
      {...row}
      onPress={onPress && press}
      titleComponent={
        msg > 0 ? (
          <>
            {drawPart(titleComponent)}
            <View style={styles.badge}>
              <AppText style={styles.count}>{shortCount(msg)}</AppText>
            </View>
          </>
        ) : (
          titleComponent
        )
      }
    >
      {showSpliter && SPLITER()}
    </Row>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 14,
    height: 14,
    marginLeft: 10,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: themeVars.color_brand,
  },
  count: { fontSize: 9, lineHeight: 14, color: themeVars.color_fill },
});
