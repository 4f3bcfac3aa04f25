/*
 * Shows the summary of one person's evaluations: who it is, the average, the number of evaluations
 * and the three charts of shares. One call to `getStats` supplies all of it, and the functions
 * from `shares` turn its counts into the entries that the charts draw. The count leads on to the
 * list of single evaluations.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Head } from '~/component/pictures/Head';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { getStats, placeOf } from '../api';
import { GradeFigure } from '../components/GradeRow';
import { EvaluateAttitudeView, EvaluateEfficiencyView, EvaluateStarRatioView } from '../components/Shares';
import { look } from '../look';
import { attitudeShares, efficiencyShares, starShares } from '../shares';

/** What all evaluations of a person come to; of the user himself unless another one is named. */
export default function DFEvaluateDetailPage({ navigation, params }: PageProps<'DFEvaluateDetailPage'>) {
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  // With `||` an empty `userId` in the params falls back to the user's own as well. The default
  // `{}` lets the lines below read their fields while there is no record yet.
  const { record: stats = {}, view } = useRecord(() => getStats(params.userId || ownId));
  const { card, average } = stats;
  const count = stats.count || 0;
  // Taken from the card in the answer and not from the params, so it is empty until the card is
  // there.
  const userId = card?.userId ?? '';
  // Affects just the look of the count, with an arrow and rounded corners; the handler is the same
  // for everybody.
  const isOwn = userId === ownId;
  // A `maxValue` of 1 ties the pillars to the whole and not to the most frequent grade: 50% is
  // drawn at half of the full height even if no other grade has more.
  return (
    <RequestStatusView {...view}>
      <ScrollView>
        <ListItem
          leftComponent={<Head avatar={card?.avatar ?? ''} />}
          title={card?.userName}
          titleStyle={styles.name}
          subTitle={placeOf(card ?? {})}
          subTitleStyle={themeText.secondary}
        />
        <View style={styles.line}>
          <View style={styles.average}>
            <Text style={themeText.body}>综合评价平均得分：</Text>
            <GradeFigure grade={average} />
          </View>
          <Touch
            style={[styles.count, isOwn && styles.ownCount]}
            onPress={() => navigation.navigate('DFEvaluateListPage', { userId })}
          >
            <Text style={styles.countText}>{`评价数：${count}`}</Text>
            {isOwn && <ArrowIcon />}
          </Touch>
        </View>
        <EvaluateStarRatioView valueArr={starShares(stats)} maxValue={1} />
        <EvaluateAttitudeView valueArr={attitudeShares(stats)} />
        <EvaluateEfficiencyView valueArr={efficiencyShares(stats)} />
      </ScrollView>
    </RequestStatusView>
  );
}

/**
 * `flexWrap` lets the count move below the average where both don't fit side by side.
 */
const styles = StyleSheet.create({
  name: { fontWeight: 'bold' },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: themeVars.space_md,
    marginBottom: 10,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  average: { flexDirection: 'row', alignItems: 'center' },
  count: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_md,
    borderWidth: 1,
    borderColor: look.grade,
  },
  ownCount: { borderRadius: 5 },
  countText: { ...themeText.body, color: look.grade },
});
