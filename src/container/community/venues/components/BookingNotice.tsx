/*
 * Draws the strip at the top of a booking: an icon and one line from bookingLook, a cancel button
 * while cancelling is possible, and a popup with the full opinion. The popup's state lives here,
 * whereas the cancelling itself is left to the parent through onCancel.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '~/component/buttons/TextButton';
import { Touch } from '~/component/buttons/Touch';
import { SvgIcon } from '~/component/pictures/SvgIcon';
import { Popup } from '~/component/popups/Popup';
import { look } from '~/container/community/look';
import { themeText, themeVars } from '~/theme/theme';
import type { VenueBookingRecord } from '../api';
import { bookingLook } from '../states';

interface BookingNoticeProps {
  booking: Pick<VenueBookingRecord, 'advanceStatus' | 'opinion' | 'cancel' | 'status'>;
  /**
   * Called on the tap itself, without any question; BookingDetail asks the user before it sends
   * anything.
   */
  onCancel: () => void;
}

/** How far a booking is; a tap shows the whole opinion of whoever decided on it. */
export function BookingNotice({ booking, onCancel }: BookingNoticeProps) {
  const { advanceStatus, opinion, cancel, status } = booking;
  const [isOpen, setOpen] = useState(false);
  const { notice, noticeColor, icon, isDecided } = bookingLook(advanceStatus);
  const close = () => setOpen(false);
  // Without a status there is nothing to tell. This return has to stay below useState, since React
  // needs the same hooks in the same order on each render.
  if (!advanceStatus) return null;
  // A decided booking has the opinion appended to its notice, cut to one line; the tap that opens
  // the popup is disabled while there is no opinion. The button needs both conditions: cancel 1
  // with status "cancel" shows none. The double negation matters because cancel may be the number
  // 0, which React Native would otherwise try to draw as bare text inside a View.
  return (
    <View style={styles.bar}>
      <Touch quiet={!opinion} disabled={!opinion} style={styles.notice} onPress={() => setOpen(true)}>
        <SvgIcon name={icon} width={16} height={16} fill={noticeColor} />
        <Text style={[styles.text, { color: noticeColor }]} numberOfLines={1}>
          {isDecided ? `${notice} 审批意见：${opinion ?? ''}` : notice}
        </Text>
      </Touch>
      {!!cancel && status !== 'cancel' && (
        <TextButton title="取消预约" color={themeVars.color_text_base} onPress={onCancel} />
      )}
      <Popup visible={isOpen} kind="box" onClose={close}>
        <Touch quiet style={styles.opinion} onPress={close}>
          <Text style={styles.title}>审批意见</Text>
          <Text style={themeText.reading}>{opinion}</Text>
        </Touch>
      </Popup>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: look.strip,
  },
  notice: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_sm,
    paddingLeft: themeVars.space_xl,
  },
  text: { ...themeText.body, flex: 1 },
  opinion: { padding: themeVars.space_xl, gap: themeVars.space_lg },
  title: { ...themeText.title, fontWeight: 'bold', textAlign: 'center' },
});
