import { useCallback, useEffect, useRef, useState } from 'react';
import { searchTopics, type Topic } from './api';

/** The topics that a text finds. A late reply never takes the place of the rows for a newer text. */
export function useTopics(text: string) {
  const [topics, setTopics] = useState<Topic[]>();
  const [failed, setFailed] = useState(false);
  const asked = useRef(0);
  const answered = useRef(0);
  const search = useCallback(async () => {
    const turn = ++asked.current;
    setFailed(false);
    try {
      const found = await searchTopics(text);
      if (turn < answered.current) return;
      answered.current = turn;
      setTopics(found);
    } catch {
      if (turn === asked.current) setFailed(true);
    }
  }, [text]);
  useEffect(() => void search(), [search]);
  return { topics, failed, search };
}
