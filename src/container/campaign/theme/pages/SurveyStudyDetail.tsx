/*
 * Writes, publishes and shows a survey, all from one piece of state that a load fills, the fields
 * change and a save completes. Two flags derived from it decide what can be edited: one for the
 * texts, one for progress, files and the buttons. Saving trims and checks before it sends, and
 * then stays on the page with the id the server gave. Once the survey is published, a share button
 * appears in the header.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { IconButton } from '~/component/buttons/IconButton';
import { FieldRow } from '~/component/fields/FieldRow';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Action } from '~/component/popups/Action';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { getSurvey, saveSurvey, type SurveyRecord } from '../api';
import { FilesRow } from '../components/FilesRow';
import { getProgress, progress as stages, summaryStatus, surveyProblem } from '../states';

type Survey = Partial<SurveyRecord>;

/**
 * A new survey begins at the first stage, so that one is sent even if the user never opens the
 * choice.
 */
const fresh: Survey = { progress: stages[0]!.key };

/** A survey: written by its reporter, read and shared by everybody once it is published. */
export default function SurveyStudyDetail({ navigation, params }: PageProps<'SurveyStudyDetail'>) {
  const userId = useStoreState(({ myMes }) => myMes.id);
  // A known survey starts empty and is filled by the load below; a new one has nothing to load.
  const [survey, setSurvey] = useState<Survey>(params.id ? {} : fresh);
  const unsaved = useRef(false);
  useLeaveQuestion(() => unsaved.current);
  // For changes by the user only. Load and save set the state directly, so that they don't mark
  // the page as unsaved.
  const change = (part: Survey) => {
    unsaved.current = true;
    setSurvey((before) => ({ ...before, ...part }));
  };
  // The loader answers nothing itself but puts the survey into the state, replacing it whole. The
  // hook is used here for the state of the request.
  const { view } = useRecord(async () => setSurvey(await getSurvey(params.id ?? '')), {
    known: params.id ? undefined : null,
  });

  const { id = '', title = '', aim = '', report, progress, state } = survey;
  const files = survey.attachments ?? [];
  const isPublished = state === summaryStatus.release;
  // Title and id are dependencies because the button's handler holds them; without them it would
  // share those of an earlier render. Setting undefined takes the button away.
  useEffect(() => {
    const share = () =>
      navigation.navigate('PublishTimeLine', { type: 'SURVEY', data: { title, source: id, image: '' } });
    navigation.setOptions({
      headerRight: isPublished ? <IconButton icon="fenxiang" label="分享" onPress={share} /> : undefined,
    });
  }, [navigation, isPublished, title, id]);

  // The reporter may go on changing progress and files after publication, whereas the texts are
  // then fixed. For a published survey of one's own this is true and the next flag false; for
  // somebody else's both are false.
  const editableProgress = !id || survey.reporter === userId;
  const editable = !id || state === summaryStatus.draft;

  const form = useRef<FormHandle>(null);
  const save = async (isReleased: boolean) => {
    // Title and aim lose the blanks around them, the report is sent as typed. A report that is
    // null becomes empty text.
    const trimmed = { title: title.trim(), aim: aim.trim(), report: report ?? '' };
    // The trimmed text goes back into the fields as well, so the user sees what is checked and
    // sent, even after a refusal.
    setSurvey((before) => ({ ...before, ...trimmed }));
    const wrong = surveyProblem(trimmed, isReleased);
    if (wrong) return form.current?.refuse(wrong);
    const send = async () => {
      const saved = await saveSurvey(id, isReleased, { ...trimmed, attachments: files, reporter: userId, progress });
      // Cleared only once the server has answered; if the saving throws, the question on leaving
      // still comes.
      unsaved.current = false;
      const now = isReleased ? summaryStatus.release : summaryStatus.draft;
      // With the id the next save is no longer a new one. The reporter has to be set along with
      // it: an id without one would make the survey look like somebody else's and take the buttons
      // away.
      setSurvey((before) => ({ ...before, id: saved, state: now, reporter: userId }));
    };
    return sent(isReleased ? '正在发布...' : '正在保存...', send, isReleased ? '发布成功!' : '保存成功!', {
      isNew: !id,
    });
  };
  const chooseStage = () =>
    Action.showActionSheetWithOptions({ options: stages.map(({ label }) => label) }, (chosen) => {
      // An answer outside the list, as for a closed sheet, changes nothing and doesn't mark the
      // survey as unsaved.
      if (stages[chosen]) change({ progress: stages[chosen].key });
    });

  // One line for title and aim, as a field or as fixed text. The field's name becomes the key of
  // the change, so typing "A" under aim merges { aim: "A" }.
  const line = (label: string, field: 'title' | 'aim', text: string) =>
    editable ? (
      <LabeledTextInput
        label={label}
        placeholder="请输入(64个字符以内)"
        value={text}
        onChangeText={(typed) => change({ [field]: typed })}
      />
    ) : (
      <FieldRow label={label}>
        <Text style={styles.fixed}>{text}</Text>
      </FieldRow>
    );
  // After publication a single button remains, and it passes true: with false the save would set
  // the survey back to a draft.
  return (
    <RequestStatusView {...view}>
      <Form ref={form}>
        <FormPart about="调研主题">{line('调研主题', 'title', title)}</FormPart>
        <FormPart about="调研对象">{line('调研对象', 'aim', aim)}</FormPart>
        <FormPart about="调查研究">
          <View style={styles.report}>
            <Text style={themeText.title}>调查研究</Text>
            {editable ? (
              <PlainTextInput
                multiline
                accessibilityLabel="调查研究"
                placeholder="请输入调查研究(2000个字符以内)"
                value={report ?? ''}
                onChangeText={(typed) => change({ report: typed })}
                style={styles.input}
              />
            ) : (
              <Text style={styles.text} selectable>
                {report}
              </Text>
            )}
          </View>
        </FormPart>
        <SelectCell
          title="当前进度"
          value={getProgress(progress).label}
          showRightArrow={editableProgress}
          onPress={editableProgress ? chooseStage : undefined}
        />
        <FilesRow files={files} onChange={editableProgress ? (attachments) => change({ attachments }) : undefined} />
      </Form>
      {editableProgress && (
        <ActionBar
          actions={
            editable
              ? [
                  { title: '存为草稿', hollow: true, onPress: () => save(false) },
                  { title: '发布', onPress: () => save(true) },
                ]
              : [{ title: '保存', onPress: () => save(true) }]
          }
        />
      )}
    </RequestStatusView>
  );
}

/**
 * The report's field has a fixed height for writing, while the text for reading has none and grows
 * with its content.
 */
const styles = StyleSheet.create({
  fixed: { ...themeText.reading, flex: 1, paddingVertical: 15 },
  report: {
    gap: themeVars.space_md,
    marginVertical: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  input: { ...themeText.reading, height: 200, padding: 0, textAlignVertical: 'top' },
  text: themeText.reading,
});
