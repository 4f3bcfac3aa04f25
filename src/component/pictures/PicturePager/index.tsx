import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Dimensions, StyleSheet, Text, View } from 'react-native';
import {
  Gesture,
  GestureDetector,
  type GestureUpdateEvent,
  type PanGestureHandlerEventPayload,
} from 'react-native-gesture-handler';
import { dropPress } from '~/component/popups/dropPress';
import { themeVars } from '~/theme/theme';
import { gap, PagerMotion } from './motion';
import { offerToSave } from './offerToSave';
import { PagerPicture } from './PagerPicture';

interface PicturePagerProps {
  /** Addresses, or files of the phone. */
  images: readonly { url: string }[];
  /** The picture shown first. */
  index?: number;
  /** How far a picture must be moved aside for its neighbour to take its place. */
  flipThreshold?: number;
  onTap: () => void;
}

type PanPoint = Pick<GestureUpdateEvent<PanGestureHandlerEventPayload>, 'absoluteX' | 'absoluteY' | 'numberOfPointers'>;

const actions = [{ name: 'activate' }, { name: 'longpress' }, { name: 'increment' }, { name: 'decrement' }];

/** Pictures on black, one at a time: swiped, enlarged with two fingers or two taps, saved after a long press. */
export function PicturePager({ images, index = 0, flipThreshold = 80, onTap }: PicturePagerProps) {
  const count = images.length;
  const [current, setCurrent] = useState(() => Math.max(0, Math.min(index, count - 1)));
  const [page, setPage] = useState<{ width: number; height: number }>(() => Dimensions.get('window'));
  const [motion] = useState(() => new PagerMotion({ count, index: current, page, flipThreshold, onTurn: setCurrent }));
  const x = useMemo(() => Animated.multiply(motion.position.value, -page.width - gap), [motion, page.width]);

  const save = () => {
    const picture = images[current];
    if (picture) offerToSave(picture.url);
  };
  /** No number at first, so that no tap counts as long after it: on a slow phone one may come before the effect. */
  const openedAt = useRef(NaN);
  useEffect(() => {
    openedAt.current = Date.now();
  }, []);
  const latest = useRef({ onTap, save });
  useEffect(() => {
    latest.current = { onTap, save };
  });

  const gesture = useMemo(() => {
    // A slow phone may tell of a swipe in one piece, when the finger has gone already: the way counts from where it came down.
    let finger = { x: 0, y: 0, count: 0 };
    const follow = ({ absoluteX: toX, absoluteY: toY, numberOfPointers: fingers }: PanPoint) => {
      if (fingers === finger.count) motion.drag({ x: toX - finger.x, y: toY - finger.y });
      finger = { x: toX, y: toY, count: fingers };
    };
    const pan = Gesture.Pan()
      .onBegin(({ absoluteX, absoluteY, numberOfPointers }) => {
        motion.touch();
        finger = { x: absoluteX, y: absoluteY, count: numberOfPointers };
      })
      .onUpdate(follow)
      .onFinalize((end, moved) => {
        follow({ ...end, numberOfPointers: finger.count });
        motion.release(moved ? { x: end.velocityX, y: end.velocityY } : undefined);
      });
    const pinch = Gesture.Pinch()
      .onStart(({ focalX, focalY }) => motion.pinchStart({ x: focalX, y: focalY }))
      .onUpdate(({ scale, focalX, focalY }) => motion.pinch(scale, { x: focalX, y: focalY }))
      .onFinalize(() => motion.pinchEnd());
    const longPress = Gesture.LongPress()
      .onStart(() => latest.current.save())
      .onEnd(dropPress); // or the finger's going would close the sheet
    const twoTaps = Gesture.Tap()
      .numberOfTaps(2)
      .onEnd((point, done) => done && motion.magnify(point));
    /** Not what is left of the double tap that has opened the pictures. */
    let isMeant = false;
    const tap = Gesture.Tap()
      .onBegin(() => {
        isMeant = Math.abs(Date.now() - openedAt.current) > 500;
      })
      .onEnd((_point, done) => done && isMeant && latest.current.onTap());
    return Gesture.Race(Gesture.Simultaneous(pan, pinch), longPress, Gesture.Exclusive(twoTaps, tap));
  }, [motion]);

  return (
    <GestureDetector gesture={gesture}>
      <View
        style={styles.frame}
        accessible
        accessibilityRole="image"
        accessibilityLabel={`第${current + 1}张图片，共${count}张`}
        accessibilityHint="轻点关闭，长按保存"
        accessibilityActions={actions}
        onAccessibilityAction={({ nativeEvent: { actionName } }) => {
          if (actionName === 'activate') onTap();
          else if (actionName === 'longpress') save();
          else motion.turn(current + (actionName === 'increment' ? 1 : -1));
        }}
        onLayout={({ nativeEvent: { layout } }) => {
          setPage(layout);
          motion.resize(layout);
        }}
      >
        <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX: x }] }]}>
          {images.map(
            ({ url }, place) =>
              Math.abs(place - current) <= 1 && (
                <View key={place} style={[styles.page, { left: place * (page.width + gap), width: page.width }]}>
                  <PagerPicture url={url} motion={motion.pictureAt(place)} />
                </View>
              ),
          )}
        </Animated.View>
        {count > 1 && (
          <View style={styles.place}>
            <Text style={styles.placeText}>
              {current + 1}/{count}
            </Text>
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', backgroundColor: themeVars.color_text_black },
  page: { position: 'absolute', top: 0, bottom: 0 },
  place: {
    position: 'absolute',
    bottom: themeVars.space_xl * 2,
    alignSelf: 'center',
    paddingHorizontal: themeVars.space_lg,
    paddingVertical: themeVars.space_xs,
    borderRadius: themeVars.space_xl,
    backgroundColor: themeVars.color_on_picture,
  },
  placeText: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
