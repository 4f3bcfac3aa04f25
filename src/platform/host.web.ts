/*
 * Does in the browser what the native host does on a phone, mostly with overlays inside the page.
 * The operations that go through `record` note their arguments before parsing them, so a call with
 * malformed JSON still leaves a trace. Some stop there, as `RNStorageAdvert` does.
 * `RNUpdateUserMsg` has to come before the player, the summary editor and the face screen, which
 * are handed the `user` it stores.
 */
import { files } from './files';
import type { Film, Host, LearnEdit } from './host.types';
import { record } from './recorder.web';
import { openCallRoom } from './web/callRoom';
import { openCardReader } from './web/cardReader';
import type { HostUser } from './web/customerServer';
import { openFaceScreen } from './web/faceScreen';
import { firstFrame } from './web/firstFrame';
import { forgetAddress } from './web/localAddress';
import { notice } from './web/notice';
import { openFile } from './web/openFile';
import { openText } from './web/textOverlay';
import { openTextPrompt } from './web/textPrompt';
import { openVideo } from './web/videoOverlay';

/** What the app told about its user. */
let user: HostUser = {};

/**
 * Reads `user` at the moment of the call, so a film opened after a change of user goes with the
 * new one.
 */
const play = (json: string) => openVideo(JSON.parse(json) as Film, user);

export const host: Host = {
  Splash: {
    // Removes the launch picture from the page; a second call finds nothing and does nothing.
    hide() {
      document.getElementById('launch')?.remove();
    },
  },
  RTModule: {
    RNUpdateUserMsg(json) {
      record('RNUpdateUserMsg', json);
      user = JSON.parse(json) as HostUser;
    },
    RNStorageAdvert: (json) => record('RNStorageAdvert', json),
    RNOpenFile(address) {
      record('RNOpenFile', address);
      void openFile(files.uriOf(address));
    },
    RNOpenVod(json) {
      record('RNOpenVod', json);
      play(json);
    },
    RNOpenLearnEdit(json) {
      record('RNOpenLearnEdit', json);
      // The editor is loaded on first use. The second handler hears only a failed load, not an
      // error of the editor itself. `notice` shows its text at once and returns the function that
      // hides it, which the timer calls after two seconds.
      import('./web/summaryEditor').then(
        ({ openSummaryEditor }) => openSummaryEditor(JSON.parse(json) as LearnEdit, user),
        () => setTimeout(notice('网络连接失败!'), 2000),
      );
    },
    RNOpenWebview(json) {
      record('RNOpenWebview', json);
      // With `noopener` the new page gets no handle on the app's window.
      window.open((JSON.parse(json) as { url: string }).url, '_blank', 'noopener');
    },
    PictureOfView: async (nativeID) => (await import('./web/viewPicture')).viewPicture(nativeID),
    RNOpenRemoveCache(json) {
      record('RNOpenRemoveCache', json);
      forgetAddress((JSON.parse(json) as { filePath: string }).filePath);
    },
    FirstFrameWithVideoURL: firstFrame,
    RNOpenFaceSignVC(json) {
      record('RNOpenFaceSignVC', json);
      openFaceScreen(JSON.parse(json).data, user);
    },
    RNOpenCallMeeting(json) {
      record('RNOpenCallMeeting', json);
      openCallRoom(JSON.parse(json).activityDetail);
    },
    RNOpenPay(json) {
      record('RNOpenPay', json);
      const facts = Object.entries(JSON.parse(json) as Record<string, string>);
      openText({
        title: '银行交费（示例）',
        html: facts.map(([name, value]) => `<p>${name}: ${value}</p>`).join(''),
      });
    },
    RNOpenIDCard() {
      record('RNOpenIDCard');
      openCardReader();
    },
    RNOpenADInputAlert(json) {
      record('RNOpenADInputAlert', json);
      openTextPrompt(JSON.parse(json));
    },
    RNOpenOnline(json) {
      record('RNOpenOnline', json);
      openCallRoom(JSON.parse(json));
    },
    RNOpenLiveVideo(json) {
      record('RNOpenLiveVideo', json);
      play(json);
    },
  },
  PermissionModule: { checkPermission: (permission, mark) => record('checkPermission', permission, mark) },
  Jump: {
    // The class name is only recorded: whatever screen is asked for, the call room opens with the
    // parameters.
    jump(className, json) {
      record('Jump.jump', className, json);
      openCallRoom(JSON.parse(json));
    },
  },
  DownloadApk: { download: (address, mark) => record('DownloadApk.download', address, mark) },
  AssetsLoad: { isFileExist: () => false },
  RNMeasureText: {
    async measure({ texts, width, fontSize }) {
      const box = document.createElement('div');
      // Hidden by `visibility`, the box is still laid out; with `display:none` each height would
      // be 0. `pre-wrap` keeps line breaks and runs of spaces in the count.
      box.style.cssText = `position:absolute;visibility:hidden;white-space:pre-wrap;width:${width}px;font-size:${fontSize}px`;
      document.body.append(box);
      // One box serves all texts in turn; reading `offsetHeight` forces the layout of the current
      // one. The heights, in whole pixels, keep the order of `texts`.
      const heights = texts.map((text) => {
        box.textContent = text;
        return box.offsetHeight;
      });
      box.remove();
      return heights;
    },
  },
};
