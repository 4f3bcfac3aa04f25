/*
 * Renders useLike for the id "7" with a mocked request and fake timers. A test taps, lets a new
 * item come in, and reads the pair of state and count that a page would show. A tap is visible at
 * once, while the server's reply takes effect after settle().
 */
import { act, renderHook } from '@testing-library/react-native';
import { request } from '../core/request/request';
import { useLike, type Liked } from './likes';

jest.mock('../core/request/request', () => ({ request: jest.fn(), segment: encodeURIComponent }));
const asked = request as unknown as jest.Mock;
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

beforeEach(() => {
  jest.useFakeTimers();
  asked.mockReset();
});
afterEach(() => jest.useRealTimers());

describe('likes', () => {
  const open = (first?: Liked) => {
    const { result, rerender } = renderHook(({ item }: { item?: Liked }) => useLike('7', item, 'X'), {
      initialProps: { item: first },
    });
    return {
      comes: (item: Liked) => rerender({ item }),
      // The void keeps the promise from act, which would otherwise wait for the server's reply and
      // hide what shows before it.
      tap: () => act(() => void result.current.likeOnPress()),
      shown: () => [result.current.alreadyLike, result.current.likeCount],
    };
  };

  test('show at once and go back when the server did not take them', async () => {
    const { tap, shown } = open({ alreadyLike: true, likeCount: 3 });
    asked.mockRejectedValueOnce(new Error());
    tap();
    expect(shown()).toEqual([false, 2]);
    await settle();
    expect(asked).toHaveBeenCalledWith('/api/isPraise/unLike/7', { method: 'DELETE', query: { type: 'X' } });
    // The refusal drops the wish, so the known state returns: 3 had become 2 and is 3 again.
    expect(shown()).toEqual([true, 3]);
  });

  test('outlast a state that was asked for before the tap, and go with one that knows of it', async () => {
    const { tap, comes, shown } = open();
    tap();
    await settle();
    comes({ alreadyLike: false, likeCount: 107 });
    // The item says not liked, but the wish still says liked, so one is added to the 107.
    expect(shown()).toEqual([true, 108]);
    comes({ alreadyLike: true, likeCount: 110 });
    // Server and wish now agree: the wish ends and the 110 stands without an extra one. From here
    // on the server's word is shown as it comes.
    expect(shown()).toEqual([true, 110]);
    comes({ alreadyLike: false, likeCount: 109 }); // taken back on another phone
    expect(shown()).toEqual([false, 109]);
  });

  test('of several quick taps the last one holds', async () => {
    const { tap, shown } = open({});
    const replies: ((taken: boolean) => void)[] = [];
    asked.mockImplementation(
      () => new Promise<void>((resolve, reject) => replies.push((taken) => (taken ? resolve() : reject(new Error())))),
    );
    tap();
    expect(shown()).toEqual([true, 1]);
    tap();
    await settle();
    expect(replies).toHaveLength(1); // the second waits for the first
    // The refused tap is number 1 while the latest is 2, so its failure must not clear the wish of
    // the second.
    replies[0]!(false);
    await settle();
    expect(shown()).toEqual([false, 0]);
    replies[1]!(true);
    await settle();
    expect(shown()).toEqual([false, 0]);
  });
});
