/*
 * Draws the switch for paying on behalf of another member and, while that holds, the row that
 * leads to choosing the member. The payer's rights and the switch together decide what is shown;
 * both the switch state and the chosen person belong to the caller.
 */
import { StyleSheet } from 'react-native';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { PAYTYPE, type PayType, type SubstitutePerson } from '../api';

interface PayerRowsProps {
  payType?: PayType;
  isReplace: boolean;
  onTurn: (on: boolean) => void;
  /** Who was chosen, by name. */
  name?: string;
  /**
   * Travels to the selection page as a navigation parameter and is called from there, while this
   * page waits beneath.
   */
  onSelected: (person: SubstitutePerson) => void;
}

/** For whom is paid: oneself or another member, as far as one may. */
export function PayerRows({ payType, isReplace, onTurn, name, onSelected }: PayerRowsProps) {
  const navigation = usePageNavigation();
  const mayChoose = payType === PAYTYPE.all;
  // The switch state counts only for who may do both. With PAYTYPE.agency it is on even if
  // isReplace is false; with another or no type yet it is off even if isReplace is true.
  const replaces = payType === PAYTYPE.agency || (mayChoose && isReplace);
  return (
    <>
      <SwitchListItem
        title="代交党费"
        value={replaces}
        onChange={onTurn}
        switchDisabled={!mayChoose}
        style={styles.row}
      />
      {replaces && (
        <ListItemRow
          title="选择代交人"
          titleStyle={styles.title}
          rightTitle={name || '请选择'}
          rightTitleStyle={name ? styles.value : styles.hint}
          rightTitleNumberOfLines={2}
          showRightArrow
          splitHeight={1}
          style={styles.row}
          onPress={() => navigation.navigate('SelectSubstitutePerson', { onSelected })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64 },
  title: { fontWeight: 'normal' },
  value: { fontSize: themeVars.font_size_reading, fontWeight: 'normal' },
  hint: {
    fontSize: themeVars.font_size_reading,
    fontWeight: 'normal',
    color: themeVars.color_text_light_grey,
  },
});
