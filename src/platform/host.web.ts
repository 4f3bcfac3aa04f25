import { files } from './files';
import type { Host } from './host.types';
import { openText } from './web/textOverlay';
import { openVideo } from './web/videoOverlay';
import { record } from './recorder.web';

let server = '';

export const host: Host = {
  Splash: {
    hide() {
      document.getElementById('launch')?.remove();
    },
  },
  RTModule: {
    RNUpdateUserMsg(json) {
      record('RNUpdateUserMsg', json);
      server = (JSON.parse(json) as { defaultUrl?: string }).defaultUrl ?? '';
    },
    RNStorageAdvert: (json) => record('RNStorageAdvert', json),
    RNOpenFile(address) {
      record('RNOpenFile', address);
      window.open(files.uriOf(address), '_blank', 'noopener');
    },
    RNOpenVod(json) {
      record('RNOpenVod', json);
      openVideo((JSON.parse(json) as { url: string }).url);
    },
    RNOpenLearnEdit(json) {
      record('RNOpenLearnEdit', json);
      const { theme, content } = (JSON.parse(json) as { data: { theme: string; content: string } }).data;
      openText({ title: theme, html: content, server });
    },
    RNOpenWebview(json) {
      record('RNOpenWebview', json);
      window.open((JSON.parse(json) as { url: string }).url, '_blank', 'noopener');
    },
    RNOpenFaceSignVC: (json) => record('RNOpenFaceSignVC', json),
    RNOpenLiveVideo(json) {
      record('RNOpenLiveVideo', json);
      openVideo((JSON.parse(json) as { url: string }).url);
    },
  },
  Jump: { jump: (className, json) => record('Jump.jump', className, json) },
  DownloadApk: { download: (address, mark) => record('DownloadApk.download', address, mark) },
  AssetsLoad: { isFileExist: () => false },
  RNMeasureText: {
    async measure({ texts, width, fontSize }) {
      const box = document.createElement('div');
      box.style.cssText = `position:absolute;visibility:hidden;white-space:pre-wrap;width:${width}px;font-size:${fontSize}px`;
      document.body.append(box);
      const heights = texts.map((text) => {
        box.textContent = text;
        return box.offsetHeight;
      });
      box.remove();
      return heights;
    },
  },
};
