import { getBaseConfig } from '../core/environment';
import { getData } from '../core/request/getList';
import { files } from '../platform/files';
import { host } from '../platform/host';
import { storage } from '../platform/storage';
import { fetchFile } from '../service/files/fetchFile';

export interface SplashRecord {
  /** Server path; empty when the customer has no picture of its own. */
  picture?: string;
  /** "STATICS" for a still picture, anything else for a moving one. */
  pictureType?: string;
}

/** The `picture` of the record whose file is installed. */
const installedKey = 'nowUri';
const folder = `${files.documentsDirectory}/splash`;
const temporary = `${files.documentsDirectory}/imagesTemp`;

const tellHost = (data: SplashRecord | null) => host.RTModule.RNStorageAdvert(JSON.stringify({ data }));

/** The mark goes before the files, so that it never names a picture that isn't there. */
async function uninstall(): Promise<void> {
  await storage.removeItem(installedKey);
  await Promise.all(['splash.png', 'splash.gif'].map((name) => files.remove(`${folder}/${name}`).catch(() => {})));
}

async function install(record: SplashRecord | null): Promise<string | undefined> {
  const picture = record?.picture;
  if (picture && (await storage.getItem(installedKey)) === picture) return undefined;
  await uninstall();
  if (!picture) {
    tellHost(record);
    return undefined;
  }
  try {
    await Promise.all([folder, temporary].map(files.makeDirectory));
  } catch (error) {
    throw new Error('获取图片缓存文件夹失败', { cause: error });
  }
  const name = record?.pictureType === 'STATICS' ? 'splash.png' : 'splash.gif';
  const path = await fetchFile({
    address: getBaseConfig() + picture,
    path: `${folder}/${name}`,
    tempPath: `${temporary}/${name}`,
    refusal: (statusCode) => `异常，获取图片状态code:${statusCode}`,
  });
  await storage.setItem(installedKey, picture);
  tellHost(record);
  return path;
}

/** One after the other: a picture that is still on its way at sign-out is removed once it has come. */
let last: Promise<unknown> = Promise.resolve();
function inTurn<T>(act: () => Promise<T>): Promise<T> {
  const result = last.then(act);
  last = result.catch(() => {});
  return result;
}

/** Brings the picture that the next launch shows in line with the customer's server. */
export async function checkSplash(): Promise<string | undefined> {
  let record: SplashRecord | null;
  try {
    record = (await getData<SplashRecord>('/api/org/picture/new')) ?? null;
  } catch {
    return undefined;
  }
  return inTurn(() => install(record));
}

export const removeSplash = (): Promise<void> => inTurn(uninstall).catch(() => {});
