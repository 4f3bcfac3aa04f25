/*
 * Shows a measure, or edits a copy of it when `editable` is set. The fields start from
 * `detailData` and live in local state; `summit` checks them, hands the whole measure to
 * `detailChanged` and goes back. Attachments are handled on `ModalUploadFilePage`, which reports
 * its list into the state here. A text of all the fields, taken at the first render, tells whether
 * there is a change to ask about on leaving.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import type { AttachmentFile } from '~/component/attachments/attachments';
import { NavBar } from '~/component/bars/NavBar';
import { FieldRow } from '~/component/fields/FieldRow';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledDateTimeField } from '~/component/fields/LabeledDateTimeField';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { ListCell } from '~/component/rows/ListCell';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';

/** One measure that puts a problem right. */
export interface RectificationMeasure {
  /**
   * Called `theme` inside the page and in its checks.
   */
  title: string;
  content: string;
  /** `content` is the file's path on the server. */
  files: { content: string; name: string }[];
  time: Date;
}

export interface MeasureParams {
  /**
   * May be partly filled or left out: missing texts start as '', missing files as an empty list
   * and a missing time as the present. `time` may also be a number of milliseconds.
   */
  detailData?: Partial<Omit<RectificationMeasure, 'time'>> & { time?: Date | number };
  editable?: boolean;
  detailChanged?: (measure: RectificationMeasure) => void;
}

const longestTheme = 64;
const longestContent = 1800;

/**
 * Gives the first thing that is wrong, or undefined when the measure may be handed over. The title
 * is checked before the content, so with both empty the message is about the title.
 */
const complaint = (theme: string, content: string): string | undefined => {
  if (!theme) return '主题不能为空';
  // The limit itself is allowed: 64 passes, 65 doesn't. `length` counts UTF-16 units, so most
  // emoji count as two or more.
  if (theme.length > longestTheme) return `主题不能超过${longestTheme}个字符`;
  if (content.length > longestContent) return `内容不能超过${longestContent}字`;
  return content ? undefined : '内容不能为空';
};

/** Shows or edits a rectification measure, which its opener keeps. */
export default function RectifierDetail({ navigation, params }: PageProps<'RectifierDetail'>) {
  const { detailData = {}, editable = false, detailChanged } = params;
  const [theme, setTheme] = useState(detailData.title ?? '');
  const [content, setContent] = useState(detailData.content ?? '');
  // Worked out once, so "now" doesn't move on with later renders. `??` lets a time of 0 stand as a
  // real time.
  const [startDate, setStartDate] = useState(() => new Date(detailData.time ?? Date.now()));
  // The measure keeps a file's path in `content`, the attachment page in `url`. `summit` turns the
  // names back.
  const [files, setFiles] = useState(() =>
    (detailData.files ?? []).map((file) => ({ url: file.content, name: file.name })),
  );

  const form = useRef<FormHandle>(null);
  // Compared as text, so equal values count as equal even in new objects: a field that is changed
  // and then put back leaves nothing to ask about.
  const now = JSON.stringify({ theme, content, startDate, files });
  // Without a setter the state keeps the text of the first render, whatever is typed later.
  const [before] = useState(now);
  // "取消" closes it at once.
  useLeaveQuestion(({ source }) => source !== navigation.state.key && now !== before);
  const summit = () => {
    const wrong = complaint(theme, content);
    // The page stays open with everything typed, and the opener gets nothing.
    if (wrong) return form.current?.refuse(wrong);
    Keyboard.dismiss();
    const attached = files.map(({ url, name }) => ({ content: url, name }));
    // The opener gets the measure before the page goes back. What was typed is trimmed nowhere and
    // arrives as it stands.
    detailChanged?.({ title: theme, content, files: attached, time: startDate });
    navigation.goBack();
  };

  // Works for reading too: `editable` goes along, so the attachment page knows which of the two it
  // is.
  const openFiles = () =>
    navigation.navigate('ModalUploadFilePage', {
      title: '附件',
      files,
      editable,
      // Keeps the two fields that `files` started with. Anything more would make `now` differ from
      // `before` though no file had changed. The opener of this page learns of the new list only
      // through `summit`.
      filesChanged: (list: AttachmentFile[]) => setFiles(list.map(({ url, name }) => ({ url, name }))),
    });

  return (
    <View style={styles.page}>
      <NavBar title="整改措施" leftTitle="取消" rightTitle={editable ? '完成' : undefined} rightOnPress={summit} />
      <Form ref={form}>
        <FormPart about="主题">
          {editable ? (
            <LabeledTextInput
              label="主题"
              placeholder={`请输入(${longestTheme}个字符以内)`}
              value={theme}
              onChangeText={setTheme}
            />
          ) : (
            <FieldRow label="主题">
              <Text style={styles.theme}>{theme}</Text>
            </FieldRow>
          )}
        </FormPart>
        <LabeledDateTimeField label="时间" value={startDate} disabled={!editable} onChange={setStartDate} />
        <FormPart about="内容">
          <View style={styles.content}>
            <Text style={styles.heading}>内容</Text>
            {editable ? (
              <TextInput
                multiline
                style={[styles.text, styles.input]}
                accessibilityLabel="内容"
                placeholder={`请输入(${longestContent}个字符以内)`}
                placeholderTextColor={themeVars.color_text_light_grey}
                underlineColorAndroid="transparent"
                value={content}
                onChangeText={setContent}
              />
            ) : (
              <Text style={styles.text}>{content}</Text>
            )}
          </View>
        </FormPart>
        <ListCell
          title="附件"
          rightTitle={files.length ? `共${files.length}个附件` : '未选择附件'}
          titleStyle={styles.plain}
          rightTitleStyle={[styles.plain, styles.count]}
          showRightArrow
          style={styles.files}
          onPress={openFiles}
        />
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  theme: { ...themeText.reading, flex: 1, paddingVertical: 15 },
  content: {
    marginVertical: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  heading: themeText.title,
  text: { ...themeText.reading, marginTop: themeVars.space_md, textAlign: 'justify' },
  input: { height: 200, padding: 0, textAlignVertical: 'top' },
  plain: { fontWeight: 'normal' },
  count: themeText.secondary,
  files: { minHeight: 64 },
});
