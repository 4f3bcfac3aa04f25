/*
 * Edits a problem in a local copy and sends it as a draft or as a publication. Every field reports
 * through one function, which tells the page that something is unsaved and merges the change into
 * the copy. Saving checks the text first, then builds the body and sends it, and only a successful
 * sending lets the page close. The codes to choose from come with the handle, not from the form.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { sent } from '~/component/sent';
import { TagView } from '~/component/text/TagView';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { saveTrouble, type TroubleCode, type TroubleRecord } from '../api';
import { troubleProblem } from '../states';
import type { TroubleHandle } from '../useTrouble';
import { FilesRow } from './FilesRow';

interface ChipsProps {
  title: string;
  codes: readonly TroubleCode[];
  /**
   * An undefined entry matches no chip, so nothing is then shown as selected.
   */
  chosen: readonly (string | undefined)[];
  onPress: (code: string) => void;
}

/**
 * Keeps no choice of its own: it marks what it is given and reports the code that was pressed.
 * Whether one or several may be chosen is up to the caller, which is how the single source and the
 * many types share it.
 */
const Chips = ({ title, codes, chosen, onPress }: ChipsProps) => (
  <View style={styles.block}>
    <Text style={themeText.title}>{title}</Text>
    <View style={styles.chips}>
      {codes.map(({ codeId, codeName }) => (
        <TagView key={codeId} title={codeName} selected={chosen.includes(codeId)} onPress={() => onPress(codeId)} />
      ))}
    </View>
  </View>
);

interface TroubleFormProps {
  handle: TroubleHandle;
  id: string;
  onChange: () => void;
  /** All is sent: the page closes. */
  onSaved: () => void;
}

/** Writes down a problem. */
export function TroubleForm({ handle: { trouble, sources, types, look }, id, onChange, onSaved }: TroubleFormProps) {
  const userId = useStoreState(({ myMes }) => myMes.id);
  // The record is only the starting value. A later one from the handle doesn't overwrite what is
  // being typed as long as the form stays mounted.
  const [form, setForm] = useState<Partial<TroubleRecord>>(trouble);
  const change = (part: Partial<TroubleRecord>) => {
    onChange();
    // Merging into the latest state, not into that of this render, keeps both of two changes that
    // come before the next render.
    setForm((before) => ({ ...before, ...part }));
  };
  const { title = '' } = form;
  const source = form.source ?? '';
  const description = form.description ?? '';
  const kinds = form.types ?? [];
  const attachments = form.attachments ?? [];

  const fields = useRef<FormHandle>(null);
  // Both buttons end here; the flag picks the rules of the check, the texts and what is asked of
  // the server.
  const save = async (isReleased: boolean) => {
    const wrong = troubleProblem(title, description, isReleased);
    // A complaint goes to the form to be shown, and nothing is sent.
    if (wrong) return fields.current?.refuse(wrong);
    // Walking the known types, not the chosen codes, gives the server's order and drops codes it
    // no longer lists: with types A, B, C and the choice C, X, A the result is A, C.
    const chosen = types.flatMap(({ codeId }) => (kinds.includes(codeId) ? codeId : []));
    const body = { title, description, attachments, source, types: chosen, reporter: userId };
    // The body is built before, so what is sent is what was checked, even if the user types on
    // meanwhile.
    const send = () => saveTrouble(id, isReleased, body);
    const [waiting, done] = isReleased ? ['正在发布...', '发布成功!'] : ['正在保存...', '保存成功!'];
    // It may be out already, though its reply was lost.
    return (await sent(waiting, send, done, { isNew: !id, onRefusal: look })) && onSaved();
  };
  return (
    <>
      <Form ref={fields}>
        <FormPart about="问题标题">
          <LabeledTextInput
            label="问题标题"
            placeholder="请输入(64个字符以内)"
            value={title}
            onChangeText={(typed) => change({ title: typed })}
          />
        </FormPart>
        <Chips title="问题的来源" codes={sources} chosen={[source]} onPress={(code) => change({ source: code })} />
        <Chips
          title="问题的类别"
          codes={types}
          chosen={kinds}
          onPress={(code) =>
            change({ types: kinds.includes(code) ? kinds.filter((one) => one !== code) : [...kinds, code] })
          }
        />
        <FormPart about="调研概述">
          <View style={styles.block}>
            <Text style={themeText.title}>调研概述</Text>
            <PlainTextInput
              multiline
              accessibilityLabel="调研概述"
              placeholder="请输入调研概述"
              value={description}
              onChangeText={(typed) => change({ description: typed })}
              style={styles.input}
            />
          </View>
        </FormPart>
        <FilesRow files={attachments} onChange={(files) => change({ attachments: files })} />
      </Form>
      <ActionBar
        actions={[
          { title: '存为草稿', hollow: true, onPress: () => save(false) },
          { title: '发布', onPress: () => save(true) },
        ]}
      />
    </>
  );
}

/**
 * The negative margin lets the chips reach a little into the block's padding on both sides.
 */
const styles = StyleSheet.create({
  block: {
    gap: themeVars.space_md,
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -themeVars.space_sm },
  input: { ...themeText.reading, height: 160, padding: 0, textAlignVertical: 'top' },
});
