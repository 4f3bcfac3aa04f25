/*
 * Checks which address of a file `send` puts into the form, with `FormData` and `fetch` replaced
 * so that nothing leaves the test.
 */
import { send } from './http';

const append = jest.fn();
globalThis.FormData = class {
  append = append;
} as never;
globalThis.fetch = async () => new Response('');

// A bare path is encoded, so a literal `%25` in it becomes `%2525`; whatever already has a scheme
// stays untouched.
test.each([
  ['/photos/活动#3?50%.jpg', 'file:///photos/%E6%B4%BB%E5%8A%A8%233%3F50%25.jpg'],
  ['/photos/50%25.jpg', 'file:///photos/50%2525.jpg'],
  ['file:///photos/50%25.jpg', 'file:///photos/50%25.jpg'],
  ['content://media/images/7', 'content://media/images/7'],
])('the file of the phone at %s goes up from %s', async (path, uri) => {
  const form = [{ name: 'file', path, type: 'image/jpeg', fileName: 'a.jpg' }];
  await send({ url: 'http://server.test/', method: 'POST', headers: {}, form }, new AbortController().signal);
  expect(append).toHaveBeenLastCalledWith('file', { uri, type: 'image/jpeg', name: 'a.jpg' });
});
