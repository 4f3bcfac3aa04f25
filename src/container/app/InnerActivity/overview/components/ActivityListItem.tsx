/*
 * Draws one activity as a card with its date, subject, place and marks above, and its tags and
 * state below. What is shown comes from the item alone; the page's navigation is used only when
 * the card is pressed. One flag, off, greys the date, the subject and the tags together, while the
 * state tag is worked out separately by activityState.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { DateBlock } from '~/component/rows/DateBlock';
import { TouchRow } from '~/component/rows/TouchRow';
import { StatusTag } from '~/component/status/StatusTag';
import type { ActivityRecord } from '~/container/app/InnerActivity/api';
import { look } from '~/container/app/InnerActivity/look';
import { activityState, openActivity, tagText } from '~/container/app/InnerActivity/states';
import { ServerVersion } from '~/core/serverVersion';
import { usePageNavigation } from '~/navigation/PageContext';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';

/**
 * Types not named here, such as 'COMMON', get no icon.
 */
const typeIcons: Record<string, string> = { MEETING: 'call', LIVE: 'video' };
/**
 * The types that may be opened when the check for server version 2.0.0 fails.
 */
const known = ['COMMON', 'MEETING', 'LIVE'];

/** An activity in the list of its category. */
export const ActivityListItem = memo(function ActivityListItem({ item }: { item: ActivityRecord }) {
  const navigation = usePageNavigation();
  // With a compatible server any item opens. Otherwise only the known types do, and the category's
  // type from this page's params goes along; for an item of another type, or of none, the press
  // does nothing.
  const open = () => {
    // Read at the time of the press, so it is the page's current type. This is the list's type,
    // not the item's own.
    const { type } = navigation.state.params;
    if (ServerVersion.compatible_2_0_0()) openActivity(navigation, item);
    else if (known.includes(item.type ?? '')) openActivity(navigation, item, { params: { type } });
  };
  // Anything but the number 1 counts as off, a missing status included.
  const off = item.activityStatus !== 1;
  // May be empty, and then the foot holds the tags alone.
  const state = activityState(item);
  // A missing type is looked up as an empty string, finds nothing and so draws no icon.
  const icon = typeIcons[item.type ?? ''];
  return (
    <TouchRow style={styles.card} onPress={open}>
      <View style={styles.top}>
        <DateBlock time={item.startDate} off={off} />
        <View style={styles.texts}>
          <Text style={[styles.subject, off && styles.off]} numberOfLines={lines(2)}>
            {item.subject}
          </Text>
          <Text style={styles.place} numberOfLines={lines(1)}>
            地点：{item.address || '--'}
          </Text>
          <View style={styles.marks}>
            {!!icon && <IconFont name={icon} size={16} color={themeVars.color_text_dark_gray} />}
            {item.joinStatus === '2' && <Text style={styles.leave}>已请假</Text>}
          </View>
        </View>
      </View>
      <View style={styles.foot}>
        <Text style={[styles.tags, off && styles.off]} numberOfLines={1}>
          {tagText(item)}
        </Text>
        {state && <StatusTag state={state} />}
      </View>
    </TouchRow>
  );
});

/**
 * The minimum height of marks keeps cards equally tall whether or not they have an icon or the
 * '已请假' mark. The off style has to follow subject or tags in the style arrays, since the later
 * colour wins: tags are orange by themselves and grey only through it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'column',
    marginBottom: themeVars.space_md,
    paddingTop: themeVars.space_lg,
  },
  top: { flexDirection: 'row' },
  texts: { flex: 1, marginLeft: themeVars.space_lg },
  subject: { ...themeText.title, lineHeight: 24 },
  place: { marginTop: 4, ...themeText.secondary },
  marks: { minHeight: 20, marginTop: 4, flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  leave: {
    paddingHorizontal: themeVars.space_xs,
    borderWidth: 1,
    borderColor: look.tag,
    borderRadius: themeVars.radius_xs,
    fontSize: themeVars.font_size_caption_sm,
    fontWeight: 'bold',
    color: look.tag,
  },
  foot: {
    marginTop: themeVars.space_md,
    paddingVertical: themeVars.space_md,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: themeVars.color_border,
  },
  tags: {
    flex: 1,
    marginRight: themeVars.space_md,
    fontSize: themeVars.font_size_base,
    fontWeight: 'bold',
    color: look.tag,
  },
  off: { color: themeVars.color_text_light_grey, fontWeight: 'bold' },
});
