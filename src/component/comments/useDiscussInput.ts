import { useCallback, useRef } from 'react';
import { changedElsewhere } from '~/core/changes';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { store } from '~/store/store';
import { sent } from '../sent';
import { DiscussInput, type DiscussInputOptions } from './DiscussInput';

export interface Writing extends Pick<DiscussInputOptions, 'value' | 'placeholder' | 'sendTitle'> {
  /** What this text is about, where it is not what the page is about. */
  about?: string;
  /** Sends the text; whatever it fails with is told to the user. */
  send: (text: string) => Promise<unknown>;
}

/** What a comment is about: the content item, a floor of its comments, or one of the replies there. */
export const answerTo = (contentId: string, floorId?: string, parentId?: string | null): string =>
  [contentId, floorId, parentId].filter(Boolean).join(' ');

/** What was written about something and not sent, as long as the app runs; one user's texts are nothing to the next. */
const drafts = new Map<string, string>();
/** Under which login a text about something is on its way. */
const underWay = new Map<string, string | null>();

/**
 * Writing and sending a comment: the function that comes back opens the popup with what was typed and not sent the
 * last time. When sending fails, the popup shows the text again, if its page is still in front. `whole` names what all
 * the comments are about: their text then also outlives the page.
 */
export function useDiscussInput(whole?: string): (writing: Writing) => void {
  const page = usePageNavigation();
  const own = useRef('');
  return useCallback(
    ({ send, about = whole, ...options }: Writing) => {
      const key = about && `${getBaseConfig()} ${store.getState().myMes.id} ${about}`; // ids are each server's own
      const { token } = store.getState();
      const draft = () => (key ? (drafts.get(key) ?? '') : own.current);
      const keep = (text: string) => {
        if (key) drafts.set(key, text);
        else own.current = text;
      };
      const open = (value: string) => {
        const popup = DiscussInput.show({
          ...options,
          value,
          onChangeText: keep,
          onSend: async (text) => {
            keep(text); // until the answer has come: none does once the login has ended
            const sending = { isNew: key ?? true, keepsKeyboard: true };
            if (key) underWay.set(key, token);
            const isSent = await sent('发布中...', () => send(text), undefined, sending);
            if (key) underWay.delete(key);
            // The keyboard has stayed: one may have typed on, or begun another text.
            const typed = draft();
            const isLonger = typed.startsWith(text);
            if (isSent) {
              keep(isLonger ? typed.slice(text.length) : typed);
              popup.close();
              return;
            }
            keep(isLonger ? typed : [text, typed].filter(Boolean).join('\n'));
            changedElsewhere('comment'); // the reply may have been lost: who looks before sending it again finds it
            if (page.isFocused()) open(draft());
          },
        });
      };
      // Who has left the page and comes back before the answer would send the same text twice.
      const isUnderWay = !!key && underWay.get(key) === token;
      open(options.value ?? (isUnderWay ? '' : draft()));
    },
    [whole, page],
  );
}
