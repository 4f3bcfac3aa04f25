/*
 * Shows one level of the grades: all companies at the top, or the people and departments right
 * below a company or department. The params decide which, and tapping a company or department
 * navigates to this same page with the params of the level below, until a person leads to the
 * detail page. The loaded lists are merged into one array of rows, each marked by its kind. Below
 * the top a search over the whole company lies above the list and draws people with the same row
 * function.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { RowList } from '~/component/lists/RowList';
import { IconFont } from '~/component/pictures/IconFont';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getCompanies, getLevel, placeOf, type CompanyGrade, type EvaluationLevel, type PersonGrade } from '../api';
import { GradeRow } from '../components/GradeRow';
import { PersonSearch } from '../components/PersonSearch';
import { hasNoGrade } from '../shares';

/**
 * At the top just `companies` is set; further down it is missing and the inherited lists are
 * filled.
 */
interface Level extends EvaluationLevel {
  companies?: CompanyGrade[];
}

/** How the people of companies are judged on average: level by level down to each of them. */
export default function DFEvaluateDepartmentPage({ navigation, params }: PageProps<'DFEvaluateDepartmentPage'>) {
  const { isSunPage = false, companyId = '', departmentId = '' } = params;
  // A lower level with neither id has nothing to ask for.
  const isNowhere = isSunPage && !companyId && !departmentId;
  const { record: level = {}, view } = useRecord(async (): Promise<Level> => {
    // Comes first, as `getLevel` would otherwise build a path from an empty id.
    if (isNowhere) return {};
    return isSunPage ? getLevel(companyId, departmentId) : { companies: await getCompanies() };
  });
  const [searching, setSearching] = useState(false);
  // An effect, so that the toast appears once and not again with every render, for instance when
  // the search opens.
  useEffect(() => {
    if (isNowhere) Toast.info('查无此部门');
  }, [isNowhere]);

  // Opening a company leaves `departmentId` out, which makes `getLevel` ask by company on the next
  // level.
  const openLevel = (below: { companyId: string; departmentId?: string }) =>
    navigation.navigate('DFEvaluateDepartmentPage', { isSunPage: true, ...below });
  const person = ({ userId, name, grade, logo }: PersonGrade) => (
    <GradeRow
      isPerson
      title={name}
      subTitle={placeOf(level)}
      grade={grade}
      picture={logo}
      onPress={() => navigation.navigate('DFEvaluateDetailPage', { userId })}
    />
  );
  // The kind in front of the id keeps a user 5 and a department 5 apart. People come before
  // departments, and the second property tells `renderItem` what the row is.
  const rows = [
    ...(level.companies ?? []).map((company) => ({ key: `company ${company.id}`, company })),
    ...(level.users ?? []).map((user) => ({ key: `user ${user.userId}`, user })),
    ...(level.departments ?? []).map((department) => ({ key: `department ${department.id}`, department })),
  ];
  return (
    <View style={styles.page}>
      {isSunPage && (
        <View style={styles.strip}>
          <Touch style={styles.search} onPress={() => setSearching(true)}>
            <IconFont name="search" size={16} color={themeVars.color_text_light_grey} />
            <Text style={styles.hint}>搜索</Text>
          </Touch>
        </View>
      )}
      <RequestStatusView {...view}>
        <RowList
          data={rows}
          ListEmptyComponent={isSunPage ? null : <EmptyListView title="暂无内容" />}
          renderItem={({ item }) => {
            // The `in` checks also narrow the type: once users are dealt with, a row holds either
            // a company or a department.
            if ('user' in item) return person(item.user);
            const isCompany = 'company' in item;
            const { id, name, simpleName, grade } = isCompany ? item.company : item.department;
            // A company without a grade gets no handler and can't be opened, whereas a department
            // always can. Departments pass on the `companyId` of this page, because the search on
            // the next level needs it.
            return (
              <GradeRow
                title={simpleName || name}
                grade={grade}
                picture={isCompany ? item.company.avatar : item.department.logo}
                onPress={
                  isCompany
                    ? hasNoGrade(grade)
                      ? undefined
                      : () => openLevel({ companyId: id })
                    : () => openLevel({ companyId, departmentId: id })
                }
              />
            );
          }}
        />
      </RequestStatusView>
      <PersonSearch
        visible={searching}
        companyId={companyId}
        onClose={() => setSearching(false)}
        renderPerson={person}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { padding: themeVars.space_md },
  search: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_md,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  hint: { ...themeText.body, color: themeVars.color_text_grey },
});
