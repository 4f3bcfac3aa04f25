import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { useReturn } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { wishCounts, wishes, type MicroWish, type WishCounts, type WishFilterChoice } from '../api';
import { MicroWishCard } from '../components/MicroWishCard';
import { WishPage } from '../components/WishPage';

/** How many wishes the user has published and taken on. */
function useCounts() {
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  const [counts, setCounts] = useState<WishCounts>({ publisher: 0, claimBy: 0 });
  const rounds = useRef(0);
  const load = useCallback(async () => {
    const round = ++rounds.current;
    try {
      const found = await wishCounts(ownId);
      if (found && round === rounds.current) setCounts(found);
    } catch (error) {
      Toast.fail(failureText(error));
    }
  }, [ownId]);
  useEffect(() => void load(), [load]);
  return { counts, load };
}

/** Small wishes of the neighbourhood, to fulfil or to publish. */
export default function HelpParirsMainPage({ navigation }: PageProps<'HelpParirsMainPage'>) {
  const list = useRef<RefreshListHandle<MicroWish>>(null);
  const [choice, choose] = useState<WishFilterChoice>({ type: '', status: '', scope: 'All' });
  const { counts, load: loadCounts } = useCounts();
  useReturn(() => list.current?.refresh(true));
  const doors = [
    [
      `我发布的(${counts.publisher ?? 0})`,
      () => navigation.navigate('HelpParirsListPage', { title: '我发布的', pageType: 'myPublish' }),
    ],
    [
      `我认领的(${counts.claimBy ?? 0})`,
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
      <RefreshList
        {...wishes(choice)}
        ref={list}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <MicroWishCard wish={item} />}
      />
      <IconButton
        icon="plusLarge"
        size={28}
        label="新增微心愿"
        style={styles.add}
        onPress={() => navigation.navigate('HelpParirsAddPage', { finishBlock: () => void loadCounts() })}
      />
    </WishPage>
  );
}

const styles = StyleSheet.create({
  doors: {
    flexDirection: 'row',
    margin: themeVars.space_lg,
    marginBottom: 0,
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  door: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_md,
  },
  name: { ...themeText.body, textAlign: 'center' },
  list: { flexGrow: 1, paddingBottom: 88 }, // the last card can be drawn out from under the button
  add: {
    position: 'absolute',
    right: themeVars.space_xl,
    bottom: themeVars.space_xl * 2,
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: themeVars.color_brand,
    boxShadow: themeVars.shadow,
  },
});
