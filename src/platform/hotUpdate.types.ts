/** A script bundle that the hot-update service offers for this phone. */
export interface ScriptPackage {
  id: string;
  /** Free text of whoever published it. */
  description: string;
  isMandatory: boolean;
}

export interface InstallProgress {
  receivedBytes: number;
  totalBytes: number;
}

export interface HotUpdate {
  /** The newest package of a channel, or null when this phone has it already. */
  checkForUpdate(deploymentKey: string): Promise<ScriptPackage | null>;
  /**
   * Fetches the package, checks its signature and installs it. "immediate" then starts the app anew, so that the
   * promise only ever fails; "nextRestart" leaves the running app alone.
   */
  install(
    deploymentKey: string,
    packageId: string,
    mode: 'immediate' | 'nextRestart',
    onProgress?: (progress: InstallProgress) => void,
  ): Promise<void>;
}
