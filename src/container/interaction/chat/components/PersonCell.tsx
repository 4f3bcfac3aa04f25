/*
 * Lays out a picture, a name and an optional line of text as one row, with the unread dot on the
 * picture's corner. The address book and the chat list share it, and each passes only the parts it
 * has.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ListCell } from '~/component/rows/ListCell';
import { UnreadDot } from '~/component/rows/UnreadDot';
import { themeText, themeVars } from '~/theme/theme';
import { HeadPicture } from './HeadPicture';

interface PersonCellProps {
  name: string;
  avatar?: string;
  /** A line below the name. */
  text?: string;
  /** Something is unread. */
  dot?: boolean;
  onPress?: () => void;
  /**
   * Applied after the row's own style, so it wins; the address book sets its background this way.
   */
  style?: StyleProp<ViewStyle>;
}

/** The row of a person, or of a chat. */
export const PersonCell = ({ name, avatar, text, dot, onPress, style }: PersonCellProps) => (
  <ListCell
    title={name}
    titleNumberOfLines={1}
    titleStyle={styles.name}
    subTitle={text}
    subTitleStyle={themeText.fact}
    onPress={onPress}
    style={[styles.row, style]}
    leftComponent={
      <View style={styles.picture}>
        <HeadPicture avatar={avatar} />
        {dot && <UnreadDot style={styles.dot} />}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 64, paddingVertical: themeVars.space_sm },
  name: { fontWeight: 'normal' },
  picture: { marginRight: themeVars.space_lg },
  dot: { position: 'absolute', top: 0, right: 0 },
});
