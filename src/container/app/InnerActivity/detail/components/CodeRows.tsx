/*
 * Gives organisers the activity's code to show and the way to sign people in by face one after the
 * other. The two single rows and the combined V20ActivityQrSection share signInAll and CodeBox and
 * differ in their layout and in the check before the batch. signInAll sends the host a copy of the
 * record with signType added, and callOnceInInterval stands between the press and the host's
 * screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { Popup } from '~/component/popups/Popup';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { SelectCell } from '~/component/rows/SelectCell';
import type { ActivityRecord } from '~/container/app/InnerActivity/api';
import { look } from '~/container/app/InnerActivity/look';
import { refreshActivity, useActivity, useSignCounts } from '~/container/app/InnerActivity/useActivity';
import { callOnceInInterval } from '~/core/tapGuard';
import { host } from '~/platform/host';
import { themeText, themeVars } from '~/theme/theme';
import { ActivityQR } from './ActivityQR';

/** One face after the other, until the host's screen is left. The mark stays out of the record that the pages hold. */
const signInAll = (activity: Partial<ActivityRecord>) =>
  callOnceInInterval(() => host.RTModule.RNOpenFaceSignVC(JSON.stringify({ data: { ...activity, signType: 'all' } })));

/** The code that participants scan, in a box over the page. */
function CodeBox({ open, onClose, caption }: { open: boolean; onClose: () => void; caption?: string }) {
  // The empty defaults let the box be mounted before the record is there, as ActivityQR needs an
  // id of type string.
  const { id = '', subject = '' } = useActivity();
  // Used when the box itself is closed. The long press inside ActivityQR gets the bare onClose
  // instead, so that way out closes the box without a refresh and goes on to another page.
  const close = () => {
    onClose();
    // Not awaited: the box is already closed by then, and the new counts reach the rows when the
    // answer arrives.
    void refreshActivity(id, true); // others have signed in by it meanwhile
  };
  return (
    <Popup kind="box" visible={open} onClose={close}>
      <View style={styles.code}>
        <ActivityQR params={{ id, subject }} subClose={onClose} />
        {!!caption && <Text style={styles.caption}>{caption}</Text>}
      </View>
    </Popup>
  );
}

export function ActivityQrSection() {
  const [open, setOpen] = useState(false);
  // CodeBox stays mounted and open only switches its visibility, so its hooks run while the box is
  // hidden too.
  return (
    <>
      <SelectCell
        title="活动二维码"
        value=" "
        showRightArrow={false}
        rightComponent={<IconFont name="scan" color={look.category} />}
        onPress={() => setOpen(true)}
      />
      <CodeBox open={open} onClose={() => setOpen(false)} />
    </>
  );
}

export function BatchFaceSignInRow() {
  const activity = useActivity();
  // The counts come from a hook of their own and not from the record; until they are there the row
  // reads "0/0人".
  const { signIn = 0, sum = 0 } = useSignCounts();
  return <SelectCell title="批量人脸签到" value={`${signIn}/${sum}人`} onPress={() => signInAll(activity)} />;
}

/** Both beside each other. */
export function V20ActivityQrSection() {
  // The record is read here for its progress and for the host; CodeBox reads the activity again by
  // itself.
  const activity = useActivity();
  const [open, setOpen] = useState(false);
  // The half stays pressable after the end, and progressStatus 3 is answered with a message
  // instead of the host's screen.
  const batch = () => (activity.progressStatus === 3 ? Toast.info('活动已结束') : signInAll(activity));
  return (
    <>
      <View style={styles.row}>
        <Touch style={styles.half} onPress={() => setOpen(true)}>
          <IconFont name="scan" color={look.category} />
          <Text style={styles.text}>活动二维码</Text>
        </Touch>
        <View style={styles.line} />
        <Touch style={styles.half} onPress={batch}>
          <IconFont name="face" color={look.category} />
          <Text style={styles.text}>批量签到</Text>
        </Touch>
      </View>
      {DrawSepLine(1)}
      <CodeBox open={open} onClose={() => setOpen(false)} caption="长按可识别二维码进行签到" />
    </>
  );
}

/**
 * Both halves share the row's height of 60 and flex equally, which keeps the thin line between
 * them in the middle.
 */
const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill },
  half: {
    flex: 1,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_md,
  },
  line: { width: 1, height: 28, backgroundColor: themeVars.color_bar_line },
  text: { ...themeText.title },
  code: { minHeight: 300, alignItems: 'center', justifyContent: 'center', gap: themeVars.space_lg },
  caption: { ...themeText.secondary },
});
