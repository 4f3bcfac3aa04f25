/*
 * Makes the page of sign-in records: three counters on top, a filter, and the list of
 * participants, where a row can be tapped to sign that person in. The twin supplies requests,
 * filters and the meaning of each person's fields, so the page itself does not tell services from
 * activities. Counters and list are separate requests, and both are read again after a sign-in
 * attempt. As with the other page factories, calling it during a render would create a new
 * component type each time.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { IconFont } from '~/component/pictures/IconFont';
import { Action } from '~/component/popups/Action';
import { ask } from '~/component/popups/ask';
import { ListCell } from '~/component/rows/ListCell';
import { sent } from '~/component/sent';
import { useRecord } from '~/component/status/useRecord';
import { Label } from '~/component/text/Label';
import { isAfterYes } from '~/core/tapGuard';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { Participant, SignCounts } from '../api';
import { notSignedIn, type Twin } from '../twins';

/**
 * Stands in while there is no record, so the counters show "--" and not a false zero.
 */
const nobody: SignCounts = {};

/**
 * A count of 0 shows as "0人"; only a missing one becomes "--". Number and label are read out as
 * one element.
 */
const Counter = ({ count, label }: { count?: number; label: string }) => (
  <View style={styles.counter} accessible accessibilityLabel={`${label} ${count ?? '--'}人`}>
    <Text style={styles.count}>{`${count ?? '--'}人`}</Text>
    <Text style={themeText.fact}>{label}</Text>
  </View>
);

/** Who takes part and who has signed in; its organiser signs others in while it goes on. */
export const signListPage = (twin: Twin) =>
  function SignList({ params: { id = '', allowSign = false } }: PageProps<'VolunteerServiceSignList'>) {
    const ownId = useStoreState(({ myMes }) => myMes.id);
    // An index into the twin's filters. It starts at 0 and changes only after the check in the
    // chooser, which is what the non-null assertion below relies on.
    const [place, setPlace] = useState(0);
    const list = useRef<RefreshListHandle<Participant>>(null);
    const [filter, sign] = twin.filters[place]!;
    const { record: counts = nobody, status, load } = useRecord(() => twin.signCounts(id), { onFailure() {} });
    const count = () => void load(true);

    const choose = () =>
      Action.showActionSheetWithOptions({ options: twin.filters.map(([text]) => text) }, (chosen) => {
        // Drops an answer that names no filter, whether negative or past the end, so the index
        // stays valid.
        if (chosen < 0 || !twin.filters[chosen]) return;
        setPlace(chosen);
        list.current?.refresh(true);
      });
    // Signs in somebody else, after the organiser has confirmed it.
    const signIn = async (userId: string) => {
      const send = async () => {
        await twin.signIn(id, userId);
        // Only under this filter does the person no longer belong in the list; under the others
        // the row stays and the refresh brings its new tag. Both spellings of the id are compared,
        // because the participant type allows either.
        if (filter === notSignedIn) list.current?.removeWhere((one) => [one.userId, one.userid].includes(userId));
      };
      await sent('正在提交...', send, '签到成功!');
      list.current?.refresh(true); // refused, too: somebody else may have been faster
      // The counters come from their own request, so refreshing the list does not move them.
      count();
    };
    const renderItem = ({ item }: { item: Participant }) => {
      // The second spelling is used only where the first is undefined, so rows of both kinds yield
      // one id.
      const { userid, userId = userid, userName, avatar, signAt } = item;
      const standing = twin.standingOf(item);
      // All four must hold: not yet signed in, signing allowed by the page's parameters, an id to
      // send, and not the organiser themselves. A volunteer on leave has the tag "已请假" but still
      // counts as missing, so signing in is offered; an activity's unknown sign code gives an
      // empty tag and no offer.
      const isOffered = standing.isMissing && allowSign && !!userId && userId !== ownId;
      return (
        <ListCell
          leftComponent={<Head avatar={avatar} />}
          title={userName}
          subTitle={millToString(signAt) ?? ' '}
          subTitleStyle={themeText.fact}
          subTitleLeftComponent={!!standing.text && <Label state={standing} style={styles.tag} />}
          showRightArrow={isOffered}
          onPress={
            isOffered
              ? () =>
                  !isAfterYes() &&
                  ask(`为${userName}签到？`, '', [
                    { text: '确定', onPress: () => signIn(userId) },
                    { text: '取消', style: 'cancel' },
                  ])
              : undefined
          }
        />
      );
    };
    // Pulling the list also reads the counters again, unless they are already loading. The first
    // counter's label comes from the twin, since services count recruits and activities count
    // registrations.
    return (
      <>
        <View style={styles.counters}>
          <Counter count={counts.joinCount} label={twin.joined} />
          <View style={styles.line} />
          <Counter count={counts.signCount} label="签到人数" />
          <View style={styles.line} />
          <Counter count={counts.notSignCount} label="未签到人数" />
        </View>
        <Touch style={styles.head} accessibilityLabel={`签到人员列表，${filter}`} onPress={choose}>
          <IconFont name="group" size={18} color={themeVars.color_brand} />
          <Text style={styles.title}>签到人员列表</Text>
          <Text style={themeText.secondary}>{filter}</Text>
          <IconFont name="triangle" size={12} color={themeVars.color_text_dark_gray} />
        </Touch>
        <RefreshList
          ref={list}
          {...twin.participants({ id, sign })}
          onPull={() => status !== 'loading' && count()}
          renderItem={renderItem}
        />
      </>
    );
  };

/**
 * The three counters share the width equally around the two thin lines, however long their numbers
 * are.
 */
const styles = StyleSheet.create({
  counters: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  counter: { flex: 1, alignItems: 'center', gap: themeVars.space_xs },
  count: { ...themeText.title, fontWeight: 'bold' },
  line: { width: 1, height: 28, backgroundColor: themeVars.color_bar_line },
  head: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_sm,
    marginTop: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  tag: { marginRight: themeVars.space_md },
});
