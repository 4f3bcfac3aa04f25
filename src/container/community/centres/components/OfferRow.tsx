/*
 * Draws one offer as a row: a cover on the left, the title, and below it facts with their icons.
 * Address and tag are left out when absent, while the line about people is there in every row.
 * What a press does is up to the caller, so the row isn't tied to one kind of offer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import type { Cover } from '../api';

interface OfferRowProps {
  title?: string;
  coverList?: Cover[];
  address?: string;
  /** For whom, or for how many. */
  people: string;
  tag?: ReactNode;
  onPress: () => void;
}

const Fact = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.line}>
    <IconFont name={icon} size={16} color={themeVars.color_text_dark_gray} />
    <Text style={styles.fact}>{text}</Text>
  </View>
);

/** A venue or a service in its list. */
export function OfferRow({ title, coverList, address, people, tag, onPress }: OfferRowProps) {
  // The first picture alone is used. With no list, an empty one or a picture without a URL, no
  // base address is put in front, so the `uri` never points at the bare server.
  const cover = coverList?.[0]?.coverUrl;
  // The `!!` turns an empty address into false, so that no bare string is placed in a `View`.
  return (
    <ListItem
      title={title || '--'}
      style={styles.row}
      onPress={onPress}
      leftComponent={
        <CachedImage
          source={{ uri: cover && getBaseConfig() + cover }}
          fallbackSource={require('~/images/home/bannerPlaceholder.png')}
          style={styles.cover}
        />
      }
      bottomComponent={
        <View style={styles.facts}>
          {!!address && <Fact icon="location" text={address} />}
          <Fact icon="group" text={people} />
          {!!tag && <View style={styles.tag}>{tag}</View>}
        </View>
      }
    />
  );
}

/**
 * `flex: 1` on `fact` gives the text the width left beside its icon, so a long address wraps
 * within the row. `overflow` clips the cover to its rounded corners.
 */
const styles = StyleSheet.create({
  row: { minHeight: 116, alignItems: 'flex-start' },
  cover: {
    width: 117,
    height: 83,
    marginRight: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    overflow: 'hidden',
  },
  facts: { marginTop: themeVars.space_md, gap: themeVars.space_xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_xs },
  fact: { ...themeText.fact, flex: 1 },
  tag: { alignSelf: 'flex-end' },
});
