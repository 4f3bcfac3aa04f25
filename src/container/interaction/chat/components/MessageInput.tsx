/*
 * The bar below a chat in which a message is written and sent. It keeps no text itself: each
 * change goes up through `onChangeText` and comes back as `text`, so the owner decides when the
 * field is emptied. Sending takes no argument, as the owner already has the text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { GrowingTextInput } from '~/component/fields/GrowingTextInput';
import { look } from '~/container/interaction/look';
import { callOnceInInterval } from '~/core/tapGuard';
import { themeVars } from '~/theme/theme';

interface MessageInputProps {
  text: string;
  /** The message is on its way. */
  waiting: boolean;
  onChangeText: (text: string) => void;
  onSend: () => void;
}

const longest = 1000;
/**
 * Milliseconds in which repeated taps count as one. This covers the moment before `waiting` has
 * come back as a prop and disabled the button.
 */
const burst = 800;

export function MessageInput({ text, waiting, onChangeText, onSend }: MessageInputProps) {
  // Blanks alone can't be sent, though the text itself is not trimmed here.
  const disabled = waiting || !text.trim();
  return (
    <View style={styles.bar}>
      <GrowingTextInput
        value={text}
        maxLength={longest}
        accessibilityLabel="消息"
        style={styles.field}
        onChangeText={onChangeText}
      />
      <Touch
        disabled={disabled}
        style={[styles.send, disabled && styles.disabled]}
        onPress={() => callOnceInInterval(onSend, burst)}
      >
        <Text style={[styles.title, disabled && styles.pale]}>发送</Text>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_md,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_bar_line,
    backgroundColor: themeVars.color_fill,
  },
  field: { maxHeight: 90, fontSize: themeVars.font_size_reading, lineHeight: 22, paddingVertical: 7 },
  send: {
    minHeight: 36,
    paddingHorizontal: themeVars.space_xl,
    justifyContent: 'center',
    borderRadius: themeVars.radius_sm,
    backgroundColor: look.send,
  },
  disabled: { backgroundColor: themeVars.color_place },
  title: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
  pale: { color: themeVars.color_text_light_grey },
});
