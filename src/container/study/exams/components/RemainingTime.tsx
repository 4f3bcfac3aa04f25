import { useEffect, useRef } from 'react';
import { Text } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { themeText } from '~/theme/theme';

const minute = 60_000;
const short = 5 * minute;

/** The clock of an exam. It warns once, when little is left. */
export function RemainingTime({ left }: { left: number }) {
  const hasWarned = useRef(false);
  const isShort = left > 0 && left < short;
  useEffect(() => {
    if (!isShort || hasWarned.current || Toast.isWaiting()) return;
    hasWarned.current = true;
    Toast.info('考试时间不足5分钟，请注意答题时间！');
  });
  const shown = Math.max(left, 0);
  return (
    <Text style={themeText.secondary} accessibilityRole="timer">
      {`剩余时间：${Math.floor(shown / minute)}分${Math.floor((shown % minute) / 1000)}秒`}
    </Text>
  );
}
