import { useEffect, useRef } from 'react';
import { Text } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { themeText } from '~/theme/theme';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;
const short = 5 * minute;

/** Exams take minutes; one without a time of its own may be open for weeks. */
const textOf = (left: number): string =>
  left < day
    ? `${Math.floor(left / minute)}分${Math.floor((left % minute) / 1000)}秒`
    : `${Math.floor(left / day)}天${Math.floor((left % day) / hour)}小时`;

/** The clock of an exam. It warns once, when little is left. */
export function RemainingTime({ left }: { left: number }) {
  const hasWarned = useRef(false);
  const isShort = left > 0 && left < short;
  useEffect(() => {
    if (!isShort || hasWarned.current || Toast.isWaiting()) return;
    hasWarned.current = true;
    Toast.info('考试时间不足5分钟，请注意答题时间！');
  });
  return (
    <Text style={themeText.secondary} accessibilityRole="timer">
      剩余时间：{textOf(Math.max(left, 0))}
    </Text>
  );
}
