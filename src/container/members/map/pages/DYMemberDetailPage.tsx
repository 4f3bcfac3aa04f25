/*
 * Loads one member's record and shows it as a head with picture, name and branch, then three
 * groups of labelled lines. The groups are built as plain data first and drawn by one nested loop,
 * so a new line needs just another entry in `groups`. Until the record is there, the request's own
 * status view takes the whole page.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { CachedImage } from '~/component/CachedImages';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { getMemberOverview } from '../api';

/** A member in figures. */
export default function DYMemberDetailPage({ params: { userId } }: PageProps<'DYMemberDetailPage'>) {
  // Labels have a minimum width of 60 times the font scale, 90 at a scale of 1.5, so the values
  // still line up when the text is enlarged.
  const { fontScale } = useWindowDimensions();
  const { record: member, view } = useRecord(() => getMemberOverview(userId));
  if (!member) return <RequestStatusView {...view} />;
  // The defaults replace undefined alone; null would pass through them.
  const { name, organizationName = '', avatar, gender = '', phone, joinPartyAt } = member;
  // Held apart because it is used twice, as the text and as the length of the bar. A missing rate
  // counts as 0 in both.
  const rectificationRate = member.rectificationRate ?? 0;
  // A third entry makes a line draw a bar. The test is against undefined, so a share of 0 still
  // shows an empty track. The bar stops at 100: a rate of 120 fills the track while the text reads
  // 120%. An empty phone or date gets words instead, and missing counts become 0.
  const groups: [label: string, value: string, share?: number][][] = [
    [
      ['性别', gender],
      ['电话', phone || '暂无'],
      ['党支部', organizationName],
      ['入党时间', timeText(joinPartyAt, 'YYYY-MM-DD') || '暂无记录'],
    ],
    [
      ['总积分', `${member.creditTotal ?? 0}分`],
      ['Pavona', `${member.creditDJ ?? 0}分`],
      ['学习强国', `${member.creditXXQG ?? 0}分`],
    ],
    [
      ['调查研究', `${member.surveyCount ?? 0}篇`],
      ['检视问题', `${member.troubleCount ?? 0}个`],
      ['整改落实', `${rectificationRate}%`, rectificationRate],
    ],
  ];
  return (
    <ScrollView>
      <HeaderBackgroundImage />
      <View style={styles.head}>
        <CachedImage
          source={{ uri: avatar && getBaseConfig() + avatar }}
          fallbackSource={require('~/images/head_88x88.png')}
          style={styles.picture}
        />
        <Text style={styles.name}>{name}</Text>
        <Text style={themeText.secondary}>{organizationName}</Text>
      </View>
      {groups.map((rows, place) => (
        <View key={place} style={styles.group}>
          {rows.map(([label, value, share]) => (
            <View key={label} style={styles.row}>
              <Text style={[styles.label, { minWidth: 60 * fontScale }]}>{label}</Text>
              {share !== undefined && (
                <View style={styles.track}>
                  <View style={[styles.bar, { width: `${Math.min(100, share)}%` }]} />
                </View>
              )}
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The picture is 70 high and pulled up by 35, so half of it stands above the head's upper edge,
 * over the background. The head begins 125 down to leave that background visible.
 */
const styles = StyleSheet.create({
  head: {
    alignItems: 'center',
    gap: themeVars.space_xs,
    marginTop: 125,
    paddingBottom: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: 70, height: 70, marginTop: -35, borderRadius: 35, overflow: 'hidden' },
  name: { ...themeText.title, fontWeight: 'bold' },
  group: { marginTop: 10, backgroundColor: themeVars.color_fill },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  label: themeText.secondary,
  value: { ...themeText.body, flexShrink: 1 },
  track: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: themeVars.color_line },
  bar: { height: 4, backgroundColor: themeVars.color_brand },
});
