import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import { settings } from '~/core/settings';
import { host } from '~/platform/host';
import { openWithOtherApp } from '~/platform/otherApps';
import { store } from '~/store/store';
import type { MenuEntry } from './menu.types';

/** Points for learning in the outside study app; whether they were given is of no matter here. */
function creditStudyApp(): void {
  const body = {
    remark: '学习强国',
    right: true,
    score: 0,
    sourceId: '',
    typeId: '4o18b121452p4834n69l53g6zz4r6m1',
    userId: store.getState().myMes.id,
  };
  request('/api/credit/user', { method: 'POST', body }).catch(() => {});
}

/** Opens an entry that leads out of the app: another app, or a page in the host's own browser. */
export async function openOutside({ title, params = {} }: Pick<MenuEntry, 'title' | 'params'>): Promise<void> {
  if (params.domainId) {
    host.RTModule.RNOpenWebview(JSON.stringify({ url: params.url }));
    return;
  }
  const address = String(params.androidKey ?? '');
  if (!(await openWithOtherApp(address))) {
    Toast.fail(`未安装${title}，请先安装`);
    return;
  }
  if (settings.studyAppScheme && address.includes(settings.studyAppScheme)) creditStudyApp();
}
