/*
 * Draws one participant as a touchable row: picture, name, a coloured tag for the sign-in state,
 * the time that belongs to it and a note at the right end. The state number that stateOf derives
 * from the record drives the rest: tag, time, note and whether a tap does anything. The activity
 * comes from useActivity, and maySignInFor decides from it and the state whether signing in is
 * offered now.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Head } from '~/component/pictures/Head';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { TouchRow } from '~/component/rows/TouchRow';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { millToString2 } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { ParticipantRecord } from '../api';
import { maySignInFor, signStates, stateOf } from '../states';
import { useJoinTime } from '../useJoinTime';

interface ParticipantRowProps {
  person: ParticipantRecord;
  /**
   * The state goes along because the receiver acts by it: 2 shows the reason for leave, 0 leads to
   * the question whether to sign the person in.
   */
  onPress: (person: ParticipantRecord, state: number) => void;
}

/** One who takes part, with how they stand. */
export const ParticipantRow = memo(function ParticipantRow({ person, onPress }: ParticipantRowProps) {
  const activity = useActivity();
  useJoinTime(activity);
  const isOwn = useStoreState(({ myMes }) => myMes.id) === person.userId;
  const state = stateOf(person);
  const { text, color } = signStates[state];
  const offered = maySignInFor(activity, state);
  // Keyed by state, so a new state needs an entry here and in the next line. State 0 has no time,
  // and its tag stands alone.
  const time = { 0: undefined, 1: person.signinAt, 2: person.presentOrAbsentAt, 4: person.signinAt }[state];
  const end = { 0: offered ? (isOwn ? '签到' : '代签到') : '', 1: '', 2: '已请假', 4: '' }[state];
  // A leave can be opened at any time, an open sign-in only while it is offered; other rows get no
  // handler.
  const acts = state === 2 || (state === 0 && offered);
  return (
    <TouchRow style={styles.row} onPress={acts ? () => onPress(person, state) : undefined}>
      <Head avatar={person.userAvatar} />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={1}>
          {person.userName}
        </Text>
        <View style={styles.line}>
          <Text style={[styles.tag, { backgroundColor: color }]}>{text}</Text>
          {!!time && <Text style={styles.time}>{millToString2(time)}</Text>}
        </View>
      </View>
      {!!end && <Text style={styles.end}>{end}</Text>}
      {!!end && offered && <ArrowIcon />}
    </TouchRow>
  );
});

const styles = StyleSheet.create({
  row: { minHeight: 64, alignItems: 'center' },
  texts: { flex: 1, gap: themeVars.space_xs },
  name: { ...themeText.title, fontWeight: 'bold' },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  tag: {
    paddingHorizontal: themeVars.space_xs,
    borderRadius: themeVars.radius_xs,
    overflow: 'hidden',
    fontSize: themeVars.font_size_badge,
    lineHeight: 16,
    color: themeVars.color_fill,
  },
  time: { ...themeText.fact },
  end: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
});
