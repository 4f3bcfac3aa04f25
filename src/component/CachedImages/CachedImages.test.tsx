/*
 * Checks which picture the image components show while a file is loading, after it has arrived or
 * failed, and when the address changes. A mocked file layer records each transfer in order, and a
 * test ends them by index when it chooses. Between steps it waits for pending work to settle, then
 * compares the sources of the drawn Image elements. Where no wait stands before an expectation,
 * the picture has to be right in that very draw.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Image, type ImageProps } from 'react-native';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { failedPictures } from '~/service/files/failedPictures';
import { picturesAtHand } from '~/service/files/picturesAtHand';
import { CachedImage } from '.';
import { DiscussItem } from '../comments/DiscussItem';
import { CacheableImage, PlaceHolderType } from '../LGWidget/CacheableImage';
import { PickRow } from '../pickers/PickRow';
import { Head } from '../pictures/Head';

jest.mock('~/platform/files');
const { emptyDisk, transfers } = jest.requireMock<typeof import('~/platform/__mocks__/files')>('~/platform/files');

/**
 * A timer fires after the promises already queued, and act applies the state changes they cause.
 */
const settled = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));
const [head, other] = [901, 902]; // pictures of the app are numbers
const from = (name: string) => ({ uri: `http://pictures.test/${name}.png` });
const shown = () => screen.UNSAFE_queryAllByType(Image).map(({ props }) => (props as ImageProps).source);
/**
 * Matches any file in the picture cache, so it tells a cached picture from a remote one but not
 * two cached pictures from each other.
 */
