import { View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Row, type RowProps } from './Row';

export interface ListItemRowProps extends RowProps {
  /** Height of the line under the row. */
  splitHeight?: number;
}

/** The row of forms. */
export const ListItemRow = ({ splitHeight = 0, ...row }: ListItemRowProps) => (
  <>
    <Row {...row} />
    {splitHeight > 0 && <View style={{ height: splitHeight, backgroundColor: themeVars.color_border }} />}
  </>
);
