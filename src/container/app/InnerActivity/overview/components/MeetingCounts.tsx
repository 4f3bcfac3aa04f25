/*
 * Shows how many activities were required, finished and left unfinished, as cards for a category
 * or for an organisation. Both kinds draw their figures with the same three columns, so they line
 * up alike. An organisation gets two blocks, its own figures and the sums below it, and from the
 * second a link leads on to the statistics page for that organisation.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { look } from '~/container/app/InnerActivity/look';
import { usePageNavigation } from '~/navigation/PageContext';
import { MenuManager, MenuPaths } from '~/service/menus/MenuManager';
import { themeText, themeVars } from '~/theme/theme';
import type { CategoryCount, MeetingCounts, OrgCount } from '../api';

/**
 * Takes the three figures by name, so a whole record can be spread into it and its other fields
 * are ignored. Nothing is calculated here: the unfinished number is shown as given, not derived
 * from the other two. Each column is a single element to a screen reader, which hears label and
 * number together, such as '完成次数3'.
 */
const Columns = ({ count, finishedCount, unfinishedCount, small }: MeetingCounts & { small?: boolean }) => (
  <View style={styles.columns}>
    {(
      [
        ['规定次数', count],
        ['完成次数', finishedCount],
        ['未完成次数', unfinishedCount],
      ] as const
    ).map(([label, number]) => (
      <View key={label} style={styles.column} accessible accessibilityLabel={`${label}${number}`}>
        <Text style={[styles.number, small && styles.smallNumber]}>{number}</Text>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </View>
);

/** The figures of an organisation for one category. */
export function CategoryCard({ item }: { item: CategoryCount }) {
  // The category's picture is borrowed from the menu entry for creating an activity of the same
  // category. The ids are compared strictly, so a number would not match a string, and the first
  // match is taken.
  const menu = MenuManager.getMenusByPath(MenuPaths.createActivity).find(
    ({ params }) => params?.categoryId === item.categoryId,
  );
  // Without a matching entry, or when it has no icon, the title simply starts at the left edge.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {!!menu?.icon && <Image source={menu.icon} style={styles.icon} />}
        <Text style={styles.title}>{item.categoryName}</Text>
      </View>
      <Columns {...item} />
    </View>
  );
}

/** An organisation's own figures, and the sums of all below it. */
export function OrganisationCards({ item }: { item: OrgCount }) {
  // Comes from the context of the page, so the cards have to be rendered inside one.
  const navigation = usePageNavigation();
  // The id says which organisation to open, and the name becomes the next page's title. The name
  // is in the link's accessibility label as well, because '查看详情' alone would sound the same on
  // every card.
  const { orgId, orgName } = item;
  // The first block spreads the record and so shows count and its companions. The second must map
  // the sun fields by hand, since Columns knows only the plain names: with count 4 and sunCunt 30,
  // the large figure reads 4 and the small one 30.
  return (
    <>
      <View style={styles.card}>
        <Text style={styles.title}>{orgName}</Text>
        <Columns {...item} />
      </View>
      <View style={[styles.card, styles.below]}>
        <View style={styles.head}>
          <Text style={styles.smallTitle}>下级汇总</Text>
          <Touch
            accessibilityLabel={`${orgName}查看详情`}
            onPress={() => navigation.navigate('ActivityStatistics', { orgId, title: orgName })}
          >
            <Text style={styles.link}>查看详情</Text>
          </Touch>
        </View>
        <Columns
          small
          count={item.sunCunt}
          finishedCount={item.sunFinishedCount}
          unfinishedCount={item.sunUnfinishedCount}
        />
      </View>
    </>
  );
}

/**
 * The below style is applied after card, so its zero margin removes the gap and joins the sums to
 * the figures above them, set off only by their ground. The small number works the same way: it
 * replaces just the size and keeps the weight and colour of number.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  below: { marginTop: 0, backgroundColor: look.sums },
  head: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 28, height: 28, marginRight: themeVars.space_md },
  title: { flex: 1, ...themeText.title, fontWeight: 'bold' },
  smallTitle: { flex: 1, ...themeText.body, fontWeight: 'bold' },
  link: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
  columns: { marginTop: themeVars.space_lg, flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  number: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
  smallNumber: { fontSize: themeVars.font_size_heading },
  label: { marginTop: themeVars.space_xs, ...themeText.secondary },
});
