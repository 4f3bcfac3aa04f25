import { useEffect, useState } from 'react';
import { Toast } from '../../../component/LGWidget/Toast';
import { failureText } from '../../../core/request/failure';

/** One part of a page that loads by itself: undefined until it has come, and after a failure, which is told. */
export function usePart<T>(read: () => Promise<T>): T | undefined {
  const [part, setPart] = useState<T>();
  const [first] = useState(() => read);
  useEffect(() => {
    let isCurrent = true;
    first().then(
      (found) => isCurrent && setPart(() => found),
      (error) => isCurrent && Toast.fail(failureText(error)),
    );
    return () => {
      isCurrent = false;
    };
  }, [first]);
  return part;
}
