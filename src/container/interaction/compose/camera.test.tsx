/*
 * Runs the `Record` page on fake timers with a mocked camera view, and checks what it hands back,
 * when it stops filming, what it says on failure and that it closes once. The mocked commands
 * answer through `says`, which fires the view's events, so a press leads to a command, an event
 * and then the callback. The tests share the `open` flag, which `goBack` turns off and `isOpen`
 * reports; it is reset before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { Commands } from '~/platform/CameraViewNativeComponent';
import { host } from '~/platform/host';
import Record from './pages/Record';

// Jest lifts these mocks above the imports, so `Record` already gets them. The plain string as
// component is what `says` searches the tree for.
jest.mock('~/platform/CameraViewNativeComponent', () => ({
  __esModule: true,
  default: 'CameraView',
  Commands: { takePicture: jest.fn(), record: jest.fn(), stopRecording: jest.fn() },
}));
jest.mock('~/platform/host', () => ({
  host: { PermissionModule: { checkPermission: jest.fn() }, RTModule: { FirstFrameWithVideoURL: jest.fn() } },
}));

let open = true;
const navigation = {
  isOpen: () => open,
  goBack: jest.fn(() => {
    open = false;
  }),
} as unknown as jest.Mocked<PageNavigation>;
const taken = jest.fn();
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/** What the phone's own view says. */
const says = (event: 'ready' | 'picture' | 'film' | 'fail', nativeEvent = {}) =>
  fireEvent(screen.UNSAFE_getByType('CameraView' as never), event, { nativeEvent });
const finger = (event: 'pressIn' | 'pressOut') => fireEvent(screen.getByRole('button', { name: /拍照/ }), event);
const frame = { path: 'file:///frame.jpg', width: 640, height: 480 };
const film = { type: 'video', originUrl: 'file:///film.mp4', thumbImage: frame.path, width: 640, height: 480 };
const photo = { type: 'photo', originUrl: 'file:///photo.jpg' };

let stopped: number[];
beforeEach(() => {
  jest.useFakeTimers();
  // This forgets calls but keeps implementations, so those that a test may replace are set again
  // below.
  jest.clearAllMocks();
  open = true;
  stopped = [];
  const { takePicture, record, stopRecording } = jest.mocked(Commands);
  takePicture.mockImplementation(() => says('picture', { uri: photo.originUrl }));
  record.mockImplementation(() => {});
  // Notes the fake clock before the film arrives; the tests subtract the time of the press from
  // it.
  stopRecording.mockImplementation(() => {
    stopped.push(Date.now());
    says('film', { uri: film.originUrl });
  });
  jest.mocked(host.RTModule.FirstFrameWithVideoURL).mockResolvedValue(frame);
});
afterEach(() => jest.useRealTimers());

async function begin(type = 'any') {
  render(
    <PageContext.Provider value={navigation}>
      <Record navigation={navigation} params={{ type, onRecord: taken }} />
    </PageContext.Provider>,
  );
  await pass(500);
}
async function hold(time: number) {
  finger('pressIn');
  await pass(time);
  // At the longest film the page closes while the finger is still down, and no release is sent
  // then.
  if (open) finger('pressOut');
}

// Times are milliseconds from the press. The expected stops are the 1.5 and 15 seconds of the
// titles plus 200: 1700 and 15,200. A hold of 4250 lies between them and ends with the release.
test.each<[string, string, held: number, result: object, stoppedAfter: number | null]>([
  ['a tap takes a photo', 'any', 100, photo, null],
  ['a tap takes a photo where photos are held', 'photo', 100, photo, null],
  ['so does holding it there', 'photo', 5000, photo, null],
  ['a short hold still films a second and a half', 'any', 500, film, 1700],
  ['a longer one films as long as it lasts', 'any', 4250, film, 4250],
  ['nothing films longer than fifteen seconds', 'any', 20_000, film, 15_200],
])('%s', async (_what, type, held, result, stoppedAfter) => {
  await begin(type);
  says('ready');
  const pressed = Date.now();
  await hold(held);
  // A hold of 500 is stopped only at 1700, which is 1200 after the release, so the clock has to
  // run on.
  await pass(3000);
  expect(taken.mock.calls).toEqual([[result]]);
  // Null expects an empty list: for a photo, filming is never stopped.
  expect(stopped.map((time) => time - pressed)).toEqual(stoppedAfter ? [stoppedAfter] : []);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a press before the camera is ready does nothing, and the next one counts', async () => {
  await begin();
  await hold(300);
  // The finger is already up here. A press that was remembered would now take a photo and close
  // the page.
  says('ready');
  await pass(1000);
  expect(navigation.goBack).not.toHaveBeenCalled();
  await hold(50);
  await pass(0);
  expect(taken.mock.calls).toEqual([[photo]]);
});

/**
 * These are the mocks that `beforeEach` sets up. Each `prepare` runs later, inside the test, so
 * its failure replaces the usual answer.
 */
const { takePicture, record } = jest.mocked(Commands);
const fails = (message: string) => () => says('fail', { message });
// The camera that isn't running gives the same hint for a tap of 50 and a hold of 1000; another
// message is told as a photo's or a film's failure.
test.each<[told: string, held: number, prepare: () => void]>([
  ['请在[设置]中打开相机权限', 50, () => takePicture.mockImplementation(fails('Camera is not running'))],
  ['请在[设置]中打开相机权限', 1000, () => record.mockImplementation(fails('Camera is not running'))],
  ['拍照发生错误', 50, () => takePicture.mockImplementation(fails('No space left'))],
  ['拍摄发生错误', 1000, () => record.mockImplementation(fails('No space left'))],
  ['转码错误', 2000, () => jest.mocked(host.RTModule.FirstFrameWithVideoURL).mockRejectedValue(new Error())],
])('says "%s" and closes with nothing', async (told, held, prepare) => {
  prepare();
  await begin();
  says('ready');
  await hold(held);
  await pass(2000);
  expect(fail.mock.calls).toEqual([[told]]);
  expect(taken).not.toHaveBeenCalled();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a finger that lets go once the page has closed leaves no mask', async () => {
  const loading = jest.spyOn(Toast, 'loading');
  await begin();
  says('ready');
  finger('pressIn');
  await pass(1500);
  open = false; // by the back key; the page still slides away
  finger('pressOut');
  await pass(1500);
  expect(loading).not.toHaveBeenCalled();
});

test('a page that was left while it worked hands nothing back and says nothing', async () => {
  const loading = jest.spyOn(Toast, 'loading');
  await begin();
  says('ready');
  // Released at 400, the film would run until 1700, so the page is left in the middle of it.
  await hold(400);
  open = false;
  screen.unmount();
  // Drops what was shown before the page went, so that only later calls count.
  loading.mockClear();
  await pass(5000);
  expect([taken, fail, loading, navigation.goBack].flatMap(({ mock }) => mock.calls)).toEqual([]);
});
