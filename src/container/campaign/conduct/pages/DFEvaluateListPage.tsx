/*
 * Shows the evaluations of one person as a list. The page passes the user id to `evaluationsOf`
 * and spreads the settings it returns into `RefreshList`, which calls back to draw each record.
 * The rows get their wording from the lookups in `shares`, and the page holds no state of its own.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { noData } from '~/component/status/noData';
import { StarRatingView } from '~/component/status/StarRatingView';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { evaluationsOf, type EvaluationRecord } from '../api';
import { attitudeText, efficiencyText } from '../shares';

/**
 * A missing or unknown code comes back from `shares` as an empty text and is shown as `--`, so
 * both judgements keep their half of the line. The `!!` before the remark turns an empty string
 * into `false`, because React Native takes bare strings only inside a `Text`.
 */
const Evaluation = ({ item }: { item: EvaluationRecord }) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <StarRatingView
        maxStars={5}
        rating={item.grade}
        interItemSpacing={8}
        selectStar={require('~/images/common/star.png')}
        unSelectStar={require('~/images/common/starEmpty.png')}
      />
      <Text style={themeText.fact}>{millToString(item.createdAt)}</Text>
    </View>
    <View style={styles.line}>
      <Text style={styles.judgement}>{`工作态度：${attitudeText(item.attitude) || '--'}`}</Text>
      <Text style={styles.judgement}>{`工作效率：${efficiencyText(item.efficiency) || '--'}`}</Text>
    </View>
    {!!item.content && <Text style={styles.content}>{item.content}</Text>}
  </View>
);

/** All evaluations of a person. */
export default function DFEvaluateListPage({ params: { userId = '' } }: PageProps<'DFEvaluateListPage'>) {
  return (
    <RefreshList
      {...evaluationsOf({ userId })}
      nodataTitle="暂无评论"
      nodataImageSource={noData.comments}
      renderItem={({ item }) => <Evaluation item={item} />}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  judgement: { ...themeText.body, width: '50%', fontWeight: 'bold' },
  content: { ...themeText.body, lineHeight: 22 },
});
