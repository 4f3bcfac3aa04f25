import { Keyboard, StyleSheet } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { callOnceInInterval } from '~/core/tapGuard';
import { themeText, themeVars } from '~/theme/theme';

interface ChoiceRowProps {
  icon: string;
  title: string;
  value?: string;
  /** Opens the page that chooses; the keyboard goes first. */
  onOpen: () => void;
}

const keyboardTime = 500;

/** Something about a post that is chosen on a page of its own. */
export const ChoiceRow = ({ icon, title, value, onOpen }: ChoiceRowProps) => (
  <ListItem
    title={title}
    rightTitle={value}
    rightTitleStyle={themeText.secondary}
    showRightArrow
    leftComponent={<IconFont name={icon} size={20} color={themeVars.color_text_dark_gray} style={styles.icon} />}
    style={styles.row}
    onPress={() =>
      callOnceInInterval(() => {
        Keyboard.dismiss();
        setTimeout(onOpen, keyboardTime);
      })
    }
  />
);

const styles = StyleSheet.create({
  row: { minHeight: 52 },
  icon: { marginRight: themeVars.space_md },
});
