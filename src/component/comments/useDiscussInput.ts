import { useCallback, useRef } from 'react';
import { DiscussInput, type DiscussInputOptions } from './DiscussInput';
import { Toast } from '../LGWidget/Toast';

export interface Writing extends Pick<DiscussInputOptions, 'value' | 'placeholder' | 'sendTitle'> {
  /** Sends the text; whatever it fails with is told to the user. */
  send: (text: string) => Promise<unknown>;
}

/**
 * Writing and sending a comment: the function that comes back opens the popup with what was typed and not sent the
 * last time. When sending fails, the popup shows the text again.
 */
export function useDiscussInput(): (writing: Writing) => void {
  const draft = useRef('');
  return useCallback(({ send, ...options }: Writing) => {
    const open = (value: string) =>
      DiscussInput.show({
        ...options,
        value,
        onChangeText: (text) => {
          draft.current = text;
        },
        onSend: async (text) => {
          draft.current = '';
          Toast.loading('发布中...');
          try {
            await send(text);
          } catch (error) {
            draft.current ||= text; // or what was typed meanwhile
            open(draft.current);
            Toast.fail((error as Error).message);
            return;
          }
          draft.current = '';
          DiscussInput.hidden();
        },
      });
    open(options.value ?? draft.current);
  }, []);
}
