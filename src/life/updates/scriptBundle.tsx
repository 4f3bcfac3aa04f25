import { Toast } from '~/component/LGWidget/Toast';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { ask } from '~/component/popups/ask';
import { getConfig, isResign, isTestEnvironment } from '~/core/environment';
import { settings } from '~/core/settings';
import { deviceInfo } from '~/platform/deviceInfo';
import { hotUpdate } from '~/platform/hotUpdate';
import type { ScriptPackage } from '~/platform/hotUpdate.types';
import { InstallOverlay, setInstallProgress } from './InstallOverlay';

interface Description {
  /** Numbers of the customers that it is for. */
  target?: unknown;
  /** The native build that it is made for. */
  buildVersion?: unknown;
  /** The version that the user is told. */
  jsBundleVersion?: unknown;
}

function read(description: string): Description {
  try {
    return (JSON.parse(description) as Description | null) ?? {};
  } catch {
    return {}; // for every customer and build
  }
}

function applies({ target, buildVersion }: Description): boolean {
  if (target && !String(target).split(/\D+/).includes(getConfig().cid)) return false;
  return !buildVersion || String(buildVersion) === deviceInfo.buildNumber;
}

function installAtOnce(deploymentKey: string, { id }: ScriptPackage): void {
  Toast.loading('正在处理...');
  let shown = false;
  hotUpdate
    .install(deploymentKey, id, 'immediate', (progress) => {
      setInstallProgress(progress);
      if (shown) return;
      shown = true;
      Toast.hide();
      Window.addWindow(<InstallOverlay />, WindowLevel.ALERT);
    })
    .catch(() => {
      Window.removeWindow(WindowLevel.ALERT);
      Toast.fail('资源更新失败');
    });
}

async function offerPackage(): Promise<boolean> {
  if (isResign() && !isTestEnvironment()) return false; // a customer's build gets its scripts with the app
  const { production, staging } = settings.hotUpdate;
  const deploymentKey = isTestEnvironment() ? staging : production;
  const found = await hotUpdate.checkForUpdate(deploymentKey);
  if (!found) return false;
  const description = read(found.description);
  if (!applies(description)) return false;

  const now = () => installAtOnce(deploymentKey, found);
  const later = () => void hotUpdate.install(deploymentKey, found.id, 'nextRestart').catch(() => {});
  ask(
    '资源更新',
    `检测到新版本资源v${description.jsBundleVersion ?? ''}，是否更新`,
    found.isMandatory
      ? [{ text: '确定', onPress: now }]
      : [
          { text: '取消', style: 'cancel', onPress: later },
          { text: '立即更新', onPress: now },
        ],
    { ofApp: true },
  );
  return found.isMandatory;
}

/** Offers a newer script bundle; answers whether it is mandatory. Nobody waits for a check that fails: it never ends. */
export const appUpdateJSBundle = (): Promise<boolean> =>
  new Promise((resolve) => {
    offerPackage().then(resolve, () => {});
  });