const local = { uri: expect.stringMatching(/^file:\/\/\/caches\/imagesCache\//) };

/**
 * The index counts transfers in the order they began. Without a status code the transfer succeeds.
 */
async function end(index: number, statusCode?: number) {
  transfers[index]!.end(statusCode);
  await settled();
}

// Pictures are remembered on disk and in memory; both are emptied, since the tests count transfers
// from 0.
beforeEach(() => {
  emptyDisk();
  picturesAtHand.clear();
});

describe('CachedImage', () => {
  // Nothing is awaited here: these sources need no transfer, so the first draw already has the
  // picture.
  test.each([
    ['no address', { source: { uri: null }, fallbackSource: head }, head],
    ['a picture of the app', { source: other }, other],
    ['a file of the phone', { source: { uri: 'file:///a.png' }, fallbackSource: head }, { uri: 'file:///a.png' }],
  ])('%s is shown at once', (_case, props, expected) => {
    render(<CachedImage {...props} />);
    expect(shown()).toEqual([expected]);
    expect(transfers).toEqual([]);
  });

  // Without a fallback the Image gets the remote address itself after the 404.
  test.each([
    [undefined, from('a')],
    [head, head],
  ])('a picture that can’t be had gives way to %s', async (fallbackSource, expected) => {
    render(<CachedImage source={from('a')} fallbackSource={fallbackSource} showPlaceholder={false} />);
    expect(shown()).toEqual([]);
    await settled();
    await end(0, 404);
    expect(shown()).toEqual([expected]);
  });

  test('rows share one transfer, and a row that comes back is drawn once', async () => {
    const rows = (
      <>
        <CachedImage source={from('a')} />
        <CachedImage source={from('a')} />
      </>
    );
    render(rows);
    await settled();
    await end(0);
    expect(shown()).toEqual([local, local]);

    screen.unmount();
    const renderImage = jest.fn((props: object) => <Image {...props} />);
    render(<CachedImage source={from('a')} renderImage={renderImage} />);
    expect(shown()).toEqual([local]);
    await settled();
    // The remembered file is there in the first draw, so no second draw follows to swap it in.
    expect(renderImage).toHaveBeenCalledTimes(1);

    screen.unmount();
    // Only the memory is cleared. The file stays on the mocked disk, which is why the count below
    // is still 1 after five elements have asked for it.
    picturesAtHand.clear(); // as after a new start
    render(rows);
    await settled();
    expect(shown()).toEqual([local, local]);
    expect(transfers).toHaveLength(1);
  });

  test('the last picture stays until the next one is there, whatever comes late', async () => {
    render(<CachedImage source={from('a')} />);
    await settled();
    await end(0);
    // The actual sources are kept, as the pattern in local would also match the file of b or c.
    const first = shown();
    screen.rerender(<CachedImage source={from('b')} />);
    await settled();
    screen.rerender(<CachedImage source={from('c')} />);
    await settled();
    expect(shown()).toEqual(first);
    await end(2);
    const last = shown();
    expect(last).not.toEqual(first);
    // Transfer 1 belongs to b, which ends after c has been shown; its late result must not replace
    // c.
    await end(1);
    expect(shown()).toEqual(last);
  });

  // With no earlier picture to keep, the fallback fills the wait.
  test('an element that began without an address shows later pictures from the phone', async () => {
    render(<CachedImage source={null} fallbackSource={head} />);
    screen.rerender(<CachedImage source={from('a')} fallbackSource={head} />);
    await settled();
    expect(shown()).toEqual([head]);
    await end(0);
    expect(shown()).toEqual([local]);
  });
});

test.each([
  ['Head', (avatar: string) => <Head avatar={avatar} />],
  ['PickRow', (avatar: string) => <PickRow title="" entry={{}} picked onToggle={() => {}} avatar={avatar} />],
  ['DiscussItem', (avatar: string) => <DiscussItem name="" message="" time="" deleted={false} avatar={avatar} />],
])('a %s that goes to another person shows nobody else’s face', async (_name, draw) => {
  render(draw('/a.png'));
  await settled();
  await end(0);
  expect(shown()).toContainEqual(local);
  screen.rerender(draw('/b.png'));
  // Checked before anything settles: the old face has to go in the same draw that brings the new
  // person, not when the new file arrives.
  expect(shown()).not.toContainEqual(local);
  await settled();
  await end(1);
  expect(shown()).toContainEqual(local);
});

test('pictures that failed are asked for again when their page is shown again or pulled', async () => {
  // A page handle reduced to what the picture needs: the test fires focus by hand and sets whether
  // the page counts as focused.
  let focus = () => {};
  let isFocused = false;
  const addListener = (_event: string, listener: () => void) => {
    focus = listener;
    return () => {
      focus = () => {};
    };
  };
  const page = { addListener, isFocused: () => isFocused } as unknown as PageNavigation;
  render(
    <PageContext.Provider value={page}>
      <CachedImage source={from('a')} fallbackSource={head} />
    </PageContext.Provider>,
  );
  await settled();
  await end(0, 500);
  failedPictures.askAgain(); // another page is pulled
  focus();
  await settled();
  await end(1, 500);
  expect(shown()).toEqual([head]);
  isFocused = true;
  failedPictures.askAgain();
  // Two pulls in a row start one transfer between them, number 2.
  failedPictures.askAgain();
  await settled();
  expect(shown()).toEqual([head]);
  await end(2);
  expect(shown()).toEqual([local]);
  failedPictures.askAgain();
  focus();
  await settled();
  // Three in all: the first try, the one on return to the page and the one for the two pulls. Once
  // loaded, the picture is not asked for again.
  expect(transfers).toHaveLength(3);
});

// Unlike CachedImage, this one drops the old picture as soon as the address changes.
describe('CacheableImage', () => {
  // The number is how many Image elements stand in while there is no file, both during the wait
  // and after a failure.
  test.each([
    [{}, 1],
    [{ placeholderType: PlaceHolderType.not }, 0],
    [{ placeholderSource: head }, 1],
  ])('with %j it keeps the place until the file is there', async (props, signs) => {
    render(<CacheableImage source={from('a')} {...props} />);
    await settled();
    expect(shown()).toHaveLength(signs);
    await end(0, 500);
    expect(shown()).toHaveLength(signs);

    screen.rerender(<CacheableImage source={from('b')} {...props} />);
    await settled();
    await end(1);
    expect(shown()).toEqual([local]);
    // A new source object with the same address keeps its picture without a gap.
    screen.rerender(<CacheableImage source={{ ...from('b'), width: 9 }} {...props} />);
    expect(shown()).toEqual([local]);
    screen.rerender(<CacheableImage source={from('c')} {...props} />);
    expect(shown()).not.toContainEqual(local);
    // Only a and b have been transferred; the request for c has not begun, as nothing has settled
    // since that draw.
    expect(transfers).toHaveLength(2);
  });

  test('a picture of the app is shown at once, and what stands for pictures where a record has none', () => {
    render(<CacheableImage source={other} />);
    expect(shown()).toEqual([other]);
    screen.rerender(<CacheableImage source={{ uri: '' }} placeholderSource={head} />);
    expect(shown()).toEqual([head]);
  });
});
