/*
 * Draws one line of a statistics list: picture, name and the two warning counts. `countsText` is
 * separate so that `OrganisationCounts` can write the same text under a row without a picture.
 */
import { StyleSheet } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { ListItem } from '~/component/rows/ListItem';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';

interface CountRowProps {
  name?: string;
  avatar?: string;
  /** Stands where there is no picture. */
  picture: number;
  isRound?: boolean;
  counts: { warnCount?: number; alertCount?: number };
  onPress: () => void;
}

/** A member or an organisation with how many warnings of each level there are. */
export const countsText = ({ warnCount, alertCount }: CountRowProps['counts']) =>
  `督办：${warnCount ?? 0}条 | 预警：${alertCount ?? 0}条`;
/**
 * A missing count reads as zero: `{ warnCount: 2 }` gives 督办：2条 | 预警：0条. `avatar` is a path that
 * is put behind the base address; without one no address is built and `picture` is the fallback.
 */
export const CountRow = ({ name, avatar, picture, isRound, counts, onPress }: CountRowProps) => (
  <ListItem
    title={name}
    titleNumberOfLines={3}
    subTitle={countsText(counts)}
    subTitleStyle={themeText.secondary}
    leftComponent={
      <CachedImage
        source={{ uri: avatar && getBaseConfig() + avatar }}
        fallbackSource={picture}
        style={[styles.picture, isRound && styles.round]}
      />
    }
    showRightArrow
    style={styles.row}
    onPress={onPress}
  />
);

/**
 * A radius of 22 is half of 44, which makes the picture a circle.
 */
const styles = StyleSheet.create({
  row: { minHeight: 70 },
  picture: { width: 44, height: 44, marginRight: themeVars.space_lg, borderRadius: 2, overflow: 'hidden' },
  round: { borderRadius: 22 },
});
