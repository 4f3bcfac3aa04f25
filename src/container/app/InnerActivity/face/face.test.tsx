/*
 * Checks the arithmetic of the frame, then the timing of a whole sign-in on the `FaceScannerView`
 * page. Camera, face API and toasts are mocked and the clock is fake, so a test sets how long an
 * answer takes and counts what was asked, said and closed.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';
import { Image } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import type { PageNavigation } from '~/navigation/navigation.types';
import type { CameraViewProps } from '~/platform/camera.types';
import * as api from './api';
import { faceCut, framedFace } from './faceBox';
import FaceScannerView from './pages/FaceScannerView';

const takePicture = jest.fn();
/**
 * Reports itself ready once mounted; without `onReady` no photo would be taken.
 */
function MockCamera({ ref, onReady }: CameraViewProps) {
  useImperativeHandle(ref, () => ({ takePicture }) as any);
  useEffect(onReady, []); // eslint-disable-line react-hooks/exhaustive-deps -- once
  return null;
}
jest.mock('~/platform/camera', () => ({ CameraView: (props: CameraViewProps) => MockCamera(props) }));
jest.mock('./api');
const recognise = jest.mocked(api.recognise);
const signIn = jest.mocked(api.signInWithFace);
const told = (['info', 'fail', 'success'] as const).map((kind) => jest.spyOn(Toast, kind));
const texts = () => told.flatMap(({ mock }) => mock.calls.map(([text]) => text));

// First row: 300 × 600 / 360 gives a side of 500, so left is (600 − 500) / 2 = 50 and top (800 −
// 500) / 2 = 150. In the second the side is about 667, more than the height of 600, hence the
// negative top.
test.each([
  [{ width: 600, height: 800 }, 360, { top: 150, right: 550, bottom: 650, left: 50 }],
  [{ width: 800, height: 600 }, 360, { top: -33, right: 733, bottom: 633, left: 67 }],
])('of a photo of %o on a screen %d wide the face service looks at %o', (photo, screenWidth, box) => {
  expect(framedFace(photo, screenWidth)).toEqual(box);
});

test('what is cut out lies in the middle of the photo', () => {
  expect(faceCut({ width: 600, height: 800 }, { width: 360, height: 800 })).toEqual({ x: 50, y: 250, side: 500 });
});

const navigation = { goBack: jest.fn() } as unknown as jest.Mocked<PageNavigation<any>>;
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const later = <T,>(seconds: number, value: T) =>
  new Promise<T>((resolve) => {
    setTimeout(() => resolve(value), seconds * 1000);
  });

beforeEach(() => {
  jest.useFakeTimers();
  // Clears implementations too, so size and photo are set again below, before the page is
  // rendered.
  jest.resetAllMocks();
  jest.spyOn(Image, 'getSize').mockImplementation(((_path: string, done: Function) => done(600, 800)) as any);
  takePicture.mockResolvedValue({ uri: 'file:///a.jpg' });
  render(<FaceScannerView navigation={navigation} params={{ id: 'a' }} />);
});
afterEach(() => jest.useRealTimers());

test('after five photos of a stranger it gives up', async () => {
  recognise.mockResolvedValue(undefined);
  // Photos go out at 5, 10, 15, 20 and 25 s; the tick at 30 s ends the run.
  await pass(29);
  expect(recognise).toHaveBeenCalledTimes(5);
  expect(navigation.goBack).not.toHaveBeenCalled();
  await pass(2);
  expect(texts()).toContain('抱歉，没有认出你来');
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a slow sign-in is sent once and closes the page once, though the user is recognised again', async () => {
  // Photos of 5 and 10 s are recognised at 12 and 17 s. The first starts a sign-in that lasts
  // until 24 s, so the second is dropped, and the ticks at 15 and 20 s take no photo.
  recognise.mockImplementation(() => later(7, 'me'));
  signIn.mockImplementation(() => later(12, {} as any));
  await pass(60);
  expect(signIn.mock.calls).toEqual([['a', 'me']]);
  expect(texts()).toEqual(['签到成功']);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('who has left is neither signed in nor told anything', async () => {
  recognise.mockImplementation(() => later(3, 'me'));
  // The photo of 5 s is answered at 8 s, two seconds after the page has gone.
  await pass(6);
  screen.unmount();
  await pass(60);
  expect([recognise.mock.calls.length, signIn.mock.calls.length, texts()]).toEqual([1, 0, []]);
  expect(navigation.goBack).not.toHaveBeenCalled();
});

test('a camera that is refused is said in words, and the tries wait for it', async () => {
  takePicture.mockRejectedValue(new Error('Camera is not running'));
  // Eight ticks, more than the five tries, yet none counts because nothing was sent.
  await pass(40);
  expect(texts()).toContain('请在[设置]中打开对应权限');
  expect([recognise.mock.calls.length, navigation.goBack.mock.calls.length]).toEqual([0, 0]);
});
