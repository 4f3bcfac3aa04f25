import type { FaceBox } from './api';

/** Side of the clear square in the middle of the screen. */
export const frame = 300;

/** Halves away from zero. */
const whole = (value: number) => Math.sign(value) * Math.round(Math.abs(value));

interface Size {
  width: number;
  height: number;
}

/** The clear square, carried over to the photo's pixels; it may reach beyond a wide photo. */
export function framedFace({ width, height }: Size, screenWidth: number): FaceBox {
  const side = (frame * width) / screenWidth;
  return {
    top: whole((height - side) / 2),
    right: whole((width + side) / 2),
    bottom: whole((height + side) / 2),
    left: whole((width - side) / 2),
  };
}

/** What is cut out of a photo for a service that takes the face alone. */
export function faceCut({ width, height }: Size, screen: Size): { x: number; y: number; side: number } {
  return {
    x: whole((width / 2) * (1 - frame / screen.width)),
    y: whole((height / 2) * (1 - frame / screen.height)),
    side: whole((width * frame) / screen.width),
  };
}

export const wholePicture = ({ width, height }: Size): FaceBox => ({ top: 0, right: width, bottom: height, left: 0 });
