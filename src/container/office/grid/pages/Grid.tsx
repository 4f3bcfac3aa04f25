/*
 * Chooses what the user sees by the gridMan of the stored profile. With isLastGridMan set there is
 * only the list of one's own problems; in the other cases, also without a gridMan, tabs add the
 * areas.
 */
import { StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import type { PageProps } from '~/navigation/navigation.types';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { AreaList } from '../components/AreaList';
import { ProblemList } from '../components/ProblemList';

/** Who looks after households sees their problems; who stands above sees the areas too. */
export default function Grid({ navigation, params }: PageProps<'Grid'>) {
  // Read at each render without a subscription, so a change in the store alone doesn't redraw the
  // page.
  const { gridMan } = store.getState().myMes;
  // The button for the code exists only for a grid man; spreading undefined adds no props.
  return (
    <View style={styles.page}>
      <NavBar
        title={params.title || '网格治理'}
        {...(gridMan && { rightTitle: '口令码', rightOnPress: () => navigation.navigate('GridPassword') })}
      />
      {gridMan?.isLastGridMan ? (
        <ProblemList />
      ) : (
        <Tabs>
          <Tab tabLabel="我处理的">
            <ProblemList />
          </Tab>
          <Tab tabLabel="问题列表">
            <AreaList />
          </Tab>
        </Tabs>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
