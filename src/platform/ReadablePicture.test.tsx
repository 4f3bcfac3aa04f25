/*
 * Checks which of three ways `ReadablePicture` chooses for a size and an Android version, by
 * looking at the element that it draws.
 */
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { ReadablePicture } from './ReadablePicture';

/**
 * The ampersand shows whether the address is escaped inside the page's HTML.
 */
const uri = 'file:///caches/a&b.jpg';

/** How the phone gets the picture: brought down to its place, with all its dots, or as a page of its web view. */
function wayOf(width: number, height: number, version: number): string | undefined {
  // Configurable, so that the next call can define it again.
  Object.defineProperty(Platform, 'Version', { value: version, configurable: true });
  render(<ReadablePicture uri={uri} size={{ width, height }} style={{}} onError={jest.fn()} />);
  const drawn = screen.toJSON() as any;
  if (drawn.type !== 'View') return drawn.props.resizeMethod;
  const { source, allowFileAccess } = drawn.children[0].props;
  return allowFileAccess && source.html.includes('src="file:///caches/a&amp;b.jpg"') ? 'page' : undefined;
}

// Ten pages make 14,140,000 dots, below the limit of 25,000,000, but are longer than the 4096
// allowed before version 28; twenty make 28,280,000, too many on either.
test.each([
  ['a photo of the camera', 3000, 4000, 'resize', 'resize'],
  ['what a phone has shown', 1080, 2340, 'none', 'none'],
  ['a document of ten pages', 1000, 14_140, 'none', 'page'],
  ['one of twenty', 1000, 28_280, 'page', 'page'],
  ['a long table', 9000, 1200, 'none', 'page'],
])('%s can be read, on old phones too', (_name, width, height, now, before) => {
  // 34 and 27 lie on both sides of that version.
  expect([wayOf(width, height, 34), wayOf(width, height, 27)]).toEqual([now, before]);
});
