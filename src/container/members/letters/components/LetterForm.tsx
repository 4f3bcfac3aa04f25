/*
 * Edits a letter and saves it as a draft or sends it. The fields start from the letter in the
 * handle and then live in local state, until save checks them and passes them to saveLetter. The
 * id that comes back is put into the handle, so the next save updates the same letter. After
 * sending, the handle is renewed as well; after a draft the user goes on writing.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { sent } from '~/component/sent';
import { TagView } from '~/component/text/TagView';
import { themeText, themeVars } from '~/theme/theme';
import { saveLetter, type LetterBody } from '../api';
import type { LetterHandle } from '../useLetter';
import { LetterFiles } from './LetterFiles';

interface LetterFormProps {
  handle: LetterHandle;
  /** Whether something was typed since the last save. */
  setUnsaved: (unsaved: boolean) => void;
}

/** Writes a letter to the secretary. */
export function LetterForm({ handle, setUnsaved }: LetterFormProps) {
  const { letter, types, renew, look } = handle;
  // The letter is read into state at mount only. A later change of handle.letter doesn't reach
  // these four fields unless the form is mounted anew.
  const [title, setTitle] = useState(letter.title ?? '');
  const [content, setContent] = useState(letter.content ?? '');
  const [chosen, setChosen] = useState(letter.typeList ?? []);
  const [files, setFiles] = useState(letter.fileList ?? []);

  const form = useRef<FormHandle>(null);
  // Returns the first problem found, or undefined if the letter may go. The title is measured
  // without its outer blanks, as it will be sent, the content as typed. The limits themselves are
  // allowed: 64 characters pass and 65 don't, and 1800 pass where 1801 are refused. Length counts
  // UTF-16 units, so many emoji count as two.
  const problem = (): string | undefined => {
    if (!title.trim()) return '主题不能为空';
    if (!chosen.length) return '类别不能为空';
    if (!content) return '内容不能为空';
    if (title.trim().length > 64) return '主题不能超过64个字符';
    return content.length > 1800 ? '内容不能超过1800字' : undefined;
  };
  // A draft has to pass the same checks as a letter that is sent. Nothing is requested while a
  // problem remains.
  const save = async (status: LetterBody['status']) => {
    const wrong = problem();
    if (wrong) return form.current?.refuse(wrong);
    const isSent = status === 'release';
    const send = async () => {
      // The form has no inputs for phone and mail. They are taken from the loaded letter and sent
      // along, so that saving doesn't replace them with empty texts.
      const id = await saveLetter(handle.id, {
        title: title.trim(),
        content,
        typeIds: chosen.map(({ id }) => id),
        file: files,
        phone: letter.phone?.trim() ?? '',
        mail: letter.mail?.trim() ?? '',
        status,
      });
      // Needed before the next save: with an empty id that one would go out as yet another new
      // letter.
      handle.setId(id);
      // Reached only once saveLetter has succeeded; if it throws, the mark for unsaved text stays.
      setUnsaved(false);
      // Comes after setId. A draft isn't renewed.
      if (isSent) await renew();
    };
    const [waiting, done] = isSent ? ['正在发布...', '发布成功!'] : ['正在保存...', '保存成功!'];
    // It may be out already, though its reply was lost.
    return sent(waiting, send, done, { isNew: !handle.id, onRefusal: look });
  };
  return (
    <View style={styles.page}>
      <Form ref={form}>
        <FormPart about="主题">
          <LabeledTextInput
            label="主题"
            placeholder="请输入(64个字符以内)"
            value={title}
            onChangeText={(text) => {
              setTitle(text);
              setUnsaved(true);
            }}
          />
        </FormPart>
        <FormPart about="类别">
          <Text style={styles.caption}>信件类别</Text>
          <View style={styles.types}>
            {types.map((type) => {
              // Compares ids because the chosen types may come from the letter and those listed
              // from the handle, so equal types can be different objects.
              const isChosen = chosen.some(({ id }) => id === type.id);
              return (
                <TagView
                  key={type.id}
                  title={type.name}
                  selected={isChosen}
                  onPress={() =>
                    setChosen((list) => (isChosen ? list.filter(({ id }) => id !== type.id) : [...list, type]))
                  }
                />
              );
            })}
          </View>
        </FormPart>
        <FormPart about="内容">
          <Text style={styles.caption}>信件内容</Text>
          <PlainTextInput
            multiline
            accessibilityLabel="信件内容"
            placeholder="请输入"
            value={content}
            onChangeText={(text) => {
              // Typing sets the mark each time; a successful save takes it away.
              setContent(text);
              setUnsaved(true);
            }}
            style={styles.content}
          />
        </FormPart>
        <LetterFiles files={files} onChange={setFiles} />
      </Form>
      <ActionBar
        actions={[
          { title: '草稿', hollow: true, onPress: () => save('draft') },
          { title: '发送', onPress: () => save('release') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  caption: {
    ...themeText.title,
    paddingTop: themeVars.space_xl,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  types: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  content: {
    ...themeText.reading,
    height: 200,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
});
