/*
 * Draws a strip of cards that scrolls sideways, one card for each leader, under a section title.
 * For an empty array it renders nothing, so neither the title nor the strip takes up room. A tap
 * passes the leader's phoneNum to call, which also deals with a missing number.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { getBaseConfig } from '~/core/environment';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import type { BranchLeader } from '../api';
import { call } from '../call';

/**
 * The base address is put before avatar only if there is one; otherwise the empty value itself
 * becomes the uri, not a bare base address. Of postList only the first entry is shown.
 */
const LeaderCard = ({ leader: { userName, avatar, phoneNum, postList } }: { leader: BranchLeader }) => (
  <Touch quiet accessibilityLabel={`呼叫${userName}`} style={styles.card} onPress={() => call(phoneNum)}>
    <CachedImage
      source={{ uri: avatar && getBaseConfig() + avatar }}
      fallbackSource={require('~/images/head_88x88.png')}
      style={styles.picture}
    />
    <Text style={styles.name} numberOfLines={1}>
      {userName}
    </Text>
    <Text style={styles.post} numberOfLines={lines(1)}>
      {postList?.[0]}
    </Text>
  </Touch>
);

/** Who leads a branch; a tap calls. */
export const Leaders = ({ leaders }: { leaders: BranchLeader[] }) =>
  leaders.length > 0 && (
    <>
      <SectionTitle hiddenSpace title="领导班子" />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.cards}
      >
        {leaders.map((leader, place) => (
          <LeaderCard key={place} leader={leader} />
        ))}
      </ScrollView>
    </>
  );

/**
 * The strip neither grows nor shrinks, so it keeps the height of its cards in a column. A radius
 * of 22 is half of 44, which makes the picture round.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, backgroundColor: themeVars.color_fill },
  cards: { gap: themeVars.space_md, padding: themeVars.space_lg },
  card: { minWidth: 80, maxWidth: 140, alignItems: 'center', gap: themeVars.space_xs },
  picture: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden' },
  name: { ...themeText.body, fontWeight: 'bold' },
  post: { ...themeText.fact, textAlign: 'center' },
});
