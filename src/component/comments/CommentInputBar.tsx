/*
 * Collects a comment in its own state and hands it to the owner half a second after the last tap
 * on the button. Typing renders the panel anew while that timer may be running, so the timer reads
 * text and callback from a ref that is refreshed after each render. Closing is left to the owner,
 * and sending doesn't empty the field.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { GrowingTextInput } from '../fields/GrowingTextInput';
import { Toast } from '../LGWidget/Toast';
import { Backdrop } from '../popups/Backdrop';

interface CommentInputBarProps {
  /** The owner's kind of comment. */
  type: string;
  placeholder?: string;
  /**
   * Comes on top of the check for blank text and can't lift it.
   */
  sendBtnDisabled?: boolean;
  /** A tap outside the panel. */
  hideSendDiscuss: () => void;
  /**
   * Gets the text trimmed, and never an empty one.
   */
  senDiscuss: (text: string) => void;
}

/** A burst of taps sends once. */
const burst = 500;
const longest = 300;

/** The comment panel for a page with a modal of its own; none has one today. */
export function CommentInputBar({
  placeholder = '请输入……',
  sendBtnDisabled = false,
  hideSendDiscuss,
  senDiscuss,
}: CommentInputBarProps) {
  const [text, setText] = useState('');
  const disabled = sendBtnDisabled || !text.trim();

  // A timer started by an older render would otherwise send the text and call the callback of that
  // render.
  const latest = useRef({ text, senDiscuss });
  useEffect(() => {
    latest.current = { text, senDiscuss };
  });
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const send = () => {
    // Each tap starts the wait again: taps at 0, 200 and 400 ms send once, at 900 ms.
    clearTimeout(waiting.current);
    waiting.current = setTimeout(() => {
      // Looked at again, since the field may have been emptied during the wait.
      const typed = latest.current.text.trim();
      if (typed) latest.current.senDiscuss(typed);
      else Toast.fail('请输入内容！');
    }, burst);
  };

  return (
    <View style={styles.layer}>
      <Backdrop style={styles.clear} onPress={hideSendDiscuss} />
      <View style={styles.panel}>
        <GrowingTextInput autoFocus value={text} maxLength={longest} placeholder={placeholder} onChangeText={setText} />
        <Touch style={[styles.send, disabled && styles.disabled]} disabled={disabled} onPress={send}>
          <Text style={styles.sendTitle}>发送</Text>
        </Touch>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.3)' },
  clear: { backgroundColor: 'transparent' },
  panel: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    padding: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  send: {
    minHeight: 36,
    marginLeft: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    justifyContent: 'center',
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_status_green,
  },
  disabled: { backgroundColor: '#cccccc' },
  sendTitle: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
