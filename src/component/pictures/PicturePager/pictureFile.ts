import { files } from '~/platform/files';
import { ImageCacheManager } from '~/service/files/ImageCacheManager';

/** Whether it takes a moment to have a picture at hand: others are named by an address that can be shown as it is. */
export const isToBeFound = (url: string): boolean => /^(https?:|\/)/i.test(url);

/** The path of the picture on the phone; a server's is fetched first. */
export async function findPicture(url: string): Promise<string> {
  if (!url.startsWith('/')) return ImageCacheManager.getFile({ uri: url });
  await files.exists(url); // makes the browser ready to show it
  return url;
}

export const pictureAddress = async (url: string): Promise<string> =>
  isToBeFound(url) ? files.uriOf(await findPicture(url)) : url;
