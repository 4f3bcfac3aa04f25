import { cropPicture } from '~/platform/cropPicture';
import { pictureSize } from '~/platform/pictureSize';
import type { FaceBox } from './api';
import { faceCut, framedFace, wholePicture } from './faceBox';

interface Size {
  width: number;
  height: number;
}

interface Shot {
  path: string;
  box: FaceBox;
}

/** How one of the pages makes a photo ready, and what it says about itself. */
export interface FaceVariant {
  prepare: (path: string, screen: Size) => Promise<Shot>;
  from?: string;
  /** The camera shows in a small square on a page of its own. */
  small?: boolean;
}

const square = (side: number): FaceBox => wholePicture({ width: side, height: side });

async function cut(path: string, x: number, y: number, side: number): Promise<Shot> {
  return { path: await cropPicture(path, { x, y, width: side, height: side }), box: square(side) };
}

export const variants = {
  /** Sends the whole photo and says where the frame lies in it. */
  scanner: {
    prepare: async (path, screen) => ({ path, box: framedFace(await pictureSize(path), screen.width) }),
  },
  /** Sends what the small square shows. */
  shot: {
    from: 'ACTIVITY',
    small: true,
    async prepare(path) {
      const { width, height } = await pictureSize(path);
      const side = Math.min(width, height);
      return cut(path, Math.round((width - side) / 2), Math.round((height - side) / 2), side);
    },
  },
  /** Sends what lies in the frame. */
  framed: {
    from: 'ACTIVITY',
    async prepare(path, screen) {
      const { x, y, side } = faceCut(await pictureSize(path), screen);
      return cut(path, x, y, side);
    },
  },
} satisfies Record<string, FaceVariant>;
