import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { CachedImage } from '~/component/CachedImages';
import { prepared } from '~/component/prepared';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { isAllowEdit } from '~/container/members/branch/ownBranch';
import { getBaseConfig } from '~/core/environment';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { getDictionary, getMember, type DictionaryEntry } from '../api';

const flat = (entries: DictionaryEntry[]): DictionaryEntry[] =>
  entries.flatMap((entry) => [entry, ...flat(entry.children ?? [])]);
const dayOf = (time?: number) => timeText(time, 'YYYY-MM-DD');

/** What is recorded of a member. */
export default function DYInfoShowPage({ navigation, params: { id = '' } }: PageProps<'DYInfoShowPage'>) {
  const tags = useRef<DictionaryEntry[] | undefined>(undefined);
  const read = async () => {
    tags.current ??= flat(await getDictionary('tag'));
    return getMember(id);
  };
  const { record, view } = useRecord(read, { shows: 'member' });

  const tagOf = (code?: string) => (code ? tags.current?.find(({ codeId }) => codeId === code) : undefined);
  const edit = async () => {
    if (view.status !== 'success') return;
    // It may have been amended meanwhile, here or by somebody else: the form would write back what stood there before.
    const current = await prepared('加载中...', read);
    if (!current) return;
    const { userName, loginName, gender, identity, cellphone, workplace } = current;
    const member = current.member ?? {};
    const tag = tagOf(member.tag);
    navigation.navigate('AddDYInformationPage', {
      userName,
      loginName,
      gender,
      identity,
      cellphone,
      workplace,
      memberId: current.id || id,
      headUrl: member.picture ?? '',
      joinDate: member.dateOfProbationaryMember,
      changeDate: member.dateOfOfficialMember,
      category: member.category ?? '',
      org: { name: member.orgName ?? '', id: member.partyBranch ?? '' },
      job: { name: member.jobChar ?? '', id: member.job ?? '' },
      dyType: tag && { name: tag.codeName, id: tag.codeId },
      isEdit: true,
    });
  };
  const [mayEdit] = useState(() => isAllowEdit(store.getState().myMes));
  useHeaderButton(mayEdit ? '编辑  ' : '', edit);
  if (!record || view.status !== 'success') return <RequestStatusView {...view} />;

  const member = record.member ?? {};
  const groups: [string, string | undefined][][] = [
    [
      ['登录名', record.loginName],
      ['身份证号', record.identity],
      ['手机号', record.cellphone],
      ['工作单位', record.workplace],
      ['工作岗位', member.jobChar],
    ],
    [
      ['人员类别', member.category],
      ['党员类别', tagOf(member.tag)?.codeName],
      ['入党日期', dayOf(member.dateOfProbationaryMember)],
      ['转正日期', dayOf(member.dateOfOfficialMember)],
      ['所属党支部', record.belongOrgName],
    ],
  ];
  const isMan = record.gender === '男';
  return (
    <ScrollView>
      <View style={styles.head}>
        <CachedImage
          source={{ uri: member.picture && getBaseConfig() + member.picture }}
          fallbackSource={require('~/images/head_88x88.png')}
          style={styles.picture}
        />
        <Text style={styles.name}>{record.userName}</Text>
        <Text accessibilityLabel={isMan ? '男' : '女'} style={[styles.gender, !isMan && styles.woman]}>
          {isMan ? '♂' : '♀'}
        </Text>
      </View>
      {groups.map((rows, place) => (
        <View key={place} style={styles.group}>
          {rows.map(([label, value]) => (
            <View key={label} style={styles.row}>
              <Text style={themeText.title}>{label}</Text>
              <Text style={styles.value}>{value || '暂无记录'}</Text>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: 80, height: 80, borderRadius: 5, overflow: 'hidden' },
  name: { ...themeText.title, flexShrink: 1, fontWeight: 'bold' },
  gender: { ...themeText.title, flexShrink: 0, color: themeVars.color_tag_done },
  woman: { color: themeVars.color_brand },
  group: { marginTop: 10, backgroundColor: themeVars.color_fill },
  row: {
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  value: { ...themeText.secondary, flex: 1, textAlign: 'right' },
});
