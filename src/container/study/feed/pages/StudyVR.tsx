/*
 * Lists the VR items one below the other, each a picture across the screen with a band of text
 * over its lower edge. The picture's height is worked out from the window, so `renderItem` depends
 * on it and is made anew when the window changes, for example when the phone is turned.
 */
import { useCallback } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { RefreshList } from '~/component/lists/RefreshList';
import { VRDataToModel, type StudyCardModel } from '~/container/study/cards';
import { MustStudyBadge } from '~/container/study/components/MustStudyBadge';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { contents } from '../api';

/** All VR items. */
export default function StudyVR({ navigation }: PageProps<'StudyVR'>) {
  // The ratio is width to height, about 1.79 to 1.
  const height = coverHeight(useWindowDimensions(), 1 / 0.56);
  const renderItem = useCallback(
    ({ item: { id, image, title, subTitle, biXue } }: ListRenderItemInfo<StudyCardModel>) => (
      <Touch style={styles.item} onPress={() => navigation.navigate('News', { id, showLike: true })}>
        <CacheableImage source={{ uri: image }} resizeMode="contain" placeholderType="big" style={{ height }} />
        <View style={styles.band}>
          <Text style={styles.title} numberOfLines={1}>
            {title}
          </Text>
          <Text style={styles.subTitle}>{subTitle}</Text>
        </View>
        {biXue && <MustStudyBadge />}
      </Touch>
    ),
    [navigation, height],
  );
  return <RefreshList {...contents('vr')} dataToModel={VRDataToModel} renderItem={renderItem} style={styles.page} />;
}

const styles = StyleSheet.create({
  page: { backgroundColor: themeVars.color_fill },
  item: { marginBottom: themeVars.space_xs },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: 42,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_on_picture,
  },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold', color: themeVars.color_fill },
  subTitle: { ...themeText.fact, color: themeVars.color_fill },
});
