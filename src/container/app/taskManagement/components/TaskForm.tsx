/*
 * Holds a task as a local draft while it is written, and saves or publishes it. The draft starts
 * from the loaded record or from the empty one; fields and pickers then pass partial changes
 * through one function that builds a new draft object each time. Pickers are other pages that get
 * the present choice and a callback in their params. Sending first checks the draft, then writes
 * it, marks it as saved and keeps the id that came back. The server generation and a parent task
 * decide which fields appear.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { Chips } from '~/component/fields/Chips';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { GrowingTextInput } from '~/component/fields/GrowingTextInput';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Action } from '~/component/popups/Action';
import { prepared } from '~/component/prepared';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SelectCell } from '~/component/rows/SelectCell';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { sent } from '~/component/sent';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { getTaskTypes, saveTask, type TaskPerson, type TaskType } from '../api';
import { abbreviation, bodyOf, draftOf, emptyDraft, isNotice, problemOf, viewersText, type TaskDraft } from '../draft';
import type { TaskHandle } from '../useTask';
import { PersonStrip } from './PersonStrip';

interface TaskFormProps {
  handle: TaskHandle;
  /**
   * Empty for a task that stands by itself. With a parent, the fields for type and template are
   * left out, and problemOf doesn't ask for a type.
   */
  parentId: string;
  /**
   * Tells the server generation, not whether the task is new; a missing id tells that.
   */
  isNew: boolean;
  /** No task ends before. */
  earliest: number;
}

