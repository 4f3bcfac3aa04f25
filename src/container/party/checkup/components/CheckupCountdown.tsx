/*
 * Shows a banner that fits the status: a running countdown before the check-up, a reminder of the
 * two tasks during it, nothing otherwise. The ticking lives in a component of its own, so that
 * each second redraws the remaining time and not the whole banner.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { countdown } from '../countdown';

/**
 * timeSpace corrects the clock of the device. With timeSpace 0 and a beginning 90 000 ms ahead,
 * countdown gives "1分30秒"; without a beginning the text is empty.
 */
const textAt = (beginAt?: number) => (beginAt ? countdown(beginAt - Date.now() - store.getState().timeSpace) : '');

function TimeLeft({ beginAt }: { beginAt?: number }) {
  // Computed at once, so the first frame need not wait a second for its text.
  const [text, setText] = useState(() => textAt(beginAt));
  // A new beginAt replaces the timer, since the old one would go on counting to the former time.
  useEffect(() => {
    const timer = setInterval(() => setText(textAt(beginAt)), 1000);
    return () => clearInterval(timer);
  }, [beginAt]);
  return <Text style={styles.red}>{text}</Text>;
}

/** How long until the check-up begins, then what is to be done in it. */
export function CheckupCountdown({ beginAt, status }: { beginAt?: number; status?: string }) {
  if (status === 'SUCCESS_APPOINTMENT') {
    return (
      <Text style={styles.banner}>
        距离体检开始还有
        <TimeLeft beginAt={beginAt} />
      </Text>
    );
  }
  if (status !== 'INSPECTING') return null;
  return (
    <Text style={styles.banner}>
      请在结束时间前完成<Text style={styles.red}>自己查</Text>和<Text style={styles.red}>互相查</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  banner: { ...themeText.body, padding: themeVars.space_lg, textAlign: 'center' },
  red: { color: themeVars.color_brand },
});
