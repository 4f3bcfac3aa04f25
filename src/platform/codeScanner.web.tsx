/*
 * Reads codes in the browser from camera frames, typed text or a picture. The camera effect opens
 * a stream once, then looks at a frame, reports what it found and plans the next look, until the
 * cleanup ends the chain. Frames and pictures share `read`, which draws them on a canvas and gives
 * the pixels to jsqr.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { themeVars } from '../theme/theme';
import type { CodeScannerProps, ReadPicture } from './codeScanner.types';

/**
 * Milliseconds from the end of one look to the start of the next, so looks never overlap.
 */
const pause = 150;
/** Large photos are read at these lengths of their longer side: most codes show in the first, small ones in the second. */
const sizes = [900, 2000];

/**
 * Imported on demand, so jsqr is fetched when a scan first needs it; later calls get the same
 * module.
 */
const loadDecoder = async () => (await import('jsqr')).default;
type Decoder = Awaited<ReturnType<typeof loadDecoder>>;

/**
 * Draws the picture scaled to width and height. The decoder needs both numbers too, as the pixels
 * come as one flat row of four bytes each: 10 by 10 makes 400. Without a code the answer is
 * undefined.
 */
function read(decode: Decoder, picture: CanvasImageSource, width: number, height: number): string | undefined {
  const canvas = new OffscreenCanvas(width, height);
  const drawing = canvas.getContext('2d', { willReadFrequently: true })!;
  drawing.drawImage(picture, 0, 0, width, height);
  return decode(drawing.getImageData(0, 0, width, height).data, width, height)?.data;
}

/** The browser's camera, and a field for the text of a code that can't be held before it. */
export function CodeScanner({ onRead, onFail, style }: CodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [typed, setTyped] = useState('');
  // The newest callbacks, for the camera effect that runs only once.
  const owner = useRef({ onRead, onFail });
  useEffect(() => {
    owner.current = { onRead, onFail };
  });

  useEffect(() => {
    const view = video.current!;
    let stream: MediaStream | undefined;
    let timer: ReturnType<typeof setTimeout>;
    let ended = false;
    const end = () => {
      ended = true;
      clearTimeout(timer);
      stream?.getTracks().forEach((track) => track.stop());
    };

    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      // The view went away while the user was being asked. The first call of `end` found no
      // stream, so a second one stops its tracks.
      if (ended) return end();
      view.srcObject = stream;
      await view.play();
      const decode = await loadDecoder();
      const look = () => {
        // The decoder may arrive after the cleanup; going on would set a timer that nobody clears.
        if (ended) return;
        // A width of 0 means that no frame has come yet, and the look is skipped.
        const text = view.videoWidth && read(decode, view, view.videoWidth, view.videoHeight);
        if (text) owner.current.onRead(text);
        timer = setTimeout(look, pause);
      };
      look();
    };
    start().catch(() => {
      // Covers a refused or missing camera as well as a failure to play or to load the decoder.
      // Once the view is gone nobody is told.
      if (!ended) owner.current.onFail();
    });
    return end;
  }, []);

  return (
    <View style={style}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
      <View style={styles.bar}>
        <TextInput
          style={styles.field}
          placeholder="也可以输入码的内容"
          placeholderTextColor={themeVars.color_text_light_grey}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => typed && onRead(typed)}
        />
        <Pressable accessibilityRole="button" disabled={!typed} style={styles.button} onPress={() => onRead(typed)}>
          <Text style={styles.label}>识别</Text>
        </Pressable>
      </View>
    </View>
  );
}

export const readPicture: ReadPicture = async (path) => {
  const decode = await loadDecoder();
  const picture = new Image();
  picture.src = path;
  await picture.decode();
  const longest = Math.max(picture.naturalWidth, picture.naturalHeight);
  for (const size of sizes) {
    // Pictures are only made smaller, never larger. One of 4000 by 3000 is read at 900 by 675 and
    // then, if nothing was found, at 2000 by 1500.
    const scale = Math.min(1, size / longest);
    const text = read(
      decode,
      picture,
      Math.ceil(picture.naturalWidth * scale),
      Math.ceil(picture.naturalHeight * scale),
    );
    if (text) return text;
  }
  throw new Error('未识别到二维码，请换一张图片');
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: themeVars.space_xl,
    right: themeVars.space_xl,
    bottom: 32,
    flexDirection: 'row',
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: themeVars.space_lg,
    fontSize: themeVars.font_size_base,
  },
  button: { height: 44, paddingHorizontal: themeVars.space_xl, justifyContent: 'center' },
  label: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
});
