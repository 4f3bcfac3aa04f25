import { useRef } from 'react';

/** Hands on what is typed into a search, without the blanks around it: one more of them searches for nothing new. */
export function useSearchedText(onChangeText?: (text: string) => void) {
  const last = useRef('');
  return (typed: string) => {
    const text = typed.trim();
    if (text === last.current) return;
    last.current = text;
    onChangeText?.(text);
  };
}
