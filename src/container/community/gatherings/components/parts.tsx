/*
 * Supplies the building blocks for the detail page of a service or an activity. A part frames a
 * section and passes its content through the request status view, so a section with its own
 * request can wait or fail without the rest of the page. Facts, running text and participants can
 * be placed inside it, while the status flag is laid over a picture by whoever renders it. Nothing
 * here asks for data or keeps state; what is shown comes from props.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { Touch } from '~/component/buttons/Touch';
import { Head } from '~/component/pictures/Head';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { State } from '~/component/status/State';
import type { RecordView } from '~/component/status/useRecord';
import { TagText } from '~/component/text/TagText';
import { Heading } from '~/container/community/components/Heading';
import { themeText, themeVars } from '~/theme/theme';
import type { Participant } from '../api';

/**
 * A part without a view of its own counts as loaded, so its children need no request status from
 * the caller.
 */
interface PartProps {
  /**
   * Also spoken as part of the label of the button for more, which tells the buttons of several
   * parts on one page apart.
   */
  title: string;
  /**
   * Left out, the title row has no button.
   */
  onMore?: () => void;
  /** Of what it shows, when that has its own request; see `useRecord`. */
  view?: Partial<RecordView>;
  children?: ReactNode;
}

/** A part of the page under its title. */
export const Part = ({ title, onMore, view = { status: 'success' }, children }: PartProps) => (
  <View style={styles.part}>
    <View style={styles.titleRow}>
      <Heading title={title} />
      {onMore && (
        <Touch accessibilityLabel={`更多${title}`} style={styles.more} onPress={onMore}>
          <Text style={themeText.secondary}>更多</Text>
          <ArrowIcon />
        </Touch>
      )}
    </View>
    <RequestStatusView {...view}>{children}</RequestStatusView>
  </View>
);

/** "活动地点：望江路" and so on, one line each; what is undefined has none. */
export const Facts = ({ facts }: { facts: Record<string, string | undefined> }) => (
  <View style={styles.text}>
    {Object.entries(facts).map(
      ([label, value]) =>
        value !== undefined && <Text key={label} style={styles.fact} selectable>{`${label}：${value || '--'}`}</Text>,
    )}
  </View>
);

/**
 * Undefined and empty text both read as "无", whereas a fact that is undefined loses its line and
 * an empty one shows "--".
 */
export const Words = ({ text }: { text?: string }) => (
  <Text style={[styles.text, themeText.reading]}>{text || '无'}</Text>
);

/** Those who take part, side by side. */
export const PeopleStrip = ({ people }: { people: readonly Participant[] }) =>
  people.length ? (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {people.map(({ userid, userId = userid, userName, avatar }) => (
        <View key={userId} style={styles.person}>
          <View style={styles.head}>
            <Head avatar={avatar} />
          </View>
          <Text style={styles.name} numberOfLines={1}>
            {userName}
          </Text>
        </View>
      ))}
    </ScrollView>
  ) : (
    <NoDataView />
  );

/** How far it is, over the foot of its picture. */
export const StatusFlag = ({ state: { text, color } }: { state: State }) => (
  <View style={styles.flag}>
    <TagText style={[styles.flagText, { backgroundColor: color }]}>{text}</TagText>
    <View style={styles.notch}>
      <Svg width="100%" height="100%" viewBox="0 0 12 28" preserveAspectRatio="none" style={StyleSheet.absoluteFill}>
        <Polygon points="0,0 12,0 4,14 12,28 0,28" fill={color} />
      </Svg>
    </View>
  </View>
);

/**
 * The flag's text is 28 high, like the view box of its notch, and the notch stretches to the
 * height of the row, so the two join without a step. With the points 12,0 then 4,14 then 12,28 the
 * right edge cuts in by 8 of 12 units at mid-height, which gives the swallowtail.
 */
const styles = StyleSheet.create({
  part: {
    paddingBottom: themeVars.space_lg,
    borderTopWidth: themeVars.space_md,
    borderTopColor: themeVars.color_fill_base,
    backgroundColor: themeVars.color_fill,
  },
  titleRow: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: themeVars.space_xl,
  },
  more: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xs,
    paddingHorizontal: themeVars.space_xl,
  },
  text: { paddingHorizontal: themeVars.space_xl },
  fact: { ...themeText.body, lineHeight: 26 },
  strip: { gap: themeVars.space_lg, paddingHorizontal: themeVars.space_xl },
  person: { width: 56, alignItems: 'center', gap: themeVars.space_xs },
  head: { width: 44 },
  name: { ...themeText.fact, maxWidth: '100%' },
  flag: { position: 'absolute', left: 0, bottom: themeVars.space_lg, flexDirection: 'row' },
  notch: { width: 12 },
  flagText: {
    paddingLeft: themeVars.space_xl,
    paddingRight: themeVars.space_md,
    fontSize: themeVars.font_size_base,
    lineHeight: 28,
  },
});
