/*
 * Renders `Tabs` with three small pages and checks which pages are made, which tab is selected and
 * what `onChangeTab` is told. The mock `made` records a page when its effect runs, and `scrollTo`
 * plays the scroll events that a device would send.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useEffect } from 'react';
import { ScrollView, Text } from 'react-native';
import { WIDTH } from '~/theme/window';
import { Tabs, type TabsHandle } from './Tabs';

const made = jest.fn();
const Page = ({ tabLabel }: { tabLabel: string }) => {
  useEffect(() => made(tabLabel), [tabLabel]);
  return <Text>{`${tabLabel}的内容`}</Text>;
};
const labels = ['要闻', '动态', '公告'];
const pages = labels.map((label) => <Page key={label} tabLabel={label} />);
/**
 * Gives a list, so that two tabs selected at once would fail the comparison too.
 */
const chosen = () =>
  screen
    .getAllByRole('tab', { selected: true })
    .map((tab) => labels.find((label) => tab === screen.getByRole('tab', { name: label })));
/**
 * The first ScrollView is the tab bar, the second holds the pages. `at` counts in pages: 0.5 is
 * half a window to the right.
 */
const scrollTo = (at: number, width = WIDTH) =>
  fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView)[1]!, {
    nativeEvent: { contentOffset: { x: at * WIDTH, y: 0 }, layoutMeasurement: { width, height: 500 } },
  });

beforeEach(() => made.mockClear());

test('makes a page when it is first seen, and tells of each change', () => {
  const onChangeTab = jest.fn();
  const tabs = createRef<TabsHandle>();
  render(
    <Tabs ref={tabs} onChangeTab={onChangeTab}>
      {pages}
    </Tabs>,
  );
  expect(made.mock.calls).toEqual([['要闻']]);

  // what is passed on the way to the third page is neither made nor chosen
  fireEvent.press(screen.getByRole('tab', { name: '公告' }));
  // The press set the goal to page 2, so 0.5 and 1 are passed over; reaching 2 ends the glide, and
  // later offsets count as a swipe.
  scrollTo(0.5);
  scrollTo(1);
  scrollTo(2);
  expect(made.mock.calls).toEqual([['要闻'], ['公告']]);
  expect(chosen()).toEqual(['公告']);

  // a swipe shows the neighbour before it is chosen
  scrollTo(1.8);
  // At 1.8 the pages 1 and 2 are in sight, but 1.8 rounds to 2, so the choice stays.
  expect(made).toHaveBeenLastCalledWith('动态');
  expect(onChangeTab.mock.calls).toEqual([[{ i: 2 }]]);
  scrollTo(1);
  expect(onChangeTab).toHaveBeenLastCalledWith({ i: 1 });

  act(() => tabs.current!.goToPage(0));
  // There is no page 7, so this call changes nothing.
  act(() => tabs.current!.goToPage(7));
  expect(chosen()).toEqual(['要闻']);
  // Going back to the first page did not make it again.
  expect(made).toHaveBeenCalledTimes(3);
});

test('stays on its page while the phone is turned', () => {
  render(<Tabs initialPage={1}>{pages}</Tabs>);
  // Offset 0 would choose the first page if the different width did not make `Tabs` skip the
  // event.
  scrollTo(0, 2 * WIDTH); // pages as wide as before have nothing to scroll
  expect(chosen()).toEqual(['动态']);
});

test('opens where it is told, with all pages if asked, and without a bar', () => {
  render(
    <Tabs initialPage={1} eager renderTabBar={false}>
      {pages}
    </Tabs>,
  );
  expect(made).toHaveBeenCalledTimes(3);
  expect(screen.queryByRole('tab')).toBeNull();
  screen.getByText('动态的内容');
  expect(screen.queryByText('要闻的内容')).toBeNull(); // not in reach of a screen reader
});
