/*
 * Draws the slots of one day as checkboxes, three to a row, and hands a tapped slot back to the
 * parent. It keeps no state: what is chosen comes in as a property, and a taken slot is struck
 * through and can't be pressed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { look } from '~/container/community/look';
import { themeText, themeVars } from '~/theme/theme';
import type { VenueTimeSlot } from '../api';

interface SlotsProps {
  slots: VenueTimeSlot[];
  /**
   * Has to hold the very objects that are in slots, because they are compared by identity; an
   * equal copy would look unchosen.
   */
  chosen: VenueTimeSlot[];
  onPress: (slot: VenueTimeSlot) => void;
}

/** When a venue can be had on one day. Large letters break behind the tilde. */
export const Slots = ({ slots, chosen, onPress }: SlotsProps) => (
  <View style={styles.slots}>
    {slots.map((slot, place) => {
      const isChosen = chosen.includes(slot);
      // 0 or a missing flag leaves the slot free, while 1 closes it just as 2 does.
      const isTaken = !!slot.groupFlag;
      return (
        <View key={place} style={styles.place}>
          <Touch
            accessibilityRole="checkbox"
            aria-checked={isChosen}
            disabled={isTaken}
            style={[styles.slot, isChosen && styles.chosen]}
            onPress={() => onPress(slot)}
          >
            <Text style={[styles.text, isTaken && styles.taken, isChosen && styles.chosenText]}>
              {`${slot.groupStartTime}~\u200b${slot.groupEndTime}`}
            </Text>
          </Touch>
        </View>
      );
    })}
  </View>
);

/**
 * The negative margin takes back the padding of the outer places, so the slots line up with what
 * is above them. Three places make 99.99% and therefore fit in one row.
 */
const styles = StyleSheet.create({
  slots: { flexDirection: 'row', flexWrap: 'wrap', margin: -themeVars.space_xs },
  place: { width: '33.33%', padding: themeVars.space_xs },
  slot: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: themeVars.color_off,
    borderRadius: themeVars.radius_sm,
  },
  chosen: { borderColor: look.chosenSlot },
  text: { ...themeText.body, textAlign: 'center', color: themeVars.color_text_black },
  taken: { color: themeVars.color_text_light_grey, textDecorationLine: 'line-through' },
  chosenText: { color: look.chosenSlot },
});
