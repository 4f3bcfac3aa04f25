/*
 * Collects a booking's name, times, to-do flag and members, then sends it. The form patches
 * values; the add-person page gets persons along with setPersons and replaces the list through it,
 * while the table below removes one person at a time. The button stays disabled until a name, both
 * times and enough members are there, and then runs handAppointment. After a success the page is
 * left through the same leave that watches over entered data.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PressableBox } from '~/component/buttons/PressableBox';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { ask } from '~/component/popups/ask';
import { ListItem } from '~/component/rows/ListItem';
import { sent } from '~/component/sent';
import { AppText } from '~/component/text/AppText';
import { failureText } from '~/core/request/failure';
import { millToDate } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { AppointmentRequest, OutMemberRow } from '../api';
import { AppointmentForm } from '../components/AppointmentForm';
import { SimpleTable, type Column } from '../components/Table';
import { partyAppointmentTypes as types } from '../store';

/**
 * Serves both the hint beside the list title and the button's check, so the two can't drift apart.
 */
const fewest = 2;

/** Books a check-up for members of one's organisation. */
export default function ApplyOrder({ navigation }: PageProps<'ApplyOrder'>) {
  const orgName = useStoreState(({ myMes }) => myMes.orgs?.[0]?.orgName);
  const [persons, setPersons] = useState<OutMemberRow[]>([]);
  const [values, setValues] = useState<Partial<AppointmentRequest>>({ task: false });
  const { name, beginAt, endAt, task = false } = values;
  // Anything entered counts, a single member too. With the fields empty, task off and no members
  // the answer is false.
  const leave = useLeaveQuestion(() => !!(name || beginAt || endAt || task || persons.length));

  // The updater filters the list as it is when the question is answered, not as it was when the
  // question came up.
  const remove = ({ userId }: OutMemberRow) =>
    ask('提示信息', '确定删除人员？', [
      { text: '确定', onPress: () => setPersons((list) => list.filter((person) => person.userId !== userId)) },
      { text: '取消', style: 'cancel' },
    ]);
  const columns: Column<OutMemberRow>[] = [
    { field: 'userName', title: '姓名' },
    { field: 'lastAppointmentAt', title: '上次体检时间', render: (at) => millToDate(at) ?? '-' },
    {
      field: 'userId',
      title: '操作',
      // The button needs the whole person, so the value of userId is passed over.
      render: (_id, person) => (
        <PressableBox size="small" onPress={() => remove(person)}>
          <AppText style={styles.remove}>删除</AppText>
        </PressableBox>
      ),
    },
  ];
  const handAppointment = async () => {
    // The form raises an end picked before the start to the start itself, so that mistake arrives
    // here as equality: with a start of 1000, a picked end of 900 is held as 1000 and turned away.
    if (beginAt === endAt) return Toast.info('结束时间必须大于开始时间！');
    // The form turns a name of nothing but spaces into '', which keeps the button disabled. What
    // is left to trim here are spaces around a real name.
    const booking = { name: name?.trim(), beginAt, endAt, task, userIds: persons.map(({ userId }) => userId) };
    const send = () => store.dispatch(loadAsync(types.REQUEST_APPOINTMENT, booking));
    const onFailure = (error: unknown) => Toast.info(failureText(error));
    // Without a truthy answer the page stays open and keeps its entries for another try.
    if (!(await sent('正在预约...', send, undefined, { isNew: true, onFailure }))) return undefined;
    Toast.info('预约成功', 1);
    return leave();
  };
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        <Text style={styles.heading}>{orgName}，预约申请信息:</Text>
        <AppointmentForm values={values} onChange={(change) => setValues((held) => ({ ...held, ...change }))} />
        <ListItem
          title="人员清单"
          titleComponent={<Text style={themeText.secondary}>(最少{fewest}人)</Text>}
          rightComponent={<IconFont name="personAdd" color={themeVars.color_brand} />}
          style={styles.persons}
          onPress={() =>
            navigation.navigate('PhysicalAppointmentAddPerson', { selectedUser: persons, selectUser: setPersons })
          }
        />
        <SimpleTable columns={columns} data={persons} />
      </ScrollView>
      <PrimaryButton
        title="预约"
        disabled={!name || persons.length < fewest || !beginAt || !endAt}
        style={styles.button}
        onPress={handAppointment}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { ...themeText.secondary, padding: themeVars.space_xl },
  persons: { marginTop: themeVars.space_md },
  remove: { ...themeText.fact, color: themeVars.color_fill },
  button: { margin: themeVars.space_xl },
});
