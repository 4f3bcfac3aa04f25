/*
 * Lets the user pick a degree from the server's dictionary and hands the entry back to the page
 * that opened it. Entries come in up to two levels: one with children becomes a heading over them,
 * one without is a row itself. A list once loaded is kept outside the component, so later visits
 * can start from it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { ListItem } from '~/component/rows/ListItem';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getDictionary, type DictionaryEntry } from '~/container/members/records/api';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeVars } from '~/theme/theme';

/** Loaded once in a run of the app, for each server: its codes are its own. */
const known = new Map<string, DictionaryEntry[]>();

export default function SelectDegree({ params: { onSelect } }: PageProps<'SelectDegree'>) {
  const handBack = useHandBack();
  // Fixed for the life of the page, so that reading from known and writing to it use the same key.
  const [server] = useState(getBaseConfig);
  // An empty answer is shown but not remembered, or it would pass for the known list on the next
  // visit.
  const read = async () => {
    const found = await getDictionary('degree');
    if (found.length) known.set(server, found);
    return found;
  };
  const { record: degrees = [], view } = useRecord(read, { known: known.get(server) });
  // Serves children and childless entries alike. A heading has no handler, so a parent entry can't
  // be picked itself.
  const row = (degree: DictionaryEntry) => (
    <ListItem key={degree.codeId} title={degree.codeName} onPress={() => handBack(() => onSelect?.(degree))} />
  );
  return (
    <View style={styles.page}>
      <NavBar title="学历" leftTitle="取消" />
      <RequestStatusView {...view}>
        <ScrollView>
          {degrees.map((degree) =>
            degree.children?.length ? (
              <View key={degree.codeId}>
                <SectionTitle title={degree.codeName} />
                {degree.children.map(row)}
              </View>
            ) : (
              row(degree)
            ),
          )}
        </ScrollView>
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
