/*
 * Shows the people around an approval: those named for it as a strip that scrolls sideways, and
 * each opinion given as a row with its text, day and verdict. Both take plain data from the issue
 * record and keep no state.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Head } from '~/component/pictures/Head';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { millToDay } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { IssueOpinion, IssueRecord } from '../api';

/** Those who are named for an approval, side by side. */
export const Persons = ({ persons }: { persons: NonNullable<IssueRecord['userList']> }) => (
  <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.persons}>
    {persons.map(({ id, userName, avatar }) => (
      <View key={id} style={styles.person}>
        <Head avatar={avatar} />
        <Text style={styles.name} numberOfLines={3}>
          {userName}
        </Text>
      </View>
    ))}
  </ScrollView>
);

export function Opinion({ opinion }: { opinion: IssueOpinion }) {
  // The verdict has two values, so whatever is not AGREE is drawn as a refusal.
  const agrees = opinion.result === 'AGREE';
  // The verdict is seen only as an icon on the portrait, so the wrapper carries it in words for
  // screen readers. The limit of 99 lines is there to let a long opinion be read in full.
  return (
    <ListItem
      title={opinion.userName}
      subTitle={opinion.discuss}
      subTitleStyle={themeText.secondary}
      subTitleNumberOfLines={99}
      topRightComponent={<Text style={themeText.fact}>{millToDay(opinion.createdAt)}</Text>}
      leftComponent={
        <View accessible accessibilityLabel={agrees ? '同意' : '不同意'}>
          <Head avatar={opinion.avatar} />
          <IconFont
            name={agrees ? 'chosen' : 'searchClose'}
            size={16}
            color={agrees ? themeVars.color_status_green : themeVars.color_brand}
            style={styles.badge}
          />
        </View>
      }
    />
  );
}

/**
 * The name's negative margin takes back the left padding of its person box. The badge's radius of
 * 8 is half the icon's size of 16, which makes its backing round.
 */
const styles = StyleSheet.create({
  strip: { backgroundColor: themeVars.color_fill },
  persons: { padding: themeVars.space_xl, gap: themeVars.space_md },
  person: {
    minWidth: 60,
    maxWidth: 120,
    alignItems: 'center',
    gap: themeVars.space_xs,
    paddingLeft: themeVars.space_lg,
  },
  name: { ...themeText.fact, textAlign: 'center', marginLeft: -themeVars.space_lg },
  badge: {
    position: 'absolute',
    right: themeVars.space_md,
    bottom: -2,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
});
