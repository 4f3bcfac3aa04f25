/*
 * Shows two boxes of letters under tabs and, for those who may write, a button for a new one. Both
 * ways lead to the same page: without an id it starts a new letter, with one it opens the letter
 * that was tapped. The lists are read again on return, so what was done there shows up here.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { letters, mayWrite } from '../api';
import { LetterItem } from '../components/LetterItem';

/**
 * `status` is the number of a box that goes into the query, not the state of a letter such as
 * 'pending'; hence the name `box` below.
 */
const tabs = [
  { title: '我的信件', status: 1 },
  { title: '收件箱', status: 2 },
] as const;

/** Letters to the secretary: the user's own, and those that he has to deal with. */
export default function SecretaryLetterListPage({ navigation, params }: PageProps<'SecretaryLetterListPage'>) {
  // As long as there is no answer `writes` is undefined, and the button stays away.
  const { record: writes, view } = useRecord(mayWrite, { onFailure() {} });
  return (
    <View style={styles.page}>
      <NavBar
        title={params.title || '书记信箱'}
        rightTitle={writes ? '写信' : undefined}
        rightOnPress={() => navigation.navigate('EditLetterPage')}
      />
      <RequestStatusView {...view}>
        <Tabs eager>
          {tabs.map(({ title, status: box }) => (
            <Tab key={title} tabLabel={title}>
              <RefreshList
                {...letters({ status: box })}
                renewsOnReturn
                renderItem={({ item }) => (
                  <LetterItem letter={item} onPress={() => navigation.navigate('EditLetterPage', { id: item.id })} />
                )}
              />
            </Tab>
          ))}
        </Tabs>
      </RequestStatusView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
