import type { GridPicture } from '~/component/pictures/PictureGrid';
import { uploadFile } from '~/service/files/uploadFile';

/** Sends pictures one after the other and answers their paths as the records hold them. */
export async function uploadGridPictures(pictures: GridPicture[], name = 'wxyPicture.jpg'): Promise<string> {
  const paths: string[] = [];
  for (const { url: path } of pictures) paths.push(await uploadFile({ path, name }));
  return paths.join(';');
}