/** Writes a task and sends it, as a draft or to those who take part. */
export function TaskForm({ handle, parentId, isNew, earliest }: TaskFormProps) {
  const navigation = usePageNavigation();
  const { task, id, setId, reload } = handle;
  // The initializer runs on the first render only, so a later reload of the task doesn't overwrite
  // what has been typed.
  const [draft, setDraft] = useState<TaskDraft>(() => (task ? draftOf(task.record) : emptyDraft));
  // Compared by reference. Since change builds a new object, typing a letter and deleting it again
  // still counts as unsaved.
  const saved = useRef(draft);
  /** A draft that was opened counts as unsaved until it is saved. */
  const opened = useRef(task?.record.status === 'draft');
  useLeaveQuestion(() => opened.current || draft !== saved.current);
  // Builds on the latest state rather than on the draft of some render. Callbacks handed to other
  // pages may be called much later and would otherwise drop changes made in between.
  const change = (changes: Partial<TaskDraft>) => setDraft((before) => ({ ...before, ...changes }));
  const [types, setTypes] = useState<TaskType[]>([]);

  const chooseType = async () => {
    Keyboard.dismiss();
    // Fetched on the first press and then kept while the form is mounted. An empty list isn't
    // taken as known, so the next press asks again.
    const known = types.length ? types : await prepared('正在获取任务类型', getTaskTypes);
    // Without a list no sheet opens, and the draft stays as it is.
    if (!known) return;
    setTypes(known);
    Action.showActionSheetWithOptions({ options: known.map(({ codeName }) => codeName ?? '') }, (place) => {
      // A place outside the list gives undefined, and the chosen type is kept.
      const taskType = known[place];
      if (taskType) change({ taskType });
    });
  };
  // Serves both the participants on older servers and the viewers; the callback passed in decides
  // which field of the draft receives the choice.
  const choosePersons = (selectedUser: TaskPerson[], selectUser: (chosen: TaskPerson[]) => void) => {
    Keyboard.dismiss();
    navigation.navigate('TaskManagementPersonList', { selectMode: 'user', selectedUser, isOrg: false, selectUser });
  };
  const chooseParticipants = () => {
    // The picker has other names for the same lists: orgIds is its party, groupIds its group and
    // teamIds its partyGroup. onSelected below translates back, so both mappings must change
    // together.
    const { members: users, orgIds: party, groupIds: group, teamIds: partyGroup } = draft.userSelect;
    Keyboard.dismiss();
    navigation.navigate('V20TMPersonSelect', {
      ...({ users, party, group, partyGroup } as object),
      onSelected(chosen, picker) {
        // The picker doesn't close itself; it hands itself over, and the form sends it back before
        // taking the choice.
        picker.goBack();
        // Replaces all four lists at once. One that the picker leaves out becomes empty instead of
        // keeping its former entries.
        change({
          userSelect: {
            members: (chosen.users ?? []) as never[],
            orgIds: (chosen.party ?? []) as never[],
            groupIds: (chosen.group ?? []) as never[],
            teamIds: (chosen.partyGroup ?? []) as never[],
          },
        });
      },
    });
  };
  const chooseFiles = () => {
    Keyboard.dismiss();
    navigation.navigate('ModalUploadFilePage', {
      title: '附件',
      files: draft.files,
      editable: true,
      type: 'any',
      filesChanged: (files) => change({ files }),
    });
  };
  const chooseTemplate = () => {
    Keyboard.dismiss();
    navigation.navigate('TaskSelectTemplate', {
      selectMode: 'SINGLE',
      selectedUser: draft.template ? [draft.template] : [],
      // The page answers with a list even for a single choice, so only the first entry counts. An
      // empty answer keeps the former template.
      selectUser: ([template]) => template && change({ template }),
    });
  };

  const form = useRef<FormHandle>(null);
  /** One for both buttons: pressed together they would write two tasks. */
  const summit = useSingleRun(async (publish: boolean) => {
    // Saving a mere draft has to pass the same check as publishing, since bodyOf relies on an end
    // date.
    const problem = problemOf(draft, parentId, isNew);
    // Each problem text contains the about word of the FormPart it concerns, such as 截止 in
    // 请选择截止时间. Keep the two in step when rewording either.
    if (problem) return form.current?.refuse(problem);
    const send = async () => {
      const newId = await saveTask(id, bodyOf(draft, parentId, publish, isNew));
      // Runs only after saveTask has succeeded, so a failed save still counts as unsaved. It marks
      // the draft that was sent: anything typed meanwhile made another object and remains unsaved.
      saved.current = draft;
      opened.current = false;
      // The next save passes this id to saveTask, so it is no longer a first save.
      setId(newId);
      // Trimmed just as bodyOf trims the name, so header and stored task agree.
      navigation.setParams({ title: draft.title.trim() });
      // Only publishing reads the task again; after a plain save the form goes on with the draft
      // it holds.
      if (publish) await reload();
    };
    // isNew means here that the task has no id yet, unlike the prop of the same name.
    return sent(publish ? '正在发布' : '正在保存', send, publish ? '发布成功' : '保存成功', { isNew: !id });
  });

  // Older servers get the switch only for tasks without a parent, newer ones for sub-tasks too.
  const mayDelegate = isNew || !parentId;
  return (
    <View style={styles.page}>
      <Form ref={form} style={styles.page}>
        <FormPart about="标题">
          <LabeledTextInput
            label="任务名称"
            placeholder="请输入"
            value={draft.title}
            onChangeText={(title) => change({ title })}
            style={styles.right}
          />
        </FormPart>
        <ListItemRow title="任务描述" titleStyle={styles.label} />
        <GrowingTextInput
          placeholder="请输入(选填)"
          value={draft.intro}
          onChangeText={(intro) => change({ intro })}
          style={styles.intro}
        />
        {!parentId && (
          <FormPart about="任务类型">
            <SelectCell title="任务类型" value={draft.taskType?.codeName} onPress={chooseType} />
          </FormPart>
        )}
        {isNew && (
          <>
            <SelectCell
              title="任务标签"
              onPress={() =>
                navigation.navigate('SelectLabel', {
                  selectedLabels: draft.taskLabels,
                  onSelected: (taskLabels) => change({ taskLabels }),
                })
              }
            />
            <Chips entries={draft.taskLabels} />
          </>
        )}
        <FormPart about="截止">
          <DateTimePickerField
            isRight
            label="截止日期"
            value={draft.endDate}
            minDate={earliest}
            onChange={(time) => change({ endDate: time.getTime() })}
          />
        </FormPart>
        <FormPart about="参与人">
          {isNew ? (
            <SelectCell title="参与人" value={abbreviation(draft.userSelect)} onPress={chooseParticipants} />
          ) : (
            <>
              <SelectCell
                title="参与人"
                onPress={() => choosePersons(draft.joinUser, (joinUser) => change({ joinUser }))}
              />
              <PersonStrip persons={draft.joinUser} plain />
            </>
          )}
        </FormPart>
        <SelectCell
          title="抄给谁"
          value={viewersText(draft.viewUsers)}
          onPress={() => choosePersons(draft.viewUsers, (viewUsers) => change({ viewUsers }))}
        />
        {mayDelegate && (
          <SwitchListItem
            title="是否要求下发"
            value={draft.allowPatch}
            onChange={(allowPatch) => change({ allowPatch })}
          />
        )}
        <SectionTitle title="任务提交材料" />
        <SelectCell
          title="附件"
          value={draft.files.length ? `${draft.files.length}个附件` : ''}
          onPress={chooseFiles}
        />
        {!parentId && !isNotice(draft.taskType) && (
          <SelectCell title="表格模板" value={draft.template?.tableName} onPress={chooseTemplate} />
        )}
        <Text style={styles.end} />
      </Form>
      <View style={styles.bar}>
        <PrimaryButton hollow title="保存" style={styles.button} onPress={() => summit(false)} />
        <PrimaryButton title="发布任务" style={styles.button} onPress={() => summit(true)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  right: { textAlign: 'right' },
  label: { fontWeight: 'normal' },
  intro: {
    ...themeText.reading,
    minHeight: 100,
    maxHeight: 240,
    marginBottom: 1,
    paddingHorizontal: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
  end: { height: themeVars.space_xl },
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    padding: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  button: { flex: 1 },
});
