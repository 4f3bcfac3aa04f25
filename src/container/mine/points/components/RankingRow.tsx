/*
 * Draws a person's place, picture, name, organisation and points as one list cell; memo skips the
 * drawing while all five plain values stay the same.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { ListCell } from '~/component/rows/ListCell';
import { RankMark } from '~/component/rows/RankMark';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import { formatPoints } from '../points';

interface RankingRowProps {
  name?: string;
  orgName?: string;
  /**
   * A path that is put after the base address, not a whole address.
   */
  avatar?: string;
  ranking?: number;
  points?: number;
}

/** One person in a ranking. */
export const RankingRow = memo(function RankingRow({ name, orgName, avatar, ranking, points }: RankingRowProps) {
  // The avatar as key mounts a new image when a row gets another person's picture. Without an
  // avatar no address is built, since the base address alone would name no picture.
  return (
    <ListCell
      title={name}
      titleStyle={styles.name}
      subTitle={orgName}
      subTitleStyle={themeText.fact}
      rightTitle={`${formatPoints(points)}分`}
      rightTitleStyle={styles.points}
      leftComponent={
        <>
          <RankMark ranking={ranking} circled />
          <CachedImage
            key={avatar}
            source={{ uri: avatar && getBaseConfig() + avatar }}
            fallbackSource={require('~/images/mine/orgHead.png')}
            showPlaceholder={false}
            style={styles.avatar}
          />
        </>
      }
    />
  );
});

/**
 * The radius is half of the 40 point side, which makes the avatar round.
 */
const styles = StyleSheet.create({
  avatar: { width: 40, height: 40, marginRight: themeVars.space_lg, borderRadius: 20 },
  name: { fontWeight: 'normal' },
  points: { fontSize: themeVars.font_size_heading, fontWeight: 'normal', color: themeVars.color_text_dark_gray },
});
