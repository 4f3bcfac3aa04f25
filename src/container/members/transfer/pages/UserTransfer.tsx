/*
 * Collects a target branch and an explanation and sends them as an application for a transfer. The
 * range decides where the target comes from: inside the system it is the id picked through
 * useBranchSearch, outside it is a name typed by hand, and both are sent as targetOrgId. submit
 * checks target and explanation in turn, sends, and leaves the page when that succeeded.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { KindChoice } from '~/component/fields/KindChoice';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { sent } from '~/component/sent';
import { mineTypes } from '~/container/mine/types';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { TransferBody } from '../api';
import { TargetBranch } from '../components/TargetBranch';
import { useBranchSearch } from '../useBranchSearch';

/**
 * Goes by way of the store: the saga that handles this type calls applyForTransfer with the body.
 */
const transferOrg = (body: TransferBody) => store.dispatch(loadAsync(mineTypes.TRANSFER_ORG, body));

/** Applies to belong to another branch. */
export default function UserTransfer({ navigation }: PageProps<'UserTransfer'>) {
  const { userName, belongOrgName } = useStoreState(({ myMes }) => myMes);
  // The search is held here and not in TargetBranch, which unmounts when the range turns external;
  // so text and choice are still there on switching back.
  const branch = useBranchSearch();
  const [flowRange, setFlowRange] = useState('INTERNAL');
  const [targetOrgId, setTargetOrgId] = useState('');
  const [remark, setRemark] = useState('');
  // Each of the three counts as something to lose, even a search text from which no branch was
  // picked.
  const leave = useLeaveQuestion(() => !!(remark || targetOrgId || branch.text));
  useHeaderButton('历史记录', () => navigation.navigate('UserTransferList'));
  const isExternal = flowRange === 'EXTERNAL';

  const form = useRef<FormHandle>(null);
  const submit = async () => {
    // Only the source that belongs to the current range is read. Whoever picks a branch inside the
    // system and then switches to 'EXTERNAL' has to type a name before submitting, since the
    // picked id is not used there.
    const target = isExternal ? targetOrgId : branch.chosenId;
    // A name made of blanks trims to nothing and is refused; one that passes is sent as it was
    // typed.
    if (!String(target).trim()) return form.current?.refuse('请选择或填写所要转入的支部');
    if (!remark) return form.current?.refuse('请填写转移说明');
    // 250 passes, 251 is refused.
    if (remark.length > 250) return form.current?.refuse('转移说明内容不能超过250字符');
    const send = () => transferOrg({ flowRange, remark, targetOrgId: target });
    // After a failure leave is not called, so the page stays with everything that was entered.
    return (await sent('正在提交', send, '申请提交成功', { isNew: true })) && leave();
  };
  return (
    <Form ref={form}>
      <ListItemRow title={`党员姓名：${userName ?? ''}`} titleStyle={styles.plain} splitHeight={1} />
      <KindChoice
        caption="流动范围："
        labels={['系统内', '系统外']}
        isSecond={isExternal}
        onChange={(second) => {
          if (second === isExternal) return; // the name that was typed stays
          setFlowRange(second ? 'EXTERNAL' : 'INTERNAL');
          // Clears the typed name on a real change of range only; a tap on the kind already chosen
          // has returned above.
          setTargetOrgId('');
        }}
      />
      <LabeledTextInput label="原党支部：" value={belongOrgName ?? ''} editable={false} />
      <FormPart about="支部">
        {isExternal ? (
          <LabeledTextInput
            label="转入支部："
            placeholder="请输入目标党支部"
            clearable
            value={targetOrgId}
            onChangeText={setTargetOrgId}
          />
        ) : (
          <TargetBranch branch={branch} />
        )}
      </FormPart>
      <FormPart about="转移说明">
        <Text style={styles.caption}>转移说明(必填)：</Text>
        <PlainTextInput
          multiline
          value={remark}
          onChangeText={setRemark}
          placeholder="请填写转移说明(250字符以内)"
          style={styles.remark}
        />
      </FormPart>
      <PrimaryButton title="提交" style={styles.button} onPress={submit} />
    </Form>
  );
}

const styles = StyleSheet.create({
  plain: { fontWeight: 'normal' },
  caption: { ...themeText.title, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  remark: {
    ...themeText.reading,
    height: 8 * 24 + 2 * themeVars.space_md,
    paddingVertical: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
  button: { margin: themeVars.space_xl },
});
