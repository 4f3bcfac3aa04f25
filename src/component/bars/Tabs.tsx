import {
  Children,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { Dimensions, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { InView } from '~/navigation/InView';
import type { TabLabelProps } from './Tab';
import { TabBar, type TabBarProps } from './TabBar';

export interface TabsHandle {
  goToPage(position: number): void;
}

interface TabsProps {
  ref?: Ref<TabsHandle>;
  /** One page each; its `tabLabel` stands on the tab, with its `tabBadge`. */
  children?: ReactNode;
  initialPage?: number;
  onChangeTab?: (change: { i: number }) => void;
  /** false: none. A function draws another one; `TabBar` takes its colours and lines. */
  renderTabBar?: false | ((bar: TabBarProps) => ReactNode);
  /** Only the tabs change the page, not a swipe. */
  locked?: boolean;
  scrollWithoutAnimation?: boolean;
  /** Makes all pages at once, not each when it is first seen. */
  eager?: boolean;
  style?: StyleProp<ViewStyle>;
}

type Labelled = ReactElement<Partial<TabLabelProps>>;

const drawBar = (bar: TabBarProps) => <TabBar {...bar} />;

/** Pages side by side under a row of tabs. A page is made when it is first seen, and then kept as the user left it. */
export function Tabs({
  ref,
  children,
  initialPage = 0,
  onChangeTab,
  renderTabBar = drawBar,
  locked = false,
  scrollWithoutAnimation = false,
  eager = false,
  style,
}: TabsProps) {
  const pages = Children.toArray(children) as Labelled[];
  const [selected, setSelected] = useState(initialPage);
  const [opened, setOpened] = useState<readonly number[]>([initialPage]);
  const [width, setWidth] = useState(() => Dimensions.get('window').width);
  const inView = useContext(InView);
  const pager = useRef<ScrollView>(null);
  /** Where the pages glide by themselves; what they pass on the way is not chosen. */
  const heading = useRef<number | undefined>(undefined);

  const open = (position: number) => {
    if (pages[position]) setOpened((known) => (known.includes(position) ? known : [...known, position]));
  };
  /** Ahead of the drawing: a swipe tells its place several times before that. */
  const current = useRef(selected);
  const select = (position: number) => {
    if (position === current.current || !pages[position]) return false;
    current.current = position;
    open(position);
    setSelected(position);
    onChangeTab?.({ i: position });
    return true;
  };
  const goToPage = (position: number) => {
    if (!select(position)) return;
    heading.current = position;
    const isNear = Math.abs(position - selected) === 1;
    pager.current?.scrollTo({ x: position * width, animated: isNear && !scrollWithoutAnimation });
  };
  useImperativeHandle(ref, () => ({ goToPage }));

  const follow = (at: number) => {
    if (heading.current !== undefined) {
      if (Math.abs(at - heading.current) < 0.02) heading.current = undefined;
      return;
    }
    open(Math.floor(at + 0.05));
    open(Math.ceil(at - 0.05));
    select(Math.round(at));
  };

  useEffect(() => {
    heading.current = current.current;
    pager.current?.scrollTo({ x: current.current * width, animated: false });
  }, [width]);

  return (
    <View style={[styles.fill, style]}>
      {renderTabBar &&
        renderTabBar({
          tabs: pages.map(({ props }) => props.tabLabel ?? ''),
          badges: pages.map(({ props }) => props.tabBadge),
          activeTab: selected,
          goToPage,
        })}
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        scrollEnabled={!locked}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        contentOffset={{ x: initialPage * width, y: 0 }}
        style={styles.fill}
        onLayout={({ nativeEvent: { layout } }) => {
          if (layout.width) setWidth(layout.width);
        }}
        onScrollBeginDrag={() => {
          heading.current = undefined;
        }}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // While the phone is turned the pages are still as wide as before, and the last ones have no place.
          if (Math.abs(layoutMeasurement.width - width) < 1) follow(contentOffset.x / width);
        }}
      >
        {pages.map((page, position) => (
          <View
            key={page.key}
            style={[styles.page, { width }]}
            aria-hidden={position !== selected}
            importantForAccessibility={position === selected ? 'auto' : 'no-hide-descendants'}
          >
            {(eager || opened.includes(position)) && (
              <InView.Provider value={inView && position === selected}>{page}</InView.Provider>
            )}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // as wide as told and as high as the row of pages, on both platforms
  page: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
