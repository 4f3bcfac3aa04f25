/*
 * Checks that the viewer reads the store once, when it opens, and goes back on a tap. The pager is
 * replaced by a mock that draws nothing, so the test looks at the props that it was given.
 */
import { render } from '@testing-library/react-native';
import { PicturePager } from '~/component/pictures/PicturePager';
import { loadAsync, SET_IMAGES_OBJECT } from '~/store/actions';
import { store } from '~/store/store';
import ImageViewer from './ImageViewer';

jest.mock('~/component/pictures/PicturePager', () => ({ PicturePager: jest.fn(() => null) }));

const pager = PicturePager as unknown as jest.Mock;

test('shows what the store held when it opened, and closes on a tap', () => {
  const navigation: any = { goBack: jest.fn() };
  const hold = (images: object[], index: number) =>
    void store.dispatch(loadAsync(SET_IMAGES_OBJECT, { images, index }));
  // The first picture has both a `path` and a `url`; the path has to win, so 'x' must not turn up.
  hold([{ path: '/picked/a.jpg', url: 'x' }, { path: '/picked/b.jpg' }], 1);
  const page = render(<ImageViewer navigation={navigation} params={{}} />);
  // The store changes while the viewer is open. The second render must still pass on the two old
  // pictures and index 1.
  hold([{ url: 'https://example.org/c.jpg' }], 0);
  page.rerender(<ImageViewer navigation={navigation} params={{}} />);
  const shown = pager.mock.lastCall![0];
  expect(shown).toMatchObject({ images: [{ url: '/picked/a.jpg' }, { url: '/picked/b.jpg' }], index: 1 });
  shown.onTap();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
