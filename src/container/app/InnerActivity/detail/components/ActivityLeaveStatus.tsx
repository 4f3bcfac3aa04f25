/*
 * Shows a band with how the user's own leave stands, or nothing if there is none to tell of. The
 * status from useOwnAttendance picks a coloured tag from ownLeaveStates, and status '3' adds a
 * framed box with the refusal and, if one was given, its reason.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TagText } from '~/component/text/TagText';
import { useOwnAttendance } from '~/container/app/InnerActivity/useActivity';
import { themeVars } from '~/theme/theme';
import { ownLeaveStates } from '../states';

/** How the user's own leave stands. */
export function ActivityLeaveStatus() {
  const { status, leaveResult } = useOwnAttendance();
  // The text '0' is truthy in JavaScript, so it needs a test of its own beside the one for a
  // missing status.
  if (!status || status === '0') return null;
  // A status without an entry gives undefined, and the band is then drawn without a tag.
  const state = ownLeaveStates[status];
  return (
    <View style={styles.band}>
      {state && (
        <TagText color={state.color} style={[styles.text, styles.state]}>
          {state.text}
        </TagText>
      )}
      {status === '3' && (
        <View style={styles.refused}>
          <Text style={[styles.text, styles.brand, styles.bold]}>请假被驳回</Text>
          {!!leaveResult && <Text style={[styles.text, styles.brand]}>{leaveResult}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  refused: {
    padding: themeVars.space_lg,
    gap: themeVars.space_xs,
    borderWidth: 1,
    borderColor: themeVars.color_brand,
    borderRadius: themeVars.radius_sm,
  },
  text: { fontSize: themeVars.font_size_base, lineHeight: 20 },
  state: { textAlign: 'left' },
  brand: { color: themeVars.color_brand },
  bold: { fontWeight: 'bold' },
});
