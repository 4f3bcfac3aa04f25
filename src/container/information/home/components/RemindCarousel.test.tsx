/*
 * Checks which reminder cards can be closed, for how long, and under which user that is
 * remembered. The tests use the real store and look into AsyncStorage directly, so the names of
 * the keys and the form of the dates are part of what is checked.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { sessionSlices } from '~/container/mine/store';
import { mineTypes } from '~/container/mine/types';
import { dayjs } from '~/core/timeUtils';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import { RemindCarousel, signInKey, type RemindCard } from './RemindCarousel';
import { Reminders } from './Reminders';

/**
 * The two greetings share a key, so one press has to close both.
 */
const cards: RemindCard[] = [
  { key: 'key', element: <Text>周年</Text> },
  { key: 'key', element: <Text>生日</Text> },
  { key: signInKey, element: <Text>签到</Text> },
];
const show = async () => {
  render(
    <Provider store={store}>
      <RemindCarousel cards={cards} />
    </Provider>,
  );
  // Lets the reading of the storage finish; until then only a placeholder is drawn.
  await act(async () => {});
};
/**
 * The set counts a text once even if it is drawn several times, and the length of 2 keeps just the
 * texts of the cards above.
 */
const shown = () =>
  [...new Set(screen.queryAllByText(/./).map(({ props }) => props.children))].filter((text) => text.length === 2);
/**
 * Without an id the store is as it is before the user is known.
 */
const signIn = (id?: string) =>
  act(async () => void store.dispatch(loadData(mineTypes.GET_MY_MESSAGE_SUCCESS, { id })));
const close = async () => {
  fireEvent.press(screen.getByLabelText('今天不再显示'));
  await act(async () => {});
};

// Has to come before signIn is first called, so that a reducer is there to take the user's id.
store.addAsyncReducer(sessionSlices);
beforeEach(async () => {
  await AsyncStorage.clear();
  await signIn('u1');
});

it('closes both greetings until tomorrow, and never the signing in', async () => {
  await show();
  await close();
  expect(shown()).toEqual(['签到']);
  expect(screen.queryByLabelText('今天不再显示')).toBeNull();
  const today = dayjs().format('YYYY-MM-DD');
  expect(JSON.parse((await AsyncStorage.getItem('FirstPageRemind-u1'))!)).toEqual({ key: today });

  // Mounted anew with yesterday's date in the storage: the entry no longer counts, and all three
  // cards are back.
  screen.unmount();
  await AsyncStorage.setItem(
    'FirstPageRemind-u1',
    JSON.stringify({ key: dayjs().subtract(1, 'day').format('YYYY-MM-DD') }),
  );
  await show();
  await waitFor(() => expect(shown()).toHaveLength(3));
});

it('on a day with greetings tells that signing in could not be loaded', async () => {
  render(
    <Provider store={store}>
      <Reminders parts={{ greetings: { birthday: '李建国' } as never }} failed={['signIn']} hint="" />
    </Provider>,
  );
  await act(async () => {});
  await close();
  screen.getByText(/^学习签到没有加载出来/);
});

it('remembers what was closed for the right user, once it is known who that is', async () => {
  await signIn(undefined);
  await show();
  await close();
  expect(shown()).toEqual(['签到']);
  // Without a user there is no key to save under, so the closing lives in the component alone.
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
  await signIn('u2');
  // The closing made before is saved as soon as the id arrives, without another press.
  expect(await AsyncStorage.getAllKeys()).toEqual(['FirstPageRemind-u2@cid', 'FirstPageRemind-u2']);
  expect(shown()).toEqual(['签到']);
});
