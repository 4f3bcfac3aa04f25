/*
 * Tries Tabs with few and many pages, with badges, locked, with a bar of its own and with none,
 * and Swiper with several slides and with one. Pages name themselves through the `tabLabel` on
 * each child. The first sample loads its rows from the server and can be moved from outside
 * through a ref; the other pages are fixed text.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { TabBar } from '~/component/bars/TabBar';
import { Tabs, type TabsHandle } from '~/component/bars/Tabs';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RefreshList } from '~/component/lists/RefreshList';
import { Swiper } from '~/component/pictures/Swiper';
import { paged } from '~/core/request/paged';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * The type argument describes a row for the compiler only; nothing is checked when the answer
 * arrives.
 */
const members = paged<{ userName: string }>(() => ({ url: '/api/member/page/name' }));

/**
 * The label is declared so that it can be written on the element, but People doesn't read it. Both
 * of its tabs make the same request, without parameters.
 */
const People = (_props: { tabLabel: string }) => (
  <RefreshList {...members()} renderItem={({ item }) => <Text style={styles.row}>{item.userName}</Text>} />
);
const Page = ({ text }: { tabLabel: string; text: string }) => <Text style={styles.row}>{text}</Text>;

/**
 * Counted from 0, initialPage 5 is 廉政教育, the sixth of seven. The labels are also the keys of the
 * pages, so they must stay distinct.
 */
const many = ['要闻', '党建动态', '理论学习', '通知公告', '先进典型', '廉政教育', '群团工作'];

/**
 * A copy of the first three labels; `many` itself keeps all seven.
 */
const slides = many.slice(0, 3);
const drawSlide = ({ item }: { item: string }) => <Text style={styles.slide}>{item}</Text>;

export default function TabViews() {
  // Empty until the first Tabs is mounted, hence the optional call in the button. Its goToPage(1)
  // means the second page, as positions count from 0.
  const tabs = useRef<TabsHandle>(null);
  // A bare `tabBadge` is the value true, which asks for a dot, unlike the numbers 3, 120 and 0. In
  // the sample with another bar, `bar` is spread first so that the styles written after it win; in
  // the reverse order they could be overwritten.
  return (
    <>
      <Example title="Tabs: two pages" style={styles.frame}>
        <Tabs ref={tabs}>
          <People tabLabel="我收到的" />
          <People tabLabel="我处理的" />
        </Tabs>
      </Example>
      <PrimaryButton title="goToPage(1)" hollow onPress={() => tabs.current?.goToPage(1)} />
      <Example title="Tabs: many labels, initialPage 5" style={styles.frame}>
        <Tabs initialPage={5}>
          {many.map((label) => (
            <Page key={label} tabLabel={label} text={`${label}的内容`} />
          ))}
        </Tabs>
      </Example>
      <Example title="Tabs: a number, a dot, more than 99, nothing new" style={styles.frame}>
        <Tabs>
          <Tab tabLabel="分享圈" tabBadge={3}>
            <Text style={styles.row}>三条新消息</Text>
          </Tab>
          <Tab tabLabel="结对帮扶" tabBadge>
            <Text style={styles.row}>有新内容</Text>
          </Tab>
          <Tab tabLabel="志愿服务" tabBadge={120}>
            <Text style={styles.row}>一百二十条新消息</Text>
          </Tab>
          <Tab tabLabel="通知" tabBadge={0}>
            <Text style={styles.row}>没有新消息</Text>
          </Tab>
        </Tabs>
      </Example>
      <Example title="Tabs: locked, without animation, another bar" style={styles.frame}>
        <Tabs
          locked
          scrollWithoutAnimation
          renderTabBar={(bar) => (
            <TabBar
              {...bar}
              style={styles.red}
              textStyle={styles.white}
              activeTextStyle={styles.white}
              underlineStyle={styles.line}
            />
          )}
        >
          <Page tabLabel="消息" text="消息" />
          <Page tabLabel="通讯录" text="通讯录" />
        </Tabs>
      </Example>
      <Example title="Swiper: three pages in a circle, a single one" style={styles.slides}>
        <Swiper data={slides} renderItem={drawSlide} />
        <Swiper data={slides.slice(0, 1)} renderItem={drawSlide} />
      </Example>
      <Example title="Tabs: no bar" style={styles.frame}>
        <Tabs renderTabBar={false}>
          <View>
            <Text style={styles.row}>第一页，向左滑动</Text>
          </View>
          <Text style={styles.row}>第二页</Text>
        </Tabs>
      </Example>
    </>
  );
}

/**
 * `frame` bounds the height of each Tabs, since the surrounding page doesn't give the samples one.
 */
const styles = StyleSheet.create({
  frame: { height: 260, backgroundColor: themeVars.color_fill },
  slides: { gap: themeVars.space_md, backgroundColor: themeVars.color_off },
  slide: { paddingVertical: 40 },
  row: { padding: themeVars.space_lg },
  red: { backgroundColor: themeVars.color_brand },
  white: { color: themeVars.color_fill, fontSize: themeVars.font_size_heading },
  line: { width: 30, height: 2, backgroundColor: themeVars.color_fill },
});
