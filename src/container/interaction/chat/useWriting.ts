import { useCallback, useReducer, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { getBaseConfig } from '~/core/environment';
import { ImManager, type ImRecord } from '~/messaging/ImManager';
import { store, useStoreState } from '~/store/store';

interface Draft {
  text: string;
  /** Handed to the server and not yet known to have arrived; it would stand in the chat `after` this time. */
  sent?: { text: string; after: number };
}

/** What is typed in each chat outlives its room: whoever comes back finds it again. */
const drafts = new Map<string, Draft>();
const none: Draft = { text: '' };

/** The text that is being written in a chat. It goes only once the message is known to have arrived. */
export function useWriting(chatId: string) {
  const me = useStoreState(({ myMes }) => myMes.id);
  const key = `${getBaseConfig()} ${me} ${chatId}`; // ids are each server's own
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [waiting, setWaiting] = useState(false);

  const change = useCallback(
    (changed: Partial<Draft>) => {
      drafts.set(key, { ...(drafts.get(key) ?? none), ...changed });
      redraw();
    },
    [key],
  );

  /** Takes out what has arrived; what was typed since then stays. */
  const arrived = useCallback(() => {
    const { text, sent } = drafts.get(key) ?? none;
    if (sent) change({ text: text.startsWith(sent.text) ? text.slice(sent.text.length) : text, sent: undefined });
  }, [change, key]);

  const answer = useCallback(
    (accepted: boolean) => {
      setWaiting(false);
      if (accepted) arrived();
      else if (drafts.get(key)?.sent) Toast.fail('发送失败'); // else the chat shows it already
    },
    [arrived, key],
  );

  return {
    text: (drafts.get(key) ?? none).text,
    waiting,
    type: (text: string) => change({ text }),
    async send() {
      const { text, sent } = drafts.get(key) ?? none;
      if (waiting || !text.trim()) return;
      setWaiting(true);
      if (sent?.text === text) {
        // Only its answer may have been lost: the chat tells.
        const chat = ImManager.getChat();
        const isKnown = await ImManager.getImList(true);
        if (ImManager.getChat() !== chat || !drafts.get(key)?.sent) return setWaiting(false);
        if (!isKnown) return answer(false);
      }
      // Before the chat is loaded nobody knows which of its messages are older.
      change({ sent: { text, after: ImManager.isLoaded() ? ImManager.getLastImTime() : Infinity } });
      if (!ImManager.sendMessage(text)) change({ sent: undefined });
    },
    answer,
    /** For a room that lay under another one: what it sent before is answered to nobody. */
    resume: useCallback(() => setWaiting(false), []),
    /** A message whose answer was lost with the connection, or came after the room was left, may still stand in the chat. */
    look: useCallback(
      (records: ImRecord[]) => {
        const { sent } = drafts.get(key) ?? none;
        const isSent = ({ from, content, time }: ImRecord) =>
          from === store.getState().myMes.id && content === sent?.text && time > sent.after;
        if (sent && records.some(isSent)) arrived();
      },
      [arrived, key],
    ),
  };
}
