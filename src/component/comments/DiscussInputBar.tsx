/*
 * Keeps the typed text together with the options object it belongs to, and starts over when
 * another object arrives. `DiscussInput` relies on this: it copies the options at each `show`, so
 * an open popup takes up the new text while its field stays mounted. Changes and sending are only
 * reported; closing after a send is up to others.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { linkColor } from '~/theme/linkColor';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { GrowingTextInput } from '../fields/GrowingTextInput';
import { Backdrop } from '../popups/Backdrop';

export interface DiscussInputOptions {
  /** The text it starts with. */
  value?: string;
  placeholder?: string;
  sendTitle?: string;
  onSend?: (text: string) => void;
  /**
   * Told of what is typed, not of a text that comes with new options.
   */
  onChangeText?: (text: string) => void;
}

interface DiscussInputBarProps {
  options: DiscussInputOptions;
  /** A tap outside the bar. */
  onLeave: () => void;
}

/** So long after opening a tap outside still belongs to the tap that opened it. */
const settling = 1000;
const longest = 500;

/** What the comment popup shows: a field that takes the focus at once, right above the keyboard. */
export function DiscussInputBar({ options, onLeave }: DiscussInputBarProps) {
  // Taken once when the bar mounts; new options for an open bar don't start the wait again.
  const [shownAt] = useState(() => Date.now());
  const [field, setField] = useState({ options, text: options.value ?? '' });
  // Set while rendering, so React renders again before the old text can appear under new options.
  // Objects are compared by identity: an owner that built new options at each render would wipe
  // out what was typed.
  if (field.options !== options) setField({ options, text: options.value ?? '' });

  const { placeholder, sendTitle = '评论', onSend, onChangeText } = options;
  const { text } = field;
  // Blank text can't be sent, but other text goes out as typed, with its outer spaces.
  const disabled = !text.trim();
  return (
    <View style={styles.screen}>
      <Backdrop
        style={styles.clear}
        onPress={() => {
          // The clock may be set back while the bar is open. The difference is then negative, say
          // -3600000 after an hour, and without `Math.abs` taps would be ignored until the clock
          // caught up.
          if (Math.abs(Date.now() - shownAt) >= settling) onLeave();
        }}
      />
      <View style={styles.bar}>
        <GrowingTextInput
          autoFocus
          value={text}
          maxLength={longest}
          placeholder={placeholder}
          onChangeText={(changed) => {
            // Stored with the present options, so that the comparison above keeps this text at the
            // next render.
            setField({ options, text: changed });
            onChangeText?.(changed);
          }}
        />
        <Touch style={styles.send} disabled={disabled} onPress={() => onSend?.(text)}>
          <Text style={[styles.sendTitle, disabled && styles.disabled]}>{sendTitle}</Text>
        </Touch>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  clear: { backgroundColor: 'transparent' },
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingLeft: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderTopWidth: 1,
    borderTopColor: '#e5e5e5',
    backgroundColor: themeVars.color_fill,
  },
  send: { minHeight: 36, paddingHorizontal: themeVars.space_lg, justifyContent: 'center' },
  sendTitle: { fontSize: themeVars.font_size_heading, fontWeight: '500', color: linkColor },
  disabled: { color: '#cccccc' },
});
