/*
 * Edits, shows and deletes one row of a form. `values` holds a string for each field, matched by
 * position, and saving turns them into the result that is sent. `editable` switches between
 * filling in and looking at, and with it the pair of buttons. Two refs keep the row's id and
 * whether its content is stored; the leave question reads the latter.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { sent } from '~/component/sent';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { deleteFormRow, saveFormRow } from '../api';
import { FormField } from '../components/FormField';
import { formProblem, tableResult } from '../formValues';

const icon = require('~/images/attachment/file.png');

/** One row of a task's form: filled in, looked at, changed or taken away. */
export default function TaskTemplateDetail({ navigation, params }: PageProps<'TaskTemplateDetail'>) {
  const {
    taskId,
    tableName,
    tableTemplate: fields = [],
    tableTemplateValues: given,
    selfData,
    templateEditable,
  } = params;
  // Values are taken over if there are as many as fields, since both are matched by position. Two
  // values for three fields would leave it open which is absent, so all three start blank.
  const [values, setValues] = useState<string[]>(() =>
    given?.length === fields.length ? given : fields.map(() => ''),
  );
  // A row that came with values opens for looking at, a new one for filling in.
  const [editable, setEditable] = useState(!given);
  // Takes the id that saving returns, so that a save after 修改 refers to the same row and doesn't
  // count as new.
  const id = useRef(params.id ?? '');
  // A ref, because it has to hold at once: saving and deleting set it just before they leave the
  // page, and a state would still have its old value when the leave question reads it.
  const saved = useRef(!!given);
  useLeaveQuestion(() => !saved.current);

  const form = useRef<FormHandle>(null);
  /** One for both buttons: pressed together they would write two rows. */
  const save = useSingleRun(async (goOn: boolean) => {
    // Checked before anything is sent; a refused form stays as it is, still unsaved.
    const problem = formProblem(fields, values);
    if (problem) return form.current?.refuse(problem);
    const send = async () => {
      id.current = await saveFormRow(id.current, { taskId, tableResult: tableResult(fields, values) });
    };
    const done = goOn ? '保存成功，您可继续添加' : '保存成功';
    // `isNew` is worked out before `send` runs and fills the id.
    if (!(await sent('正在保存', send, done, { isNew: !id.current }))) return undefined;
    saved.current = true;
    if (goOn) {
      navigation.replace('TaskTemplateDetail', {
        taskId,
        tableName,
        tableTemplate: fields,
        selfData: true,
        templateEditable,
      });
    } else setEditable(false);
    return undefined;
  });
  const remove = async () => {
    if (!(await sent('正在删除', () => deleteFormRow(id.current), '删除成功'))) return;
    saved.current = true;
    navigation.goBack();
  };
  // From here on leaving asks again, even before a value has been altered.
  const change = () => {
    saved.current = false;
    setEditable(true);
  };
  const buttons = editable
    ? [
        { title: '保存', onPress: () => save(false) },
        { title: '保存并继续添加', onPress: () => save(true) },
      ]
    : [
        { title: '删除', hollow: true, onPress: remove },
        { title: '修改', onPress: change },
      ];
  // Fields may be alike in name, so their place serves as key and as address: with ['a', 'b'],
  // typing 'c' at place 1 gives ['a', 'c'].
  return (
    <View style={styles.page}>
      <NavBar title="添加数据" />
      <Form ref={form} style={styles.page}>
        <SectionTitle leftComponent={<Image source={icon} style={styles.sign} />} title={tableName} />
        {fields.map((field, place) => (
          <FormPart key={place} about={values[place] ? field.name : '不能为空'}>
            <FormField
              field={field}
              value={values[place] ?? ''}
              editable={editable}
              onChange={(value) => setValues((before) => before.map((other, at) => (at === place ? value : other)))}
            />
          </FormPart>
        ))}
      </Form>
      {selfData && templateEditable && (
        <View style={styles.bar}>
          {buttons.map((button) => (
            <PrimaryButton key={button.title} {...button} style={styles.button} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  sign: { width: 24, height: 24 },
  bar: { flexDirection: 'row', gap: themeVars.space_lg, padding: themeVars.space_lg },
  button: { flex: 1 },
});
