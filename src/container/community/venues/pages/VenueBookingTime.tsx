/*
 * Lets the user choose a day in the calendar and one or more of its free slots, then passes both
 * to VenueBookingReason. The state holds only what was tapped; the day's entry, its free slots and
 * the valid choice are worked out anew on each render from the loaded days. A reload can therefore
 * take slots out of the choice without any code that keeps the two in step.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Toast } from '~/component/LGWidget/Toast';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { formatTime } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { dayGroups, type VenueDayEntry, type VenueTimeSlot } from '../api';
import { Slots } from '../components/Slots';
import { VenueBookingCalendar } from '../components/VenueBookingCalendar';
import { cancelUntil, dateOf } from '../times';

/**
 * One constant array, since a literal default would be a new one on each render and defeat the
 * useMemo in VenueBookingCalendar.
 */
const none: VenueDayEntry[] = [];
/**
 * Compares by content, because a reload brings new objects for the same slots.
 */
const isSame = (one: VenueTimeSlot) => (other: VenueTimeSlot) =>
  one.groupStartTime === other.groupStartTime && one.groupEndTime === other.groupEndTime && one.group === other.group;

/** The first step of a booking: a day, and some of its slots. */
export default function VenueBookingTime({ navigation, params: { id = '' } }: PageProps<'VenueBookingTime'>) {
  const { record: days = none, view } = useRecord(() => dayGroups(id), { onFailure() {}, shows: 'booking' });
  // Passed as a function, so the page starts on today and the clock is read only once.
  const [time, setTime] = useState(Date.now);
  const [picked, setPicked] = useState<VenueTimeSlot[]>([]);
  /** Tapped last, even if that took it back. */
  const [last, setLast] = useState<VenueTimeSlot>();
  const entry = days.find(({ day }) => dateOf(day) === dateOf(time));
  // If 09:00~10:00 and 10:00~11:00 are picked and a reload sets groupFlag 2 on the first, chosen
  // keeps only the second. It also takes the object from the fresh list and not the one tapped,
  // which Slots relies on when it compares by identity.
  const free = entry?.timeGroups?.filter(({ groupFlag }) => !groupFlag) ?? [];
  /** Without those that somebody else has booked meanwhile. */
  const chosen = picked.flatMap((slot) => free.find(isSame(slot)) ?? []);

  // Slots belong to their day, and equal times on another day would otherwise count as chosen
  // there.
  const chooseDay = (day: number) => {
    setTime(day);
    setPicked([]);
  };
  // A second tap takes a slot back: tapping A, B and A again leaves B picked, with A as the last.
  const chooseSlot = (slot: VenueTimeSlot) => {
    setLast(slot);
    const isSlot = isSame(slot);
    setPicked((before) => (before.some(isSlot) ? before.filter((other) => !isSlot(other)) : [...before, slot]));
  };
  const goOn = () => {
    // Tests chosen and not picked, so slots that were lost meanwhile don't let the user go on. Any
    // slot in chosen was tapped after the day was set, hence last is of that day too.
    if (!entry || !last || !chosen.length) return Toast.fail('请先选择预约时间');
    return navigation.navigate('VenueBookingReason', {
      id,
      selectedItem: { ...last, day: entry.day },
      selectedItemArr: chosen,
      // Runs once the booking has succeeded and the next page has closed itself, and closes this
      // one.
      onSuccess: () => navigation.goBack(),
    });
  };
  // With nothing chosen, cancelUntil gets all slots of the day, so the hidden line still has a
  // text that takes up its room.
  return (
    <View style={styles.page}>
      <NavBar title="选择预约时间" leftTitle="取消" />
      <ScrollView>
        <VenueBookingCalendar days={days} onPress={chooseDay} />
        <View style={styles.day}>
          <Text style={styles.date}>{formatTime(time)('YYYY年MM月DD日')}</Text>
          {!!entry?.timeGroups?.length && (
            <Text style={[themeText.secondary, !chosen.length && styles.unseen]} aria-hidden={!chosen.length}>
              {cancelUntil(entry.day, chosen.length ? chosen : entry.timeGroups)}
            </Text>
          )}
          <RequestStatusView {...view} style={styles.waiting}>
            {entry?.timeGroups?.length ? (
              <Slots slots={entry.timeGroups} chosen={chosen} onPress={chooseSlot} />
            ) : (
              <NoDataView message="当天没有可预约时间段" />
            )}
          </RequestStatusView>
        </View>
      </ScrollView>
      <ActionBar actions={[{ title: '下一步：填写预约信息', onPress: goOn }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  day: {
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    gap: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  date: { ...themeText.title, fontWeight: 'bold' },
  // has its room before anything is chosen, so that the slots stay under the finger
  unseen: { opacity: 0 },
  waiting: { minHeight: 100 },
});
