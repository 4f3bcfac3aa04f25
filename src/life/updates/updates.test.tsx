/*
 * Tests the offer of a new app package and that of a new script bundle through their two public
 * functions. Requests, the download and the hot-update module are mocks; a test sets their
 * answers, runs a check, and then looks at the rendered window layers or at the calls the mocks
 * recorded. The native alert is spied on, so its buttons are pressed by calling their handlers.
 * Settings, configuration and the stored daily mark outlast a single test, which is why they are
 * set again before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert, type AlertButton } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { Window, WindowLayers, WindowLevel } from '~/component/LGWidget/Window';
import { getConfig, init, setConfig } from '~/core/environment';
import { request } from '~/core/request/request';
import { settings } from '~/core/settings';
import { host } from '~/platform/host';
import { hotUpdate } from '~/platform/hotUpdate';
import { storage } from '~/platform/storage';
import { appUpdateJSBundle, updateApp } from '.';

jest.mock('~/platform/host', () => ({ host: { DownloadApk: { download: jest.fn() } } }));
jest.mock('~/platform/hotUpdate', () => ({ hotUpdate: { checkForUpdate: jest.fn(), install: jest.fn() } }));
jest.mock('~/core/request/request');

/**
 * The size is 10 MiB, which the dialog divides by 1024 twice and shows as 10.00M.
 */
const upgrade = { upgrade: true, version: '2.2.0', url: 'http://x.test/app.apk', size: 10 * 1024 * 1024 };
const server = 'https://one.test';

/** The customer's number, then the update server's answer. */
const answer = (reply: object) =>
  jest.mocked(request).mockImplementation(async (url) => {
    // A number other than the configured 123, so that the request body reveals which of the two
    // was sent.
    if (url === '/api/sys/app/cid') return { success: true, data: { cid: '1001' } };
    return { success: true, ...reply } as any;
  });
const check = (auto?: boolean) => act(() => updateApp(auto));
const hide = () => act(() => Window.removeWindow(WindowLevel.GUIDE));

beforeEach(async () => {
  // The date stands still because the once-a-day mark contains it. setImmediate and nextTick stay
  // real, so that asynchronous work does not wait for a clock that nobody advances.
  jest.useFakeTimers({ now: new Date('2026-03-02T09:00:00'), doNotFake: ['setImmediate', 'nextTick'] });
  setConfig({ ...getConfig(), server, updateServer: 'https://update.test', cid: '123' });
  await storage.removeItem('StorageLastCheckUpdate');
  jest.mocked(request).mockReset();
  jest.mocked(hotUpdate.checkForUpdate).mockReset().mockResolvedValue(null);
  jest.mocked(hotUpdate.install).mockReset();
  // Listing the configured server makes this a test environment, hence the staging key in the
  // expectations below.
  Object.assign(settings, { testServers: [server] });
  render(<WindowLayers />);
});
afterEach(() => {
  act(() => {
    Toast.hide();
    Window.removeWindow(WindowLevel.GUIDE);
    Window.removeWindow(WindowLevel.ALERT);
  });
  jest.useRealTimers();
});

describe('a new package of the app', () => {
  test('is offered unasked once a day, and each time to who asks', async () => {
    answer(upgrade);
    await check(true);
    expect(screen.getByText('是否升级到2.2.0版本？')).toBeTruthy();
    expect(screen.getByText('新版本大小：10.00M')).toBeTruthy();
    expect(jest.mocked(request).mock.lastCall).toMatchObject([
      'https://update.test/Ostrel/v1/app/upgrade',
      { method: 'POST', body: { cid: '1001', osVer: '14', platform: 'android', version: '2.1.0.933', server } },
    ]);
    // Closing leaves the stored mark of date and version in place, so the next unasked check for
    // the same version ends silently.
    fireEvent.press(screen.getByLabelText('关闭'));
    await check(true);
    expect(screen.queryByText('升级')).toBeNull();
    // An offer that is held back is still an offer: the script bundle is looked for only when the
    // server has no newer package.
    expect(hotUpdate.checkForUpdate).not.toHaveBeenCalled();
    // Who asks himself bypasses the mark, which is read for unasked checks alone.
    await check();
    fireEvent.press(screen.getByText('升级'));
    expect(host.DownloadApk.download).toHaveBeenCalledWith(upgrade.url, 98);
    expect(screen.queryByText('升级')).toBeNull();

    // The mark holds the version beside the date, so 2.2.1 is offered on the same day as 2.2.0.
    answer({ ...upgrade, version: '2.2.1' });
    await check(true);
    expect(screen.getByText('升级')).toBeTruthy();
  });

  test('can’t be put off when it is mandatory', async () => {
    answer({ ...upgrade, must: true, size: undefined });
    // The second round would be stopped by the daily mark if mandatory offers consulted it.
    for (let launch = 0; launch < 2; launch++) {
      await check(true);
      expect(screen.getByText('升级')).toBeTruthy();
      expect(screen.queryByLabelText('关闭')).toBeNull();
      expect(screen.queryByText(/新版本大小/)).toBeNull();
      hide();
    }
  });

  test('reaches who is signed out', async () => {
    answer({ ...upgrade, must: true });
    // Takes the first request only, the one for the customer's number. The upgrade request after
    // it gets the normal answer, and the number falls back to the configured 123.
    jest.mocked(request).mockRejectedValueOnce(new Error('401'));
    await check(true);
    expect(screen.getByText('升级')).toBeTruthy();
    expect(jest.mocked(request).mock.lastCall![1].body).toMatchObject({ cid: '123' });
  });

  test('without one, who asks is told so and everybody else gets the newest scripts', async () => {
    answer({ upgrade: false });
    await check();
    expect(screen.getByText('当前已是最新版本!')).toBeTruthy();
    expect(hotUpdate.checkForUpdate).not.toHaveBeenCalled();
    await check(true);
    // Can be expected right away, although updateApp does not wait for the script check:
    // checkForUpdate is called before that check first pauses.
    expect(hotUpdate.checkForUpdate).toHaveBeenCalledWith('local-staging');
  });

  test('a failed check is told only to who asked', async () => {
    // Both requests fail here. The first failure is swallowed and replaced by the configured
    // number; the second is the one that reaches the toast.
    jest.mocked(request).mockRejectedValue(new Error('网络连接失败!'));
    await check(true);
    expect(screen.queryByTestId('toast')).toBeNull();
    await check();
    expect(screen.getByText('网络连接失败!')).toBeTruthy();
  });

  test('a build for no customer never asks', async () => {
    setConfig({ ...getConfig(), server: 'http://REPLACE_SERVER' });
    await check(true);
    expect(request).not.toHaveBeenCalled();
  });
});

