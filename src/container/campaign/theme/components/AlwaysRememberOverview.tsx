/*
 * Shows the user's portrait, name and organisation above three groups of labelled figures, all
 * drawn from one overview record. The hook hands over the record together with the state of its
 * request, and until that state is a success only the status view is drawn. The figures are first
 * laid out as plain label and value pairs, which one nested loop then turns into rows. Label
 * widths follow the font scale, so the values beside them still start at one edge when the user
 * enlarges the text.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { CachedImage } from '~/component/CachedImages';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import { millToDate } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import { getOverview } from '../api';

/** Birthdays were stored by a clock that knew summer time. */
const summerTime = 3_600_000;

/** Its characters take the room of four, so that short and long labels line up. */
const SpreadLabel = ({ text }: { text: string }) => (
  <View accessible accessibilityLabel={text} style={[styles.label, { width: 60 * useWindowDimensions().fontScale }]}>
    {Array.from(text, (character, place) => (
      <Text key={place} style={themeText.secondary}>
        {character}
      </Text>
    ))}
  </View>
);

/** The user, and what he has done in the campaign. */
export function AlwaysRememberOverview(_tab: Partial<TabLabelProps>) {
  // The empty default lets the lines below read fields before there is a record; without it the
  // destructuring would throw on the first render.
  const { record = {}, view } = useRecord(getOverview, { shows: ['survey', 'trouble'] });
  const { avatar, name, gender, organizationName, birthday } = record;
  // The fallbacks differ on purpose of display: with || a score of 0 shows as "--", while with ??
  // a missing count shows as 0, so a surveyCount of null gives "0篇". The birthday is shifted only
  // when it is there, since undefined plus a number would be NaN.
  const groups: [label: string, value: string | number | null | undefined][][] = [
    [
      ['电话', record.phone || '--'],
      ['出生日期', millToDate(birthday && birthday + summerTime)],
      ['入党时间', millToDate(record.joinPartyAt) ?? '--'],
    ],
    [
      ['总积分', record.creditTotal || '--'],
      ['党建积分', record.creditDJ || '--'],
      ['学习强国', record.creditXXQG || '--'],
    ],
    [
      ['调查研究', `${record.surveyCount ?? 0}篇`],
      ['检视问题', `${record.troubleCount ?? 0}个`],
      ['整改落实', `${record.rectificationRate ?? 0}%`],
    ],
  ];
  // This stands below the hook, which has to run on each render; the groups above are then built
  // from the empty record and thrown away.
  if (view.status !== 'success') return <RequestStatusView {...view} />;
  // The base address is put before the avatar only if there is one, otherwise the uri stays
  // undefined. Within a group the label serves as the key, so two rows of one group must not share
  // a label.
  return (
    <ScrollView>
      <View style={styles.head}>
        <CachedImage
          source={{ uri: avatar ? getBaseConfig() + avatar : undefined }}
          fallbackSource={require('~/images/head_88x88.png')}
          style={styles.picture}
        />
        <View style={styles.person}>
          <Text style={styles.name}>
            {name || '--'} <Text style={themeText.secondary}>{gender}</Text>
          </Text>
          <Text style={themeText.secondary}>{organizationName}</Text>
        </View>
      </View>
      {groups.map((rows, place) => (
        <View key={place} style={styles.group}>
          {rows.map(([label, value]) => (
            <View key={label} style={styles.row}>
              <SpreadLabel text={label} />
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The picture's radius is half its side, 36 of 72, which makes it a circle. The label's width is
 * missing here because it depends on the font scale and is set inline.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: 72, height: 72, borderRadius: 36, overflow: 'hidden' },
  person: { flex: 1, marginLeft: themeVars.space_xl, gap: themeVars.space_sm },
  name: { ...themeText.title, fontWeight: 'bold' },
  group: { marginTop: themeVars.space_md, backgroundColor: themeVars.color_fill },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 40,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  label: { flexDirection: 'row', justifyContent: 'space-between' },
  value: { ...themeText.body, flex: 1, textAlign: 'justify' },
});
