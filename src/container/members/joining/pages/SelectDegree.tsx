import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '../../../../component/bars/NavBar';
import { Toast } from '../../../../component/LGWidget/Toast';
import { ListItem } from '../../../../component/rows/ListItem';
import { SectionTitle } from '../../../../component/rows/SectionTitle';
import { RequestStatusView, type RequestStatus } from '../../../../component/status/RequestStatusView';
import { failureText } from '../../../../core/request/failure';
import type { PageProps } from '../../../../navigation/navigation.types';
import { themeVars } from '../../../../theme/theme';
import { getDictionary, type DictionaryEntry } from '../../records/api';

/** Loaded once in a run of the app. */
let known: DictionaryEntry[] | undefined;

export default function SelectDegree({ navigation, params: { onSelect } }: PageProps<'SelectDegree'>) {
  const [degrees, setDegrees] = useState(known ?? []);
  const [status, setStatus] = useState<RequestStatus>(known ? 'success' : 'loading');
  const load = useCallback(async () => {
    setStatus('loading');
    try {
      known = await getDictionary('degree');
      setDegrees(known);
      setStatus('success');
    } catch (error) {
      Toast.fail(failureText(error));
      setStatus('fail');
    }
  }, []);
  useEffect(() => {
    if (!known) void load();
  }, [load]);
  const row = (degree: DictionaryEntry) => (
    <ListItem
      key={degree.codeId}
      title={degree.codeName}
      onPress={() => {
        navigation.goBack();
        onSelect?.(degree);
      }}
    />
  );
  return (
    <View style={styles.page}>
      <NavBar title="学历" leftTitle="取消" />
      <RequestStatusView status={status} onReload={load}>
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
