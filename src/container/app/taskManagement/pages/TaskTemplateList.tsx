/*
 * Lists the rows filled in for a task's form and opens them in 'TaskTemplateDetail'. A tapped row
 * passes its values and id along, and the values make that page start in its viewing state; the
 * button passes none, so it starts with blank fields to fill in.
 */
import { Image, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { SectionTitle } from '~/component/rows/SectionTitle';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { formRows } from '../api';
import { shownValue, valuesOf } from '../formValues';

const icon = require('~/images/attachment/file.png');

/** What was filled into the form of a task so far. */
export default function TaskTemplateList({ navigation, params }: PageProps<'TaskTemplateList'>) {
  const { taskId, tableName, tableTemplate = [], editable, seeAll } = params;
  // Shared by both ways to the detail page. `editable` travels as `templateEditable`, which that
  // page wants together with `selfData` before it shows its buttons; a new row therefore sets
  // `selfData` itself.
  const common = { taskId, tableName, tableTemplate, templateEditable: editable };
  return (
    <View style={styles.page}>
      <SectionTitle leftComponent={<Image source={icon} style={styles.sign} />} title={tableName} />
      <RefreshList
        {...formRows({ taskId, seeAll })}
        renewsOnReturn
        renderItem={({ item: row, index }) => {
          // The values follow the order of the template, so place 0 of both belongs together and
          // gives the text at the right. Titles count from one: index 0 reads 第1行.
          const values = valuesOf(row, tableTemplate);
          return (
            <ListItem
              title={`第${index + 1}行`}
              rightTitle={shownValue(tableTemplate[0], values[0])}
              rightTitleStyle={themeText.secondary}
              showRightArrow
              onPress={() =>
                navigation.navigate('TaskTemplateDetail', {
                  ...common,
                  tableTemplateValues: values,
                  id: row.id,
                  selfData: row.selfData,
                })
              }
            />
          );
        }}
      />
      {editable && (
        <PrimaryButton
          title="按表单添加数据"
          style={styles.button}
          onPress={() => navigation.navigate('TaskTemplateDetail', { ...common, selfData: true })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sign: { width: 24, height: 24 },
  button: { margin: themeVars.space_lg },
});
