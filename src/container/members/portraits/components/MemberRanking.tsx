/*
 * Lists members with their rank, picture and score, loading page by page through `rankedMembers`;
 * a tap opens the member's portrait. The rank is the row's index plus one, so the order in which
 * the rows arrive is the ranking and nothing is sorted here.
 */
import { StyleSheet } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { ListCell } from '~/component/rows/ListCell';
import { RankMark } from '~/component/rows/RankMark';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText } from '~/theme/theme';
import { rankedMembers } from '../api';

interface MemberRankingProps {
  /** Of the portraits that open from here. */
  title: string;
  groupId?: string;
}

/** Members by their places; of all, or of one party group. */
export function MemberRanking({ title, groupId }: MemberRankingProps) {
  const navigation = usePageNavigation();
  return (
    <RefreshList
      {...rankedMembers({ groupId })}
      renderItem={({ item, index }) => {
        // A missing score is shown as `0.00积分`, and 7.5 as `7.50积分`. A row without an id gets no
        // `onPress`, since `Portrait` is opened by `userId`.
        const { id: userId, orgName, score, avatar } = item;
        // Trimmed once for both uses, the row's title and the name handed to `Portrait`.
        const userName = item.userName?.trim() ?? '';
        return (
          <ListCell
            title={userName}
            titleStyle={styles.plain}
            subTitle={orgName}
            subTitleStyle={themeText.fact}
            rightTitle={`${(score || 0).toFixed(2)}积分`}
            rightTitleStyle={themeText.secondary}
            leftComponent={
              <>
                <RankMark ranking={index + 1} />
                <Head avatar={avatar ?? ''} />
              </>
            }
            style={styles.row}
            onPress={userId ? () => navigation.navigate('Portrait', { userId, userName, title }) : undefined}
          />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ plain: { fontWeight: 'normal' }, row: { minHeight: 70 } });
