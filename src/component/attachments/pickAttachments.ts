import { mediaPicker } from '~/platform/mediaPicker';
import type { PickingOptions } from '~/platform/mediaPicker.types';
import { Toast } from '../LGWidget/Toast';
import { IMAGEPICKINGFAILED } from '../pictures/IMAGEPICKINGFAILED';
import { fromPicked, type AttachmentFile } from './attachments';

interface Picking {
  /** How many the list may hold, and how many it holds. */
  maxFiles: number;
  count: number;
  mediaType: PickingOptions['mediaType'];
}

/** Pictures and videos of the phone, as attachments; none when the user has been told why. */
export async function pickAttachments({ maxFiles, count, mediaType }: Picking): Promise<AttachmentFile[]> {
  if (count >= maxFiles) {
    Toast.fail(`最多支持${maxFiles}份文件`);
    return [];
  }
  const openedAt = Date.now();
  try {
    const picked = await mediaPicker.open({
      mediaType,
      multiple: true,
      maxFiles: maxFiles - count,
      loadingLabelText: '正在处理……',
      compressImageQuality: 0.9,
    });
    return picked.map(fromPicked);
  } catch (error) {
    if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('文件格式暂不支持，或文件错误');
    return [];
  }
}
