import settings from 'build-settings';
import { useEffect, type ComponentType } from 'react';
import { NativeEventEmitter, NativeModules } from 'react-native';
import type { HotUpdate, InstallProgress, ScriptPackage } from './hotUpdate.types';
import { nativeModule } from './nativeModule';

interface HostHotUpdate {
  checkForUpdate(deploymentKey: string): Promise<ScriptPackage | null>;
  install(deploymentKey: string, packageId: string, mode: string, publicKey: string): Promise<void>;
  notifyAppReady(): void;
}

const native = nativeModule<HostHotUpdate>('HotUpdate');
const { publicKey } = settings.hotUpdate;

export const hotUpdate: HotUpdate = {
  // Without its key nothing tells a genuine package from another: such a build takes none.
  checkForUpdate: async (deploymentKey) => (publicKey ? native.checkForUpdate(deploymentKey) : null),
  async install(deploymentKey, packageId, mode, onProgress) {
    const progress =
      onProgress &&
      new NativeEventEmitter(NativeModules.HotUpdate).addListener('HotUpdateProgress', (step: InstallProgress) =>
        onProgress(step),
      );
    try {
      await native.install(deploymentKey, packageId, mode, publicKey);
    } finally {
      progress?.remove();
    }
  },
};

/**
 * Tells the service once the app has drawn itself: a new bundle that never gets that far is taken back at the next
 * start. The service makes no check of its own; the app asks when it sees fit.
 */
export function wrapRoot(Root: ComponentType): ComponentType {
  return function UpdatedRoot() {
    useEffect(() => {
      try {
        native.notifyAppReady();
      } catch {
        // no such service in this host
      }
    }, []);
    return <Root />;
  };
}
