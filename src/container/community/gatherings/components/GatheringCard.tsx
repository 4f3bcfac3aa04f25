/*
 * Lays out one list entry that can be tapped: cover, name, then whatever facts the caller passes
 * as children, with a separator line below. The ribbon is drawn only when a state is given. The
 * card asks for nothing itself; its content arrives through props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import type { State } from '~/component/status/State';
import { StatusRibbon } from '~/component/status/StatusRibbon';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';

/**
 * Without a cover path the image source has no address, and the bundled picture is named as the
 * fallback.
 */
interface GatheringCardProps {
  /** Server path of the cover. */
  cover?: string;
  name?: string;
  /** How far it is. */
  state?: State;
  onPress: () => void;
  /** Its facts, in `cardText`. */
  children: ReactNode;
}

/** A volunteer service or an activity in its list. */
export const GatheringCard = ({ cover, name, state, onPress, children }: GatheringCardProps) => (
  <>
    <Touch style={styles.card} onPress={onPress}>
      <View>
        <CachedImage
          source={{ uri: cover && getBaseConfig() + cover }}
          fallbackSource={require('~/images/activity/cover.png')}
          placeholderSize="big"
          style={[styles.cover, { height: coverHeight(useWindowDimensions(), 1.95, 2 * themeVars.space_xl) }]}
        />
        {state && <StatusRibbon state={state} style={styles.ribbon} />}
      </View>
      <Text style={styles.name} numberOfLines={3}>
        {name}
      </Text>
      {children}
    </Touch>
    {DrawSepLine()}
  </>
);

/**
 * Exported so that callers style the facts they pass as children alike.
 */
export const cardText = { ...themeText.fact, lineHeight: 18 };

/**
 * The ribbon is placed against the view that wraps only the cover, so it sits in the corner of the
 * picture, not of the padded card.
 */
const styles = StyleSheet.create({
  card: { padding: themeVars.space_xl, gap: themeVars.space_md, backgroundColor: themeVars.color_fill },
  cover: {
    width: '100%',
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
  ribbon: { position: 'absolute', top: 0, right: 0 },
  name: { ...themeText.title, lineHeight: 24, fontWeight: '500' },
});
