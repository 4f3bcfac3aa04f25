/*
 * Lays out the detail page of an offer: pictures with an optional notice, then the name, then the
 * sections. Pictures and head are drawn whatever the state of the request, with a placeholder and
 * dashes for what is missing. The children alone sit inside `RequestStatusView`, which gets
 * `view`. Pages build them from `OfferSection`, with `Line` and `Paragraph` inside.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { Swiper } from '~/component/pictures/Swiper';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { RecordView } from '~/component/status/useRecord';
import { Heading } from '~/container/community/components/Heading';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import type { Cover } from '../api';

interface OfferPageProps {
  /**
   * When missing or empty, a single `Picture` without a URL takes their place, so the top of the
   * page is not left bare.
   */
  pictures?: Cover[];
  name?: string;
  /** Under the name. */
  subTitle?: string;
  /** Lies over the top of the pictures. */
  notice?: ReactNode;
  /** Of the record, see `useRecord`. */
  view: RecordView;
  children: ReactNode;
}

/**
 * The server's base address goes in front of `coverUrl`, but only if there is one; otherwise the
 * `uri` would be the base address alone or end in "undefined". The height is worked out from the
 * window's size, and the hook draws the picture anew when that changes.
 */
const Picture = ({ coverUrl }: Cover) => (
  <CachedImage
    source={{ uri: coverUrl && getBaseConfig() + coverUrl }}
    fallbackSource={require('~/images/home/bannerPlaceholder.png')}
    placeholderSize="big"
    style={[styles.picture, { height: coverHeight(useWindowDimensions(), 1.92) }]}
  />
);
/**
 * Renders `Picture` as a component instead of calling it, because it uses a hook. Standing outside
 * `OfferPage`, the function is the same on every render.
 */
const drawPicture = ({ item }: { item: Cover }) => <Picture {...item} />;
/**
 * Puts nothing in the place of the swiper's page marks.
 */
const noPagination = () => null;

/** What a service centre offers, under its pictures. */
export const OfferPage = ({ pictures, name, subTitle, notice, view, children }: OfferPageProps) => (
  <ScrollView>
    <View>
      {pictures?.length ? (
        <Swiper data={pictures} renderItem={drawPicture} renderPagination={noPagination} />
      ) : (
        <Picture />
      )}
      {notice}
    </View>
    <View style={styles.head}>
      <Text style={styles.name} numberOfLines={3}>
        {name || '--'}
      </Text>
      <Text style={themeText.secondary} numberOfLines={1}>
        {subTitle}
      </Text>
    </View>
    <RequestStatusView {...view} style={styles.waiting}>
      {children}
    </RequestStatusView>
  </ScrollView>
);

/** A part of such a page, behind a short bar. */
export const OfferSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Heading title={title} />
    {children}
  </View>
);

/**
 * Label and value are nested in one `Text`, so they flow as one paragraph and a long value wraps
 * below the label. The colon is added here; labels come without it.
 */
export const Line = ({ label, children }: { label: string; children?: ReactNode }) => (
  <Text style={styles.line}>
    <Text style={styles.label}>{label}：</Text>
    {children}
  </Text>
);
export const Paragraph = ({ children }: { children: string }) => <Text style={styles.line}>{children}</Text>;

/**
 * `waiting` keeps the part below the head at least 300 high, even when there is little or nothing
 * in it.
 */
const styles = StyleSheet.create({
  picture: { width: '100%' },
  head: { padding: themeVars.space_xl, gap: themeVars.space_sm, backgroundColor: themeVars.color_fill },
  name: { ...themeText.title, fontWeight: 'bold' },
  waiting: { minHeight: 300 },
  section: {
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  line: { ...themeText.body, lineHeight: 22 },
  label: { color: themeVars.color_text_dark_gray },
});
