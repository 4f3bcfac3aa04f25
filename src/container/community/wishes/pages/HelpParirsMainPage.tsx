/*
 * Shows the wishes that match a filter, below a bar that leads to the user's own wishes and to the
 * filter page. The filter lives here as state: it is handed to the filter page, comes back whole
 * through a callback, and the list's query is built from it. The counts in the bar are read
 * separately, so the list doesn't wait for them.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList } from '~/component/lists/RefreshList';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { wishCounts, wishes, type WishFilterChoice } from '../api';
import { MicroWishCard } from '../components/MicroWishCard';
import { WishPage } from '../components/WishPage';

/** Small wishes of the neighbourhood, to fulfil or to publish. */
export default function HelpParirsMainPage({ navigation }: PageProps<'HelpParirsMainPage'>) {
  // Begins with an empty status. As this choice is always handed over, the filter page's own
  // default of "Pass" doesn't apply when it is opened from here.
  const [choice, choose] = useState<WishFilterChoice>({ type: '', status: '', scope: 'All' });
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  const { record: counts, status } = useRecord(() => wishCounts(ownId), { shows: 'wish' });
  // Stands in for a missing count. After a successful reading it is 0; while reading, or after a
  // failure, "--" shows that the number isn't known.
  const none = status === 'success' ? 0 : '--';
  // Pairs of title and action. The titles also serve as keys, so they must differ. The state
  // setter itself is the filter's callback and replaces the whole choice, so the filter page must
  // return all three parts.
  const doors = [
    [
      `我发布的(${counts?.publisher ?? none})`,
      () => navigation.navigate('HelpParirsListPage', { title: '我发布的', pageType: 'myPublish' }),
    ],
    [
      `我认领的(${counts?.claimBy ?? none})`,
      () => navigation.navigate('HelpParirsListPage', { title: '我认领的', pageType: 'myLove' }),
    ],
    ['筛选', () => navigation.navigate('HelpParirsChooseTipPage', { chooseData: choice, finishBlock: choose })],
  ] as const;
  return (
    <WishPage>
      <View style={styles.doors}>
        {doors.map(([title, open]) => (
          <Touch key={title} style={styles.door} onPress={open}>
            <Text style={styles.name}>{title}</Text>
          </Touch>
        ))}
      </View>
      <View style={styles.list}>
        <RefreshList
          {...wishes(choice)}
          renewsOnReturn
          renderItem={({ item }) => <MicroWishCard wish={item} />}
          floating={{
            icon: 'plusLarge',
            label: '新增微心愿',
            right: themeVars.space_xl,
            bottom: themeVars.space_xl * 2,
            size: 56,
            // No callback goes along; the list counts on its renewal on return to show a wish that
            // was added.
            onPress: () => navigation.navigate('HelpParirsAddPage'),
          }}
        />
      </View>
    </WishPage>
  );
}

const styles = StyleSheet.create({
  doors: {
    flexDirection: 'row',
    margin: themeVars.space_lg,
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  // over the picture, on which grey texts can't be read
  list: { flex: 1, backgroundColor: themeVars.color_fill_base },
  door: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_md,
  },
  name: { ...themeText.body, textAlign: 'center' },
});
