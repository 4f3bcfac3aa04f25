import { StyleSheet, Text } from 'react-native';
import { themeVars } from '~/theme/theme';
import { plainFooter } from './ListFooter';
import { RowList, type RowListProps } from './RowList';

export interface FooterFlatListProps<Row> extends RowListProps<Row> {
  /** The footer says that more rows are on their way. */
  loading?: boolean;
}

/** A list whose footer is always there, also below no rows. */
export const FooterFlatList = <Row,>({ loading, ...list }: FooterFlatListProps<Row>) => (
  <RowList
    ListFooterComponent={<Text style={styles.footer}>{loading ? plainFooter.loadingText : plainFooter.endText}</Text>}
    {...list}
  />
);

const styles = StyleSheet.create({
  footer: {
    margin: 32,
    textAlign: 'center',
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_light_grey,
  },
});
