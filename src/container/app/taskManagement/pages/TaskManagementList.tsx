/*
 * Shows two tabs of tasks, each a list whose pages come from taskPage. An entry of `tabs` brings
 * the query and the function that reads a row's state, so both tabs share one rendering. The add
 * button and a tapped row lead to the same 'TaskManagementDetail', which passes its params on to
 * the page that fits the server.
 */
import { StyleSheet, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { taskPage, type TaskListRow } from '../api';
import { readState, statusLabel, userStatusLabel } from '../states';

/**
 * A task with status 'handling' and userStatus 'handled' reads 进行中 in the first tab and 已处理 in the
 * second.
 */
const tabs = [
  { of: 'createdPage', title: '我发布的', stateOf: ({ status }: TaskListRow) => statusLabel(status) },
  { of: 'involvedPage', title: '我参与的', stateOf: ({ userStatus }: TaskListRow) => userStatusLabel(userStatus) },
] as const;

/** Tasks that one has handed out, and those that one takes part in. */
export default function TaskManagementList({ navigation }: PageProps<'TaskManagementList'>) {
  // Goes to the first tab alone: its place, 0, is falsy, while place 1 gives undefined.
  const add = {
    icon: 'plus',
    label: '新增任务',
    right: 16,
    bottom: 86,
    // No id goes along here, unlike for a tapped row.
    onPress: () => navigation.navigate('TaskManagementDetail', { title: '新增' }),
  };
  // For a viewer the label tells whether he has read his copy, in either tab; `stateOf` is asked
  // for the other roles.
  return (
    <Tabs eager>
      {tabs.map(({ of, title, stateOf }, place) => (
        <Tab key={of} tabLabel={title}>
          <RefreshList
            {...taskPage({ of })}
            renewsOnReturn
            floating={place ? undefined : add}
            renderItem={({ item: task }) => (
              <ListItem
                title={task.name}
                titleNumberOfLines={5}
                topLeftComponent={
                  task.important === 'important' && (
                    <View accessible accessibilityLabel="重点任务">
                      <IconFont name="pinFilled" size={16} color={themeVars.color_brand} />
                    </View>
                  )
                }
                subTitle={`${task.typeName ?? ''}  ${task.orgName ?? ''}`}
                subTitleStyle={themeText.fact}
                rightComponent={
                  <Label state={task.userRole === 'viewer' ? readState(task.viewStatus) : stateOf(task)} />
                }
                style={styles.row}
                onPress={() => navigation.navigate('TaskManagementDetail', { title: task.name, id: task.taskId })}
              />
            )}
          />
        </Tab>
      ))}
    </Tabs>
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 4 } });
