import { Image } from 'react-native';
import { scriptAddress } from '../platform/deviceInfo';
import { files } from '../platform/files';
import { host } from '../platform/host';

interface Resolver {
  serverUrl?: string;
  jsbundleUrl?: string;
  isLoadedFromServer(): boolean;
  assetServerURL(): unknown;
  drawableFolderInBundle(): { uri: string };
  resourceIdentifierWithoutScale(): unknown;
}

/** Addresses of the files found beside a script bundle that the hot-update service installed. */
const found = new Set<string>();

async function scan(): Promise<void> {
  const folder = scriptAddress()
    .replace(/^file:\/\//, '')
    .replace(/\/[^/]*$/, '');
  if (!folder || !(await files.exists(folder))) return;
  for (const entry of await files.list(folder)) {
    const inside = entry.isDirectory ? await files.list(entry.path) : [entry];
    for (const file of inside) if (!file.isDirectory) found.add(`file://${file.path}`);
  }
}

/** What the host doesn't tell isn't there: the package's own pictures are. */
function hasFile(address: string): boolean {
  try {
    return found.has(address) || host.AssetsLoad.isFileExist(address);
  } catch {
    return false;
  }
}

/** A hot-update bundle may lack pictures that the native package holds: its own file first, then the package's. */
function resolve(resolver: Resolver): unknown {
  if (resolver.isLoadedFromServer()) return resolver.assetServerURL();
  if (resolver.jsbundleUrl) {
    const own = resolver.drawableFolderInBundle();
    if (hasFile(own.uri)) return own;
  }
  return resolver.resourceIdentifierWithoutScale();
}

function initAssetsLoaderInner(): void {
  scan().catch(() => {});
  const { setCustomSourceTransformer } = Image.resolveAssetSource as unknown as {
    setCustomSourceTransformer?: (transform: (resolver: Resolver) => unknown) => void;
  };
  setCustomSourceTransformer?.(resolve);
}

let started = false;
export function initAssetsLoader(): void {
  if (started) return;
  started = true;
  initAssetsLoaderInner();
}
