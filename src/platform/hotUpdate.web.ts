import { files } from './files';
import type { HotUpdate } from './hotUpdate.types';
import { localServer } from './localServer';
import { record } from './recorder.web';

/**
 * The development server plays the service. It offers nothing until a rule says so:
 * POST /dev/rule {"path": "/hot/local-production", "times": 1, "body": {"id": "1", "description": "{}", "isMandatory": false}}
 */
export const hotUpdate: HotUpdate = {
  async checkForUpdate(deploymentKey) {
    const reply = await fetch(`${localServer()}/update/hot/${deploymentKey}`);
    return reply.json();
  },
  async install(deploymentKey, packageId, mode, onProgress) {
    record('HotUpdate.install', deploymentKey, packageId, mode);
    const { done } = files.download({
      from: `${localServer()}/update/package/${packageId}`,
      to: `${files.cachesDirectory}/package`,
      onProgress: (receivedBytes, totalBytes) => onProgress?.({ receivedBytes, totalBytes }),
    });
    const { statusCode } = await done;
    if (statusCode >= 400) throw new Error(`The package can't be had: ${statusCode}`);
    if (mode === 'immediate') window.location.reload();
  },
};
