import { Image, Platform, View, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ReadablePictureProps } from './ReadablePicture.types';

/** So many dots fit into the 100 MB that the phone draws at most. */
const mostDots = 25_000_000;
/** Before Android 9 nothing is seen of a picture that is longer. */
const longest = () => (Number(Platform.Version) < 28 ? 4096 : Infinity);

/** One from the camera would fill the memory. At twice its place's size it is still sharp when enlarged. */
const sparing = { resizeMethod: 'resize', resizeMultiplier: 2 } as const;

const pageOf = (uri: string) => `<!doctype html><meta name="viewport" content="width=device-width">
<body style="margin:0"><img style="display:block;width:100%" src="${uri.replace(/&/g, '&amp;').replace(/"/g, '&quot;')}">`;

/**
 * A picture that can be read however long it is, as documents are whose pages stand under each other. By itself the phone
 * brings every file down to 2,048 dots in length, which leaves ten pages 143 in width.
 */
export function ReadablePicture({ uri, size: { width, height }, style, onLoad, onError }: ReadablePictureProps) {
  const [short, long] = [width, height].sort((one, other) => one - other) as [number, number];
  const image = { source: { uri }, style, onLoad, onError };
  if (long < 2 * short) return <Image {...image} {...sparing} />;
  if (width * height <= mostDots && long <= longest()) return <Image {...image} resizeMethod="none" />;
  return (
    <View style={style as ViewStyle} pointerEvents="none">
      <WebView
        source={{ html: pageOf(uri), baseUrl: 'file:///' }}
        allowFileAccess
        javaScriptEnabled={false}
        onLoad={onLoad}
        onRenderProcessGone={onError}
      />
    </View>
  );
}
