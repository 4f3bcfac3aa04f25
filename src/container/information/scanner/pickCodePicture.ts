import { Toast } from '~/component/LGWidget/Toast';
import { IMAGEPICKINGFAILED } from '~/component/pictures/IMAGEPICKINGFAILED';
import { decoded } from '~/core/decoded';
import { mediaPicker } from '~/platform/mediaPicker';

/** Some phones offer videos too where pictures were asked for. */
const videos = new Set(
  `AVI WMV RM RMVB MPEG1 MP1 MPEG2 MP2 MPEG4 MP4 3GP ASF SWF VOB DAT MOV M4V FLV F4V MTS TS IMV AMV XV QSV`.split(' '),
);

/** Path of the picture that the user chose; nothing when there is none, and the user then knows why. */
export async function pickCodePicture(): Promise<string | undefined> {
  const openedAt = Date.now();
  try {
    const [chosen] = await mediaPicker.open({ loadingLabelText: '正在处理……' });
    if (!chosen) return undefined;
    const kind = chosen.path.split('.').pop()!.toUpperCase();
    if (!videos.has(kind)) return chosen.path.replace(/^file:\/\/(.*)/, (_, path) => decoded(path));
    Toast.fail('不支持视频文件！');
  } catch (error) {
    if (!IMAGEPICKINGFAILED(error as { code?: string }, openedAt)) Toast.fail('图片读取失败，请换一张重试');
  }
  return undefined;
}
