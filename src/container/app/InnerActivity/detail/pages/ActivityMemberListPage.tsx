/*
 * Lists the organisations that take part in an activity and, once one is opened, its people, with
 * a filter by sign-in state. People are loaded per branch on the first tap and kept in branches
 * until a pull, a new filter or added people make the page forget them. From here a person can be
 * signed in, absent people reminded and further people added. The callbacks for the rows read
 * changing values through the latest ref and so keep their identity between renders.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { TextButton } from '~/component/buttons/TextButton';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import type { PersonPickResult } from '~/component/pickers/PersonSelect';
import { Action } from '~/component/popups/Action';
import { ask } from '~/component/popups/ask';
import { prepared } from '~/component/prepared';
import { sent } from '~/component/sent';
import { refreshActivity, useActivity, useSignCounts } from '~/container/app/InnerActivity/useActivity';
import { isAfterYes, readingPause } from '~/core/tapGuard';
import { wait } from '~/core/wait';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import {
  addPeople,
  participantOrgs,
  participantsOf,
  remindAbsent,
  signInFor,
  type ParticipantOrg,
  type ParticipantRecord,
} from '../api';
import { BranchRow, type Branch } from '../components/BranchRow';
import { everybody, signStates } from '../states';

const idsOf = (list: readonly { id: string }[]) => list.map(({ id }) => id);

/** Who takes part in an activity, by organisation. */
export default function ActivityMemberListPage({
  navigation,
  params: { id: activityId },
}: PageProps<'ActivityMemberListPage'>) {
  const { progressStatus = 0, activityStatus } = useActivity();
  const counts = useSignCounts();
  const list = useRef<RefreshListHandle<ParticipantOrg>>(null);
  // An index into signStates. The action sheet lists the same array in the same order, so its
  // choice can be stored directly.
  const [filter, setFilter] = useState(everybody);
  const { text: label, status } = signStates[filter]!;
  const [branches, setBranches] = useState<Record<string, Branch | undefined>>({});
  /** By branch, what was asked last: earlier replies are dropped, and all of them once the list is asked anew. */
  const asked = useRef<Record<string, object>>({});
  // Renewed after each render. Callbacks that outlive a render, such as the one given to the
  // picker, find the current values here and not those of their creation.
  const latest = useRef({ branches, status, activityId, progressStatus });
  useEffect(() => {
    latest.current = { branches, status, activityId, progressStatus };
  });

  /** Who has signed in meanwhile shows when a branch is opened again. */
  const forgetPeople = useCallback(() => {
    // With the tokens gone, a reply still under way no longer matches in loadPeople and cannot
    // bring back people of the former filter.
    asked.current = {};
    setBranches({});
  }, []);
  const reload = useCallback(() => {
    forgetPeople();
    list.current?.refresh(true);
    void refreshActivity(activityId);
  }, [forgetPeople, activityId]);
  // The void keeps the promise from being returned, as React would take a returned value for a
  // cleanup function.
  useEffect(() => void refreshActivity(activityId), [activityId]);

  const loadPeople = useCallback(async (orgId: string) => {
    // A fresh object is equal only to itself and so marks this request. When the same branch is
    // asked twice, the second token replaces the first, and the first reply is dropped even if it
    // comes last.
    const own = (asked.current[orgId] = {});
    const people = await participantsOf(orgId, latest.current);
    if (asked.current[orgId] !== own) return;
    // A first load opens the branch; a reload leaves it open or closed as the user has it by then.
    setBranches((before) => ({ ...before, [orgId]: { open: before[orgId]?.open ?? true, people } }));
  }, []);
  const toggle = useCallback(
    async (orgId: string) => {
      const known = latest.current.branches[orgId];
      // People already loaded are only shown or hidden, without a request. An entry set to
      // undefined counts as not loaded.
      if (known) return setBranches((before) => ({ ...before, [orgId]: { ...known, open: !known.open } }));
      await prepared('正在获取数据...', () => loadPeople(orgId));
    },
    [loadPeople],
  );

  const act = useCallback(
    (orgId: string, person: ParticipantRecord, state: number) => {
      // State 2 is a leave: the tap shows the remark and signs nobody in. This comes before the
      // check for the end, so reasons can still be read afterwards.
      if (state === 2) return ask('请假理由', person.remark);
      if (latest.current.progressStatus === 3) return Toast.info('活动已经结束');
      if (isAfterYes()) return undefined;
      // Brings the counts and the branch up to date. It also serves as onRefusal, since a refused
      // sign-in may mean that the list shown is out of date.
      const renew = async () => {
        void refreshActivity(activityId);
        // Signed in all the same when the branch fails to load; a tap then asks for it again.
        await loadPeople(orgId).catch(() => setBranches((before) => ({ ...before, [orgId]: undefined })));
      };
      const signIn = async () => {
        await signInFor(activityId, person.userId);
        await renew();
      };
      return ask(`为${person.userName}签到？`, undefined, [
        { text: '确定', onPress: () => sent(undefined, signIn, '签到成功!', { onRefusal: renew }) },
        { text: '取消', style: 'cancel' },
      ]);
    },
    [loadPeople, activityId],
  );

  const remind = async () => {
    // the button stays deaf meanwhile: tapped again at once, all of them would be reminded twice
    if (await sent('正在提醒...', () => remindAbsent(activityId), '提醒成功')) await wait(readingPause);
  };

  // People can be added before and during an activity, at progressStatus 1 or 2, provided its
  // activityStatus is 1. While the record is loading the default of 0 rules it out.
  const mayAdd = progressStatus > 0 && progressStatus < 3 && activityStatus === 1;
  useEffect(() => {
    const add = async ({ users, group, party, partyGroup }: PersonPickResult, picker: PageNavigation) => {
      // Nothing picked means nothing to send, and the picker just closes.
      if (![users, group, party, partyGroup].some(({ length }) => length)) return picker.pop();
      const send = () =>
        addPeople({
          activityId: latest.current.activityId,
          members: idsOf(users),
          groupIds: idsOf(group),
          orgIds: idsOf(party),
          teamIds: idsOf(partyGroup),
        });
      // The picker closes only after success, so a failed submission leaves it open for another
      // try.
      if (!(await sent('正在提交修改', send, '修改成功'))) return undefined;
      reload();
      return picker.pop();
    };
    const open = () => navigation.navigate('NewPersonSelect', { onSelected: add });
    // Setting undefined takes the button away again once adding is no longer possible.
    navigation.setOptions({ headerRight: mayAdd ? <TextButton title="添加人员" onPress={open} /> : undefined });
  }, [mayAdd, navigation, reload]);

  const chooseFilter = () =>
    Action.showActionSheetWithOptions({ options: signStates.map(({ text }) => text) }, (choice) => {
      // A negative choice or the filter already in force changes nothing; otherwise the loaded
      // people would be thrown away needlessly.
      if (choice < 0 || choice === filter) return;
      setFilter(choice);
      reload();
    });

  const { signIn = 0, notSignIn = 0, vacate = 0 } = counts;
  return (
    <>
      <Text style={styles.counts}>{`${signIn}人已签到，${notSignIn}人未签到，${vacate}人已请假`}</Text>
      {progressStatus === 2 && (
        <View style={styles.row}>
          <Text style={styles.text}>提醒未签到人员入会</Text>
          <PrimaryButton title="提醒" hollow style={styles.remind} onPress={remind} />
        </View>
      )}
      <Touch style={[styles.row, styles.head]} onPress={chooseFilter}>
        <Text style={[styles.text, styles.bold]}>参会人员列表</Text>
        <Text style={styles.filter}>{label} ▾</Text>
      </Touch>
      <RefreshList
        {...participantOrgs({ activityId, status })}
        ref={list}
        extraData={branches}
        onPull={forgetPeople}
        renderItem={({ item: org }) => (
          <BranchRow org={org} branch={branches[org.id]} onToggle={toggle} onPerson={act} />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  counts: {
    paddingVertical: 14,
    lineHeight: 20,
    paddingHorizontal: themeVars.space_xl,
    ...themeText.body,
    backgroundColor: themeVars.color_fill,
  },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  head: { marginTop: themeVars.space_md, borderBottomWidth: 1, borderBottomColor: themeVars.color_border },
  text: { flex: 1, ...themeText.title },
  bold: { fontWeight: 'bold' },
  remind: { height: 38 },
  filter: { ...themeText.secondary },
});
