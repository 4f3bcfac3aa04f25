/*
 * Shows how long a wish can still be confirmed and reports when the time is up. Each tick reckons
 * anew from the clock instead of subtracting one, so late or skipped ticks don't add up to an
 * error. `countDownText` makes the words from the seconds alone and needs no timer.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { look } from '~/container/community/look';
import { themeText, themeVars } from '~/theme/theme';

interface SimpleCountDownProps {
  /** When the time runs out, in epoch ms. */
  countDownTime: number;
  /**
   * Called at once on mount when the time has already passed.
   */
  onEnd?: () => void;
}

const secondsTo = (time: number) => Math.round((time - Date.now()) / 1000);
const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * For example, 93784 seconds are one day, two hours, three minutes and four seconds, shown as
 * "01天02:03:04"; below one day the part with the days is left out.
 */
export function countDownText(seconds: number): string {
  if (seconds <= 0) return '等待确认,已超时';
  const days = Math.floor(seconds / 86400);
  const clock = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
  return `等待确认,剩余时间 ${days ? `${twoDigits(days)}天` : ''}${clock.map(twoDigits).join(':')}`;
}

/** How long whoever published a wish may still confirm it. */
export function SimpleCountDown({ countDownTime, onEnd }: SimpleCountDownProps) {
  const [seconds, setSeconds] = useState(() => secondsTo(countDownTime));
  // Holds the newest callback, so that a parent passing a new function at each render doesn't
  // restart the timer.
  const latest = useRef(onEnd);
  useEffect(() => {
    latest.current = onEnd;
  });
  useEffect(() => {
    const tick = () => {
      const left = Math.max(0, secondsTo(countDownTime));
      setSeconds(left);
      if (left) return;
      clearInterval(timer);
      latest.current?.();
    };
    // The timer has to exist before the first `tick()`, which may clear it straight away; reading
    // the constant any earlier would throw.
    const timer = setInterval(tick, 1000);
    tick();
    return () => clearInterval(timer);
  }, [countDownTime]);
  return <Text style={styles.strip}>{countDownText(seconds)}</Text>;
}

const styles = StyleSheet.create({
  strip: {
    ...themeText.body,
    padding: themeVars.space_md,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    backgroundColor: look.recruit[0],
  },
});
