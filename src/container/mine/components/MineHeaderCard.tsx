/*
 * Draws the top of the user's own page: a coloured band with avatar, name and organisation that
 * opens the personal details, and below it two halves with points and ranking. Name and
 * organisation come from the store, the figures from useUserPoints. Three further store values are
 * requested when the card mounts and again at each renewal, though the card itself does not show
 * them.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { LNG } from '~/component/text/LNG';
import { getBaseConfig } from '~/core/environment';
import { useRenewal } from '~/core/useRenewal';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { formatPlace } from '../points/points';
import { useUserPoints } from '../points/useUserPoints';
import { mineTypes as types } from '../types';

/** Of the band with the picture: how wide it is for its height. */
export const headerShape = 750 / 400;

const loaded = [types.GET_ALL_GROUP_INTEGRAL, types.GET_LODGE_ORG, types.GET_ORG_INTEGRAL];
/**
 * The loads are started side by side and not waited for; void marks that their results are dropped
 * on purpose.
 */
const loadOthers = () => loaded.forEach((action) => void store.dispatch(loadAsync(action)));

/** Who is signed in, with points and place. */
export function MineHeaderCard() {
  const navigation = usePageNavigation();
  const window = useWindowDimensions();
  // These fields may still be missing while the profile is not there, which is why the markup
  // below guards the name, the organisation and the avatar.
  const { userName, belongOrgName, avatar, type } = useStoreState((state) => state.myMes);
  const { total, orgRanking, load } = useUserPoints();

  // The empty list makes this run once per mount; loadOthers lives outside the component, so it
  // never changes between renders.
  useEffect(loadOthers, []);
  const renew = () => {
    // Only the outcome of the points is returned to useRenewal. The other loads start right after
    // it, without waiting for the points to arrive.
    const points = load(true);
    loadOthers();
    return points;
  };
  useRenewal(renew, { renewsOnReturn: true });

  // The base address is put before the avatar only if there is one; otherwise the bare base
  // address would be asked for as a picture. A ranking of 0 counts as none, just like a missing
  // one: the question mark then appears beside the label, unless the type is MEMBER, and a tap on
  // it explains who is not ranked.
  return (
    <View style={styles.card}>
      <Touch
        accessibilityLabel={`个人信息 ${userName ?? ''}`.trim()}
        style={[styles.band, { minHeight: coverHeight(window, headerShape) }]}
        onPress={() => navigation.navigate('MyInformation', { title: userName })}
      >
        <Image source={require('~/images/mine/headerBackground.png')} style={styles.picture} />
        <CachedImage
          source={{ uri: avatar && getBaseConfig() + avatar }}
          fallbackSource={require('~/images/mine/myHead.png')}
          showPlaceholder={false}
          style={styles.avatar}
        />
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={1}>
            {userName}
          </Text>
          {!!belongOrgName && (
            <Text style={styles.org} numberOfLines={3}>
              {belongOrgName}
            </Text>
          )}
        </View>
        <ArrowIcon color={themeVars.color_fill} />
      </Touch>
      <View style={styles.halves}>
        <View style={styles.half}>
          <Text style={styles.figure}>{total}</Text>
          <Text style={styles.label}>{LNG('我的积分')}</Text>
        </View>
        <View style={styles.divider} />
        <View style={styles.half}>
          <Text style={styles.figure}>{formatPlace(orgRanking, '-')}</Text>
          <View style={styles.line}>
            <Text style={styles.label}>{LNG('我的排名')}</Text>
            {!orgRanking && type !== 'MEMBER' && (
              <Touch accessibilityLabel="排名说明" onPress={() => Toast.info('非正式党员不参与排名')}>
                <IconFont name="question" size={16} color={themeVars.color_text_light_grey} style={styles.question} />
              </Touch>
            )}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * The background picture is laid absolutely over the whole band, so it takes no room in the row,
 * and being the first child it lies beneath avatar and texts. The avatar's radius of 32 is half of
 * its 64, which makes it a circle.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: themeVars.color_fill },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 24,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_brand,
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  avatar: {
    width: 64,
    height: 64,
    borderWidth: 2,
    borderRadius: 32,
    borderColor: themeVars.color_brand_pale,
  },
  texts: { flex: 1, marginHorizontal: themeVars.space_lg },
  name: { fontSize: themeVars.font_size_figure, fontWeight: '500', color: themeVars.color_fill },
  org: {
    marginTop: themeVars.space_sm,
    fontSize: themeVars.font_size_base,
    lineHeight: 20,
    color: themeVars.color_fill,
  },
  halves: { flexDirection: 'row', alignItems: 'center', paddingVertical: themeVars.space_xl },
  half: { flex: 1, alignItems: 'center' },
  divider: { width: 1, height: 32, backgroundColor: themeVars.color_line },
  figure: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
  line: { flexDirection: 'row', alignItems: 'center' },
  label: { ...themeText.fact, marginTop: themeVars.space_xs },
  question: { marginTop: themeVars.space_xs, marginLeft: themeVars.space_xs },
});
