/*
 * Renders a LightStack of three plain pages before each test and drives it through the navigation
 * objects those pages were given. A page stores its newest navigation in a shared record, so a
 * test can go on calling it after the page has closed. What is open is read from the rendered
 * names, hidden pages included, in the order First, Second, Third.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { topPage } from '~/navigation/topPage';
import { LightStack } from './LightStack';

const pages: Record<string, PageNavigation> = {};
const route = (name: string) => ({
  screen: ({ navigation }: PageProps) => {
    pages[name] = navigation;
    return <Text>{name}</Text>;
  },
});
const open = (name: string) => act(() => pages.First!.navigate(name as never));
const shown = () =>
  ['First', 'Second', 'Third'].filter((name) => screen.queryByText(name, { includeHiddenElements: true }));

beforeEach(() => {
  render(
    <LightStack first="First" pages={{ First: route('First'), Second: route('Second'), Third: route('Third') }} />,
  );
});

test('a page closes itself and no other, wherever it lies', () => {
  open('Second');
  open('Third');
  act(() => pages.Second!.goBack());
  expect(shown()).toEqual(['First', 'Third']);
  act(() => pages.Second!.goBack());
  expect(shown()).toEqual(['First', 'Third']);
  // By the time the second call's update runs, the key is no longer in the stack, so First stays.
  act(() => {
    pages.Third!.goBack();
    pages.Third!.goBack();
  });
  expect(shown()).toEqual(['First']);
  open('Second');
  act(() => pages.Second!.dispatch({ type: 'GO_BACK' }));
  expect(shown()).toEqual(['First']);
});

test('with the stack its pages have gone', () => {
  expect(topPage()).toBe(pages.First);
  screen.unmount();
  expect([topPage(), pages.First!.isOpen(), pages.First!.isFocused()]).toEqual([undefined, false, false]);
});

test('a page that the user left opens nothing any more, one that closes itself may', async () => {
  open('Second');
  const late = pages.Second!;
  act(() => late.goBack());
  // A closing page may still navigate until a timeout without delay has run; waiting for one here
  // ends that grace.
  await act(async () => {
    await new Promise((resolve) => setTimeout(resolve));
  });
  act(() => late.navigate('Third' as never));
  expect(shown()).toEqual(['First']);
  open('Second');
  act(() => {
    pages.Second!.goBack();
    pages.Second!.navigate('Third' as never);
  });
  expect(shown()).toEqual(['First', 'Third']);
});
