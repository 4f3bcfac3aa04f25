/*
 * Lets the user descend through organisations and shows the warning counts at each step.
 * `selectedPartyArr` is the path from the first organisation to the open one, and its last entry
 * decides which rows are shown. Rows are kept in `cache` by organisation id, so going back needs
 * no request. `load` fills the cache, while `asked` tells a late answer whether its organisation
 * is still the open one.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { PullControl } from '~/component/lists/PullControl';
import { RowList } from '~/component/lists/RowList';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { ListItem } from '~/component/rows/ListItem';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { getOrganisationCounts, type OrgWarningCount } from '../api';
import { look } from '../look';
import { CountRow, countsText } from './CountRow';

interface Organisation {
  id: string;
  name: string;
}
interface OrganisationCountsProps {
  first: Organisation;
  onTotal: (total?: number) => void;
}

/**
 * Adds both levels over all rows: counts of 2 and 1 in one row and only an `alertCount` of 4 in
 * another give 7.
 */
const sumOf = (rows: OrgWarningCount[]) =>
  rows.reduce((sum, { warnCount = 0, alertCount = 0 }) => sum + warnCount + alertCount, 0);

/** Walks down the organisations, each with the number of its warnings. What was seen once shows again at once. */
export function OrganisationCounts({ first, onTotal }: OrganisationCountsProps) {
  const navigation = usePageNavigation();
  const { width } = useWindowDimensions();
  // The path never becomes empty: it starts with `first`, opening adds to it, and a tap on a step
  // keeps at least that step. Reading the last entry relies on this.
  const [selectedPartyArr, setSelectedPartyArr] = useState([first]);
  const [cache, setCache] = useState<Record<string, OrgWarningCount[] | undefined>>({});
  const [refreshing, setRefreshing] = useState(false);
  const [failed, setFailed] = useState<string>();
  const path = useRef<ScrollView>(null);
  const { id } = selectedPartyArr.at(-1)!;
  // A ref, since `load` is created once and would otherwise see only the id of its first render.
  const asked = useRef(id);
  const rows = cache[id];

  // The organisation is a parameter and not read from the state, so the answer is filed under the
  // id it was asked for.
  const load = useCallback(async (of: string) => {
    setRefreshing(true);
    setFailed(undefined);
    try {
      const counts = await getOrganisationCounts(of);
      // Stored even if the user has moved on meanwhile, so the work is not lost. Merging into the
      // latest cache keeps answers that arrived in between.
      setCache((known) => ({ ...known, [of]: counts }));
    } catch (error) {
      // A failure of an organisation that is no longer open stays silent; the user would not know
      // what the message refers to.
      if (asked.current === of) {
        Toast.fail(failureText(error));
        setFailed(of);
      }
    }
    // Only the open organisation may stop the spinner. A late answer for another one would end it
    // while the present request is still running.
    if (asked.current === of) setRefreshing(false);
  }, []);
  const isKnown = !!rows;
  useEffect(() => {
    asked.current = id;
    // Needed when leaving an organisation that is still loading for a known one: its `load` will
    // not clear the spinner any more, because `asked` has changed.
    if (isKnown) setRefreshing(false);
    else void load(id);
    // once for each organisation that is opened
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [id, load]);
  // Reports `undefined` while the rows are unknown, then their sum. The effect also runs when
  // `onTotal` is a new function, so a caller that creates it anew on each render causes a report
  // each time.
  useEffect(() => onTotal(rows && sumOf(rows)), [rows, onTotal]);

  const open = (row: OrgWarningCount) => {
    const { id: below, name, hasNext } = row;
    // its own line leads to its warnings, and the second of two quick taps no further
    const isThere = (arr: Organisation[]) => arr.at(-1)!.id === below;
    // With the path [1], two quick taps on row 5 both see `id` 1. The first makes the path [1, 5];
    // the second finds 5 at its end and returns the same array, which changes nothing.
    if (hasNext && below !== id) setSelectedPartyArr((arr) => (isThere(arr) ? arr : [...arr, { id: below, name }]));
    else navigation.navigate('PartyWarningDetailList', { id: below, name });
  };
  // The key of a row includes `current`, so the organisation's own line and another line with the
  // same id stay distinct, as `7true` and `7false`. The path scrolls to its end whenever its
  // content changes size, which keeps the newest step in view.
  return (
    <View style={styles.page}>
      <ScrollView
        horizontal
        ref={path}
        showsHorizontalScrollIndicator={false}
        style={styles.path}
        contentContainerStyle={styles.steps}
        onContentSizeChange={() => path.current?.scrollToEnd()}
      >
        {selectedPartyArr.map(({ id: step, name }, place) => {
          // A tap on a step cuts off what lies behind it: on the path A, B, C, a tap on B leaves
          // A, B. The last step has no arrow and keeps the plain text colour.
          const isLast = place === selectedPartyArr.length - 1;
          return (
            <Touch key={step} style={styles.step} onPress={() => setSelectedPartyArr((arr) => arr.slice(0, place + 1))}>
              <Text numberOfLines={1} style={[themeText.body, { maxWidth: width - 100 }, !isLast && styles.way]}>
                {name}
              </Text>
              {!isLast && <ArrowIcon />}
            </Touch>
          );
        })}
      </ScrollView>
      <RowList
        data={rows ?? []}
        keyExtractor={(row) => `${row.id}${!!row.current}`}
        ListEmptyComponent={failed === id ? <LoadFailedView onErrorLoad={() => void load(id)} /> : undefined}
        refreshControl={<PullControl refreshing={refreshing} onRefresh={() => void load(id)} />}
        renderItem={({ item: row }) =>
          row.current ? (
            <ListItem
              title={row.name}
              titleNumberOfLines={3}
              subTitle={countsText(row)}
              subTitleStyle={themeText.secondary}
              showRightArrow
              style={styles.current}
              onPress={() => open(row)}
            />
          ) : (
            <CountRow
              name={row.name}
              picture={require('~/images/mine/orgHead.png')}
              counts={row}
              onPress={() => open(row)}
            />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  path: { flexGrow: 0, backgroundColor: themeVars.color_fill },
  steps: { minHeight: 32, alignItems: 'center', paddingHorizontal: themeVars.space_xl },
  step: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  way: { color: look.way },
  current: { marginBottom: themeVars.space_md },
});
