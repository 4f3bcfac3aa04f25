import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import type { RouteName } from '~/navigation/routes';
import { themeText, themeVars } from '~/theme/theme';
import type { AccordionNode } from '../lists/AccordionSelectList';
import { ListItem } from '../rows/ListItem';
import type { PickedGroup, PickedPerson } from './api';
import { PickerPage } from './PickerPage';

export interface PersonPickResult {
  users: PickedPerson[];
  /** Chat groups. */
  group: PickedGroup[];
  /** Organisations; one that is chosen whole stands for all below it. */
  party: AccordionNode[];
  partyGroup: PickedGroup[];
}
type Source = keyof PersonPickResult;

/** What the hubs are opened with. */
export interface PersonSelectParams extends Partial<PersonPickResult> {
  /** Closes the hub itself, once it has done what it wants with the result. */
  onSelected?: (result: PersonPickResult, navigation: PageNavigation) => unknown;
}

interface PersonSelectProps {
  params: PersonSelectParams;
  title: string;
  pickers: Record<Source, RouteName>;
  /** The second line of a source's row, of which something is chosen. */
  summary: (source: Source, chosen: PersonPickResult[Source]) => string;
}

/** The sources in their order, and the parameters by which their pickers take a choice and give it back. */
const sources = [
  { source: 'party', title: '按组织选', selected: 'selectedParty', select: 'selectParty' },
  { source: 'group', title: '按群组选', selected: 'selectedGroup', select: 'selectGroup' },
  { source: 'partyGroup', title: '按党小组选', selected: 'selectedGroup', select: 'selectGroup' },
  { source: 'users', title: '按人员选', selected: 'selectedPerson', select: 'selectPerson' },
] as const;

/** Puts recipients or participants together from organisations, groups and single persons. */
export function PersonSelect({ params, title, pickers, summary }: PersonSelectProps) {
  const navigation = usePageNavigation();
  const [result, setResult] = useState<PersonPickResult>(() => ({
    users: params.users ?? [],
    group: params.group ?? [],
    party: params.party ?? [],
    partyGroup: params.partyGroup ?? [],
  }));
  return (
    <PickerPage title={title} onFinish={() => params.onSelected?.(result, navigation)}>
      {sources.map(({ source, title: row, selected, select }) => (
        <ListItem
          key={source}
          title={row}
          subTitle={result[source].length ? summary(source, result[source]) : ''}
          subTitleStyle={themeText.fact}
          showRightArrow
          style={styles.row}
          onPress={() =>
            navigation.navigate(pickers[source], {
              [selected]: result[source],
              [select]: (chosen: []) => setResult((before) => ({ ...before, [source]: chosen })),
            })
          }
        />
      ))}
    </PickerPage>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 68, paddingVertical: themeVars.space_md } });
