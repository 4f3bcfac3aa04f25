/*
 * Draws one record of the user's own list as a card: the cover with a ribbon over its corner, then
 * category, subject, place and time. Ribbon and time are worked out from the record's two
 * timestamps while rendering, so the card keeps no state of its own. A tap opens a detail page
 * that depends on the record's type.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage } from '~/component/LGWidget/CacheableImage';
import { IconFont } from '~/component/pictures/IconFont';
import { StatusRibbon } from '~/component/status/StatusRibbon';
import { look } from '~/container/app/InnerActivity/look';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import type { MyActivityRecord } from '../api';
import { ribbonOf, span } from '../states';

/** An activity or a volunteer service of the user's own. */
export function MyActivityCard({ item }: { item: MyActivityRecord }) {
  const navigation = usePageNavigation();
  const window = useWindowDimensions();
  const { id, type, subject, categoryName, cover, address, startTime, endTime } = item;
  // Each kind has its own page, and a record of a third type ignores the tap.
  const open = () => {
    if (type === 'ACTIVITY') navigation.navigate('V20ActivityDetail', { id });
    if (type === 'VOLUNTEER') navigation.navigate('VolunteerServiceDetail', { id, title: subject });
  };
  // The cover spans the window less the card's margin on both sides, hence `2 * space_xl`; change
  // it together with `styles.card`. A cover from the server is a path and needs the base address
  // in front. The `!!` turns an empty category name into false, as a bare string outside a Text is
  // an error in React Native.
  return (
    <Touch style={styles.card} onPress={open}>
      <CacheableImage
        source={cover ? { uri: getBaseConfig() + cover } : require('~/images/activity/cover.png')}
        style={{ height: coverHeight(window, 1.92, 2 * themeVars.space_xl) }}
      />
      <StatusRibbon state={ribbonOf(item)} style={styles.ribbon} />
      <View style={styles.texts}>
        <View style={styles.line}>
          {!!categoryName?.[0] && <Text style={styles.badge}>{categoryName[0]}</Text>}
          <Text style={styles.subject} numberOfLines={lines(2)}>
            {subject}
          </Text>
        </View>
        {[
          ['location', address],
          ['clock', span(startTime, endTime)],
        ].map(([icon, text]) => (
          <View key={icon} style={styles.line}>
            <IconFont name={icon!} size={16} color={themeVars.color_text_dark_gray} />
            <Text style={styles.fact} numberOfLines={2}>
              {text}
            </Text>
          </View>
        ))}
      </View>
    </Touch>
  );
}

/**
 * `overflow: 'hidden'` cuts cover and ribbon to the rounded corners. With no margin below, the gap
 * between two cards is just the top margin of the next.
 */
const styles = StyleSheet.create({
  card: {
    margin: themeVars.space_xl,
    marginBottom: 0,
    borderRadius: themeVars.space_md,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
  ribbon: { position: 'absolute', top: 0, right: 0 },
  texts: { padding: themeVars.space_lg, gap: themeVars.space_md },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  badge: {
    paddingHorizontal: themeVars.space_xs,
    borderWidth: 1,
    borderColor: look.tag,
    borderRadius: themeVars.radius_xs,
    fontSize: themeVars.font_size_caption_sm,
    fontWeight: 'bold',
    color: look.tag,
  },
  subject: { flex: 1, ...themeText.title },
  fact: { flex: 1, ...themeText.secondary },
});
