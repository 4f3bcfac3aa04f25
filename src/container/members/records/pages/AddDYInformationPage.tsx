import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { IconButton } from '~/component/buttons/IconButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { Toast } from '~/component/LGWidget/Toast';
import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { Head } from '~/component/pictures/Head';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { getBaseConfig } from '~/core/environment';
import { mobileNumber } from '~/core/mobileNumber';
import { changeStoredProfile, GET_MY_MESSAGE } from '~/core/profile';
import { failureText } from '~/core/request/failure';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { host } from '~/platform/host';
import { onHostEvent } from '~/platform/hostEvents';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { getFirstBranch, getMember } from '../api';
import { problemOf, saveRecord, type Choice, type RecordForm } from '../saveRecord';

const earliest = new Date(1960, 2, 1).getTime();
const options = (...texts: string[]) => texts.map((value) => ({ label: value, value }));
const genders = options('男', '女');
const categories = options('正式党员', '预备党员');

/** The number on a scanned card; nothing where the scanner answered with none at all. */
function scanned(json = ''): { identity?: string } {
  try {
    const card = JSON.parse(json) as { identity?: string } | null;
    return card ? { identity: card.identity ?? '' } : {};
  } catch {
    return {};
  }
}

/** Adds a member to the branch, with a login of his own, or amends what is recorded of him. */
export default function AddDYInformationPage({ navigation, params }: PageProps<'AddDYInformationPage'>) {
  const { isEdit = false, memberId = '', headUrl = '', ...given } = params;
  const [form, setForm] = useState<RecordForm>(() => ({
    userName: given.userName ?? '',
    gender: given.gender ?? '',
    loginName: given.loginName ?? '',
    password: '',
    identity: given.identity ?? '',
    cellphone: given.cellphone ?? '',
    workplace: given.workplace ?? '',
    category: given.category ?? '',
    dyType: given.dyType,
    job: given.job,
    org: given.org?.id ? given.org : undefined,
    joinDate: given.joinDate,
    changeDate: given.changeDate,
    picture: headUrl,
    picked: '',
  }));
  const [latest] = useState(Date.now);
  const change = (changes: Partial<RecordForm>) => setForm((before) => ({ ...before, ...changes }));
  const { leave, askToLeave } = useFormLeaving();

  const loadBranch = useCallback(async () => {
    try {
      const org = await getFirstBranch();
      if (org) setForm((before) => ({ ...before, org }));
    } catch (error) {
      if (navigation.isOpen()) Toast.fail(failureText(error));
    }
  }, [navigation]);
  const hasBranch = !!given.org?.id;
  useEffect(() => {
    if (!hasBranch) void loadBranch();
  }, [hasBranch, loadBranch]);
  useEffect(() => onHostEvent('NativeEvent_IDCardScanEnd', (json) => change(scanned(json))), []);

  const isNumberTyped = useRef(false);
  const fields = useRef<FormHandle>(null);
  const save = async () => {
    const problem = problemOf(form, !isEdit);
    if (problem) return fields.current?.refuse(problem);
    let photoProblem: string | undefined;
    let { cellphone, picture } = form;
    const send = async () => {
      if (isEdit) {
        // members change their numbers and photos themselves: those that were read may be out of date by now
        const now = await getMember(memberId);
        if (!isNumberTyped.current) cellphone = now.cellphone ?? '';
        if (picture === headUrl) picture = now.member?.picture ?? '';
      }
      photoProblem = await saveRecord(isEdit ? memberId : '', { ...form, cellphone, picture });
    };
    const done = isEdit ? '修改成功' : '新建成功';
    if (!(await sent('正在保存...', send, done, { isNew: !isEdit }))) return undefined;
    if (memberId === store.getState().myMes.id) {
      const { userName, gender, identity, workplace } = form;
      await changeStoredProfile({ userName, gender, identity, cellphone, workplace });
      void store.dispatch(loadAsync(GET_MY_MESSAGE));
    }
    if (photoProblem) Toast.info(`${done}，但照片未能上传：${photoProblem}`);
    return leave(1000);
  };
  useHeaderButton('保存', save, askToLeave);

  const typed = (
    label: string,
    field: 'userName' | 'loginName' | 'password' | 'workplace',
    placeholder = '请输入',
    maxLength?: number,
  ) => (
    <FormPart about={label}>
      <LabeledTextInput
        label={label}
        placeholder={placeholder}
        maxLength={maxLength}
        secureTextEntry={field === 'password'}
        value={form[field]}
        onChangeText={(text) => change({ [field]: text })}
      />
    </FormPart>
  );
  const chosen = (title: string, field: 'dyType' | 'job', more = {}) => (
    <SelectCell
      title={title}
      value={form[field]?.name}
      onPress={() =>
        navigation.navigate('ChooseDYTypePage', {
          ...more,
          selectMode: SELECTMODE.SINGLE,
          selectedParty: form[field]?.id ? [form[field]] : [],
          selectParty: (node) => {
            if (node) change({ [field]: node as Choice });
          },
        })
      }
    />
  );
  const photo = form.picked || (form.picture && getBaseConfig() + form.picture);
  return (
    <Form ref={fields}>
      <ListItemRow
        title="个人照片"
        titleStyle={styles.plain}
        splitHeight={1}
        showRightArrow
        rightComponent={<Head address={photo} />}
        onPress={() =>
          navigation.navigate('ChooseAvatarPage', {
            url: photo,
            isAllowDelete: true,
            isHaveContent: !!photo,
            chooseCompleteBlock: (picked) => change(picked ? { picked } : { picked, picture: '' }),
          })
        }
      />
      {typed('姓名', 'userName', undefined, 16)}
      <FormPart about="性别">
        <SelectField
          label="性别"
          placeholder="请选择"
          isShowSelectIcon
          options={genders}
          isShowDefault={!!form.gender}
          defaultContentOption={form.gender}
          onChange={({ value }) => change({ gender: value })}
        />
      </FormPart>
      <View style={styles.gap} />
      {!isEdit && typed('登录名', 'loginName', '4-32位，数字、字母、下划线组合', 32)}
      {!isEdit && typed('登录密码', 'password', '6-20位，数字、大小写字母组合', 20)}
      <FormPart about="身份证">
        <View style={styles.identity}>
          <LabeledTextInput
            label="身份证"
            placeholder="请输入"
            value={form.identity}
            onChangeText={(text) => change({ identity: text.replace(/\s/g, '') })}
            containerStyle={styles.grow}
          />
          <IconButton
            icon="scan"
            label="扫描身份证"
            color={themeVars.color_text_dark_gray}
            onPress={() => callOnceInInterval(() => host.RTModule.RNOpenIDCard())}
          />
        </View>
      </FormPart>
      <LabeledTextInput
        label="手机号"
        placeholder="请输入"
        keyboardType="numeric"
        value={form.cellphone}
        onChangeText={(text) => {
          isNumberTyped.current = true;
          change({ cellphone: mobileNumber(text, form.cellphone) });
        }}
      />
      {typed('工作单位', 'workplace')}
      <View style={styles.gap} />
      <FormPart about="人员类别">
        <SelectField
          label="人员类别"
          placeholder="请选择"
          isShowSelectIcon
          options={categories}
          isShowDefault={!!form.category}
          defaultContentOption={form.category}
          onChange={({ value }) => change({ category: value })}
        />
      </FormPart>
      {chosen('党员类别', 'dyType')}
      {chosen('工作岗位', 'job', { type: 'job', title: '工作岗位' })}
      {/* not for choosing; a tap looks for the branch again where it couldn't be had */}
      <FormPart about="党支部">
        <SelectCell
          title="所在党支部"
          value={form.org?.name}
          showRightArrow={false}
          onPress={form.org ? undefined : loadBranch}
        />
      </FormPart>
      <DateTimePickerField
        label="入党日期"
        mode="date"
        value={form.joinDate}
        minDate={earliest}
        maxDate={latest}
        onChange={(date) => change({ joinDate: date.getTime() })}
      />
      <DateTimePickerField
        label="转正日期"
        mode="date"
        value={form.changeDate}
        minDate={earliest}
        maxDate={latest}
        onChange={(date) => change({ changeDate: date.getTime() })}
      />
    </Form>
  );
}

const styles = StyleSheet.create({
  plain: { fontWeight: 'normal' },
  gap: { height: 10 },
  identity: { flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill },
  grow: { flex: 1 },
});
