/*
 * Takes a description and optional pictures, uploads the pictures and then reports the wish as
 * completed. Leaving is guarded by a question that depends on what has been entered and on whether
 * the report has gone out. After a success that guard is lifted first, and the page closes a
 * second later.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import type { GridPicture } from '~/component/pictures/PictureGrid';
import { sent } from '~/component/sent';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { reportCompletion } from '../api';
import { PicturePickRow } from '../components/PicturePickRow';
import { uploadGridPictures } from '../uploadGridPictures';

/** Reports that a wish is fulfilled. */
export default function HelpParirsCompletePage({ navigation, params }: PageProps<'HelpParirsCompletePage'>) {
  const { id = '' } = params;
  const [completeDes, describe] = useState('');
  const [pictures, setPictures] = useState<GridPicture[]>([]);
  // Once true, it turns the condition of the question off, although the text and the pictures are
  // still in state.
  const [isSent, setSent] = useState(false);
  // The arrow in the bar closes it at once.
  const leave = useLeaveQuestion(
    ({ source }) => !isSent && source !== navigation.state.key && (!!completeDes || pictures.length > 0),
  );
  // The upload is awaited before the report is called, so a failed picture means that nothing is
  // reported. Without pictures the joined paths are an empty string.
  const send = async () => reportCompletion({ completeDes, id, completePic: await uploadGridPictures(pictures) });
  useHeaderButton('发布', async () => {
    // Only the description is required; this returns before anything is uploaded.
    if (!completeDes) return Toast.fail('描述不能为空');
    if (!(await sent('正在提交结果…', send, '发布成功', { seconds: 1 }))) return undefined;
    // Has to come before the leaving: the next render then passes a condition that is false, and
    // the wait leaves time for that render. The entered text would otherwise still count as
    // unsent.
    setSent(true);
    await wait(1000);
    return leave();
  });
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <Text style={styles.label}>描述(必填)</Text>
      <PlainTextInput
        multiline
        accessibilityLabel="描述"
        placeholder="请输入最多150个字"
        value={completeDes}
        onChangeText={describe}
        style={styles.text}
      />
      <PicturePickRow title={`上传照片(${pictures.length}/3)`} pictures={pictures} onChange={setPictures} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: themeVars.space_xl },
  label: {
    ...themeText.title,
    paddingTop: themeVars.space_xl,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  text: {
    ...themeText.reading,
    height: 160,
    padding: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
});
