/*
 * Lists what has been written about the current activity and, for those with the right, offers a
 * bar that opens an input for a new entry. experienceRights turns the activity's record into a
 * hint above the list and a flag for the bar, so the two can differ. Sending, deleting and a
 * refused deletion all end in the same reload through the list's ref.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { useDiscussInput } from '~/component/comments/useDiscussInput';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { noData } from '~/component/status/noData';
import type { ActivityRecord } from '~/container/app/InnerActivity/api';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { themeText, themeVars } from '~/theme/theme';
import { addExperience, experiences, type ExperienceRecord } from '../api';
import { ExperienceRow } from './ExperienceRow';

/**
 * Works from a partial record, since the activity may not be loaded yet. A missing progressStatus
 * counts as 0, which gives neither a hint nor the right to write.
 */
export function experienceRights(activity: Partial<ActivityRecord>): { hint?: string; mayWrite: boolean } {
  const { loginUserIsMember, operation, progressStatus = 0, activityStatus } = activity;
  // This comes first because it overrides every progress: without membership and without operation
  // the other fields are not looked at.
  if (!loginUserIsMember && !operation) return { hint: '您暂无权限填写心得', mayWrite: false };
  const hints: Record<number, string> = { 1: '活动开始后可填写心得', 4: '活动已取消，不可填写心得' };
  // With progressStatus 1 and activityStatus 1 the hint says to wait for the start and mayWrite is
  // false, as 1 > 1 fails. With 2 and 1 there is no hint and mayWrite is true.
  return { hint: hints[progressStatus], mayWrite: progressStatus > 1 && activityStatus === 1 };
}

/** What participants write about the activity. */
export function ActivityExperiences() {
  const activity = useActivity();
  const { id = '' } = activity;
  const { hint, mayWrite } = experienceRights(activity);
  const list = useRef<RefreshListHandle<ExperienceRecord>>(null);
  const reload = () => list.current?.refresh(true);
  const forget = (deleted: string) => {
    // Takes the row out at once, before the reload has brought an answer. If the ref is empty, the
    // optional call skips its argument too, so the inner list.current needs no check.
    list.current?.setDataSource(list.current.getDataSource().filter((row) => row.id !== deleted));
    reload();
  };
  const write = useDiscussInput(`activity ${id}`);
  const open = () =>
    write({
      placeholder: '写心得',
      sendTitle: '发布',
      // The order matters: if addExperience rejects, neither the reload nor the success message
      // runs, and the rejection goes to whoever called send.
      async send(text) {
        await addExperience(id, text);
        reload();
        Toast.success('发布成功！');
      },
    });
  return (
    <View style={styles.page}>
      <RefreshList
        {...experiences(id)}
        ref={list}
        nodataTitle="暂无心得"
        nodataImageSource={noData.comments}
        ListHeaderComponent={hint ? <Text style={styles.hint}>{hint}</Text> : null}
        renderItem={({ item }) => <ExperienceRow item={item} onDeleted={forget} onRefusal={reload} />}
      />
      {mayWrite && (
        <View style={styles.bar}>
          <Touch style={styles.field} onPress={open}>
            <Text style={styles.placeholder}>写心得</Text>
          </Touch>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  hint: {
    height: 100,
    lineHeight: 100,
    textAlign: 'center',
    ...themeText.fact,
  },
  bar: {
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  field: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_lg,
    borderRadius: 18,
    backgroundColor: themeVars.color_fill_base,
  },
  placeholder: { fontSize: themeVars.font_size_base, color: themeVars.color_text_light_grey },
});
