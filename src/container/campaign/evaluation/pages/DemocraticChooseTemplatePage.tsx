/*
 * Lets the user pick one template and hands it back to the page that asked for it. The route's
 * defaults make the first choice, a tap on a row replaces it, and the confirm button passes the
 * result to the route's callback through `handBack`. Until the templates have loaded, only the
 * state of the request is shown.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { RowList } from '~/component/lists/RowList';
import { PickRow } from '~/component/pickers/PickRow';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { getTemplates, type ThemeTemplate } from '../api';

/** The subjects that an evaluation asks about come as a template. */
export default function DemocraticChooseTemplatePage({
  params: { defaultSelectId = '', defaultSelectStr = '', refreshTemplateBlock },
}: PageProps<'DemocraticChooseTemplatePage'>) {
  const handBack = useHandBack();
  const { record: templates = [], view } = useRecord(getTemplates);
  // Starts from the route and not from the list, so confirming without a tap hands back the
  // defaults, even if no listed template has that id.
  const [chosen, setChosen] = useState<ThemeTemplate>({ id: defaultSelectId, name: defaultSelectStr });
  const choose = useCallback((template: ThemeTemplate) => setChosen(template), []);
  // The hooks stand above this return because React needs them in the same order in each render.
  if (view.status !== 'success') return <RequestStatusView {...view} />;
  return (
    <View style={styles.page}>
      <RowList
        data={templates}
        ListEmptyComponent={<EmptyListView />}
        renderItem={({ item }) => (
          <PickRow title={item.name ?? ''} entry={item} picked={item.id === chosen.id} onToggle={choose} />
        )}
      />
      {templates.length > 0 && (
        <ActionBar
          actions={[
            { title: '确认', onPress: () => handBack(() => refreshTemplateBlock?.(chosen.name ?? '', chosen.id)) },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
