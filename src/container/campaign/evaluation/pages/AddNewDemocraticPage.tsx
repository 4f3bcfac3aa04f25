/*
 * The form for a new evaluation, kept in one state object. Loading takes the first organisation of
 * the user and ticks all its members; he can then untick some, set name and times, and choose a
 * template on a page above, which answers through a callback. Publishing has problemOf check the
 * form before startTheme gets it. Leaving goes through useFormLeaving, except that the back key
 * over the template page asks here and closes both.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { BackHandler, type FlatList } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { Toast } from '~/component/LGWidget/Toast';
import { RowList } from '~/component/lists/RowList';
import { getOrganisations } from '~/component/pickers/api';
import { PickRow } from '~/component/pickers/PickRow';
import { ask } from '~/component/popups/ask';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { topPage } from '~/navigation/topPage';
import { getBranchMembers, startTheme, type BranchMember } from '../api';
import { problemOf, type ThemeForm } from '../problemOf';

const week = 7 * 24 * 3_600_000;

/** Starts an evaluation in the user's own branch, for all of its members or some of them. */
export default function AddNewDemocraticPage({ navigation }: PageProps<'AddNewDemocraticPage'>) {
  const [form, setForm] = useState((): ThemeForm => {
    // One reading of the clock serves both times, so they lie exactly a week apart, and the
    // initialiser runs once, so they do not move with later renders.
    const now = Date.now();
    return { name: '', start: new Date(now), end: new Date(now + week), templateId: '', templateName: '', chosen: [] };
  });
  // Merges into the newest form and not the one of this render, so a late answer from the load or
  // the template page does not undo what was typed meanwhile.
  const change = (changes: Partial<ThemeForm>) => setForm((before) => ({ ...before, ...changes }));
  const toggle = useCallback((member: BranchMember) => {
    setForm((before) => {
      // If the filter made the list shorter, the member was in it and is now out; otherwise he is
      // added at the end. From 1, 2, 3 a tap on 2 gives 1, 3, and another gives 1, 3, 2.
      const others = before.chosen.filter(({ id }) => id !== member.id);
      return { ...before, chosen: others.length < before.chosen.length ? others : [...others, member] };
    });
  }, []);

  const { record: members, view } = useRecord(async () => {
    const [org] = await getOrganisations();
    // Without a named organisation org stays unset, and problemOf holds back publishing.
    if (!org?.orgName) return [];
    const found = await getBranchMembers(org.id);
    change({ org, chosen: found });
    return found;
  });

  // A ref, because the new value must count during closeFrom, before there is another render.
  const isLeaving = useRef(false);
  const { leave, askToLeave } = useFormLeaving(() => !isLeaving.current);
  // While a template is chosen above the form, the phone's back key leaves both.
  useEffect(() => {
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      // False passes the key on to the other listeners; only with the template page on top is it
      // taken here.
      if (topPage()?.state.routeName !== 'DemocraticChooseTemplatePage') return false;
      ask('是否退出？', '退出将不保存结果', [
        {
          text: '确定',
          onPress() {
            isLeaving.current = true;
            // Starts from this page's own key, so the template page above it closes too.
            navigation.closeFrom(navigation.state.key);
          },
        },
        { text: '取消', style: 'cancel' },
      ]);
      // Takes the key at once, since the user's answer comes only later through the buttons.
      return true;
    });
    return () => key.remove();
  }, [navigation]);

  const list = useRef<FlatList<BranchMember>>(null);
  const publish = async () => {
    const problem = problemOf(form);
    if (problem) {
      list.current?.scrollToOffset({ offset: 0 }); // all that may be missing stands above the members, or begins with them
      return Toast.info(problem);
    }
    const { name, start, end, templateId, org, chosen } = form;
    // Reached only when problemOf found nothing, which includes a missing organisation; this is
    // why org can be asserted below.
    const send = () =>
      startTheme({
        name,
        startedAt: start.getTime(),
        endAt: end.getTime(),
        templateId,
        userIds: chosen.map(({ id }) => id),
        viewOrgId: org!.id,
      });
    // When sending fails the page stays open with all that was entered.
    return (await sent('发布中', send, '创建成功', { isNew: true, seconds: 1 })) && leave(1000);
  };
  useHeaderButton('发布', publish, askToLeave);

  const { name, start, end, templateId, templateName, org, chosen } = form;
  const chooseTemplate = () =>
    navigation.navigate('DemocraticChooseTemplatePage', {
      defaultSelectId: templateId,
      defaultSelectStr: templateName,
      // Name and id are set in one change, so the text shown belongs to the id that is sent.
      refreshTemplateBlock: (chosenName, id) => change({ templateName: chosenName, templateId: id }),
    });
  return (
    <RowList
      ref={list}
      data={members}
      ListHeaderComponent={
        <>
          <LabeledTextInput
            label="评议名称"
            placeholder="请输入"
            maxLength={32}
            value={name}
            onChangeText={(text) => change({ name: text })}
          />
          <DateTimePickerField label="开始时间" value={start} onChange={(time) => change({ start: time })} />
          <DateTimePickerField
            label="结束时间"
            value={end}
            minDate={start}
            onChange={(time) => change({ end: time < start ? start : time })}
          />
          <SelectCell title="选择模板" value={templateName} rightTitleNumberOfLines={2} onPress={chooseTemplate} />
          <SelectCell
            title="所在党组织"
            value={org?.orgName || ' '}
            rightTitleNumberOfLines={2}
            showRightArrow={false}
          />
        </>
      }
      ListEmptyComponent={<RequestStatusView {...view} />}
      renderItem={({ item }) => (
        <PickRow
          title={item.userName ?? ''}
          avatar={item.avatar ?? ''}
          entry={item}
          picked={chosen.some(({ id }) => id === item.id)}
          onToggle={toggle}
        />
      )}
    />
  );
}
