/*
 * Opens the pages that choose people, groups or organisations and shows what they return. The
 * pickers differ in the names of their parameters, so a table gives the names and one handler
 * builds the params from it. Results are kept in one record under the row's title: the callback
 * stores them there, the subtitle reads them, and the next opening passes them back in.
 */
import { useState } from 'react';
import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { ListCell } from '~/component/rows/ListCell';
import { usePageNavigation } from '~/navigation/PageContext';
import type { RouteName } from '~/navigation/routes';

interface Opened {
  title: string;
  route: RouteName;
  /** Parameters that take what was chosen before and the callback. */
  selected: string;
  /**
   * Names the param under which the page receives the callback; the type cannot check that the
   * route really reads it.
   */
  select: string;
  more?: object;
}

/**
 * The pairs of param names that several routes share, spread into their rows below.
 */
const person = { selected: 'selectedPerson', select: 'selectPerson' };
const group = { selected: 'selectedGroup', select: 'selectGroup' };
const party = { selected: 'selectedParty', select: 'selectParty' };

const pickers: Opened[] = [
  { title: '人员', route: 'NewAddPerson', ...person },
  { title: '主持人（一人）', route: 'NewAddPerson', ...person, more: { maxCount: 1 } },
  { title: '任务人员', route: 'V20TMAddPerson', ...person },
  { title: '边输入边查找', route: 'AddPerson', selected: 'selectedUser', select: 'selectUser', more: { maxCount: 12 } },
  { title: '分几处选择', route: 'CallMeetChoosePartyMemberPage', selected: 'selectedUser', select: 'selectUser' },
  { title: '点击即选的树', route: 'TaskManagementSelectParty', selected: '', select: 'selectParty' },
  { title: '群组', route: 'NewAddGroup', ...group },
  { title: '党小组', route: 'NewAddPartyGroup', ...group },
  { title: '组织', route: 'NewAddParty', ...party },
  { title: '组织（单选）', route: 'NewAddParty', ...party, more: { selectMode: SELECTMODE.SINGLE } },
  {
    title: '组织（互不影响）',
    route: 'NewAddParty',
    ...party,
    more: { selectMode: SELECTMODE.MULTIPLEWITHOUTRELEVANCE },
  },
];
const hubs: { title: string; route: RouteName; more?: object }[] = [
  { title: '活动参与人员', route: 'NewPersonSelect' },
  { title: '任务参与人员', route: 'V20TMPersonSelect', more: { title: '修改人员' } },
];

/**
 * The user name wins over the name; ?? moves on just for null or undefined, so an empty user name
 * would be kept.
 */
const nameOf = (one: { name?: string; userName?: string }) => one.userName ?? one.name;
/**
 * Takes one record or a list, since flat() opens a list and leaves a single record in place.
 * Before a choice it returns undefined; an empty list joins to nothing and gives the text for no
 * choice.
 */
const sayAll = (chosen?: any) => chosen && ([chosen].flat().map(nameOf).join('、') || '没有选择');

/** Opens each picker and shows what came back; opened again, it starts from there. */
export default function Pickers() {
  const navigation = usePageNavigation();
  // Keyed by title over both tables, so a title must not occur twice, or two rows would share a
  // result.
  const [results, setResults] = useState<Record<string, any>>({});
  // The opened page holds this callback while results may change, so it merges into the latest
  // record and not into the one seen at opening.
  const keep = (title: string) => (chosen: unknown) => setResults((before) => ({ ...before, [title]: chosen }));
  return (
    <>
      {hubs.map(({ title, route, more }) => (
        <ListCell
          key={title}
          title={title}
          subTitle={
            results[title] &&
            Object.values(results[title] as object)
              .map(sayAll)
              .join(' | ')
          }
          subTitleNumberOfLines={3}
          showRightArrow
          onPress={() =>
            navigation.navigate(route, {
              ...results[title],
              ...more,
              // Comes last in the params, so neither the earlier result nor more can replace it.
              // The hub page passes its own navigation, through which it is closed once the result
              // is stored.
              onSelected: (result: object, hub: typeof navigation) => {
                keep(title)(result);
                hub.pop();
              },
            })
          }
        />
      ))}
      {pickers.map(({ title, route, selected, select, more }) => (
        <ListCell
          key={title}
          title={title}
          subTitle={sayAll(results[title])}
          subTitleNumberOfLines={3}
          showRightArrow
          onPress={() => navigation.navigate(route, { ...more, [selected]: results[title], [select]: keep(title) })}
        />
      ))}
    </>
  );
}
