/*
 * Drives the `FaceCollect` page through a failing upload, with the picture and the reply in the
 * test's hands. The unresolved promise keeps the upload open, so that a press during it can be
 * tried before the failure arrives.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { mediaPicker } from '~/platform/mediaPicker';
import { openPage } from '../../../../../test/openPage';

test('the button says that a picture uploads, and takes the next one only afterwards', async () => {
  const picture = { path: 'file:///face.jpg', name: 'face.jpg', width: 300, height: 300, mime: 'image/jpeg', size: 9 };
  const takePicture = jest.spyOn(mediaPicker, 'takePicture').mockResolvedValue(picture);
  let arrive = (_reply: Error) => {};
  const page = await openPage(
    'FaceCollect',
    {},
    { '/api/storage/avatar': new Promise((resolve) => (arrive = resolve)) },
  );
  await act(async () => fireEvent.press(screen.getByText('采集')));
  // `collect` is still waiting for the upload here, so this press must not reach the camera.
  await act(async () => fireEvent.press(screen.getByText('正在上传...')));
  expect(takePicture).toHaveBeenCalledTimes(1);
  await act(async () => arrive(new Error('上传失败')));
  await page.settled();
  await act(async () => fireEvent.press(screen.getByText('采集')));
  expect(takePicture).toHaveBeenCalledTimes(2);
});
