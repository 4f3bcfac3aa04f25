import { clearMenuBadge } from '~/service/menus/unread';
import { CountBadge } from './CountBadge';
import { drawPart } from './Part';
import { Row, type RowProps } from './Row';
import { SPLITER } from './SPLITER';

export interface ListCellProps extends RowProps {
  showSpliter?: boolean;
  /** How much is unread; shown after the title. */
  msg?: number;
  /** A tap marks what is unread under this menu key as read. */
  menuKey?: string;
}

const badge = { marginLeft: 10 };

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
            <CountBadge count={msg} style={badge} />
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