describe('a new script bundle', () => {
  // A string goes through untouched, so that text which is no JSON can be tried; other values are
  // serialised.
  const offer = (description: unknown, isMandatory = false) =>
    jest.mocked(hotUpdate.checkForUpdate).mockResolvedValue({
      id: '7',
      description: typeof description === 'string' ? description : JSON.stringify(description),
      isMandatory,
    });
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  // Takes the buttons from the third argument of the latest alert and waits for what the handler
  // sets off.
  const press = (text: string) =>
    act(async () => (alert.mock.lastCall![2] as AlertButton[]).find((button) => button.text === text)!.onPress!());
  beforeEach(() => alert.mockClear());

  // The configured customer is 123 and the build 933. Targets are split at non-digits and compared
  // whole, so 1234 and 12 do not match 123. A description that can't be parsed, or is null, sets
  // no condition and is offered.
  test.each([
    [{ target: '123,456' }, true],
    [{ target: [456, 123] }, true],
    [{ target: 123 }, true],
    [{ target: '1234,456' }, false],
    [{ target: '12' }, false],
    [{ buildVersion: 933 }, true],
    [{ buildVersion: '934' }, false],
    ['no JSON', true],
    ['null', true],
  ])('described as %j is offered: %s', async (description, expected) => {
    // Mandatory, because the answer then equals whether it was offered; an optional package
    // answers false in either case.
    offer(description, true);
    expect(await appUpdateJSBundle()).toBe(expected);
    expect(alert).toHaveBeenCalledTimes(expected ? 1 : 0);
  });

  test('is for a customer’s build on test servers alone', async () => {
    await init();
    offer({}, true);
    expect(await appUpdateJSBundle()).toBe(true);
    // The mock still finds the mandatory package, so false can only come from the early return for
    // a resigned build outside the test environment.
    settings.testServers = [];
    expect(await appUpdateJSBundle()).toBe(false);
  });

  test('is installed quietly when it is put off', async () => {
    // The failure has to vanish: after a put-off nothing may appear on the screen, neither toast
    // nor overlay.
    jest.mocked(hotUpdate.install).mockRejectedValue(new Error('no network'));
    offer({ jsBundleVersion: 940 });
    expect(await appUpdateJSBundle()).toBe(false);
    expect(alert.mock.lastCall![1]).toBe('检测到新版本资源v940，是否更新');
    await press('取消');
    expect(jest.mocked(hotUpdate.install).mock.lastCall!.slice(0, 3)).toEqual(['local-staging', '7', 'nextRestart']);
    expect(screen.toJSON()).toBeNull();
  });

  test('installed at once, shows how far it is, and says so when it fails', async () => {
    // Filled with the promise's reject function once install is called, so the installation stays
    // pending until the test lets it fail.
    let fail = (_reason: Error) => {};
    jest.mocked(hotUpdate.install).mockReturnValue(
      new Promise((_resolve, reject) => {
        fail = reject;
      }),
    );
    offer({}, true);
    await appUpdateJSBundle();
    await press('确定');
    expect(screen.getByText('正在处理...')).toBeTruthy();
    const [, , mode, progress] = jest.mocked(hotUpdate.install).mock.lastCall!;
    expect(mode).toBe('immediate');
    const totalBytes = 2_500_000;
    // The first report swaps the loading toast for the overlay. 1,000,000 of 2,500,000 bytes is
    // 40%, and the size is counted in decimal megabytes, hence 2.5M.
    act(() => progress!({ receivedBytes: 1_000_000, totalBytes }));
    expect(screen.queryByText('正在处理...')).toBeNull();
    expect(screen.getByText('40%')).toBeTruthy();
    expect(screen.getByText('正在更新资源(2.5M)')).toBeTruthy();
    act(() => progress!({ receivedBytes: totalBytes, totalBytes }));
    expect(screen.getByText('正在准备重启')).toBeTruthy();
    // Failing after the last byte must still remove the overlay, which otherwise would go on
    // blocking the pages.
    await act(async () => fail(new Error('bad signature')));
    expect(screen.queryByText('正在准备重启')).toBeNull();
    expect(screen.getByText('资源更新失败')).toBeTruthy();
  });
});
