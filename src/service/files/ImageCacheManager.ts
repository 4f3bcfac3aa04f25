import { sha1 } from '~/core/ciphers';
import { files } from '~/platform/files';
import { fetchFile } from './fetchFile';

/** A folder for each server: "https://host:8080/a.png" lies in "host_8080". */
const getHostCachePathComponent = (uri: string): string =>
  (/^[a-z]+:\/\/([^/?#]+)/i.exec(uri)?.[1] ?? 'unknown').toLowerCase().replace(/[^a-z\d.-]/g, '_');

const generateCacheKey = (uri: string): string => sha1(uri);

const running = new Map<string, Promise<string>>();

async function find(uri: string, place: string): Promise<string> {
  const path = `${files.cachesDirectory}/imagesCache/${place}`;
  if (await files.exists(path).catch(() => false)) return path;
  return fetchFile({ address: uri, path, tempPath: `${files.cachesDirectory}/imagesTemp/${place}` });
}

export const ImageCacheManager = {
  /** The local file of a picture. Elements that ask for the same one share its transfer. */
  getFile({ uri }: { uri: string }): Promise<string> {
    const place = `${getHostCachePathComponent(uri)}/${generateCacheKey(uri)}`;
    let file = running.get(place);
    if (!file) {
      file = find(uri, place).finally(() => running.delete(place));
      running.set(place, file);
    }
    return file;
  },
};
