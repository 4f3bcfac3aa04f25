/** Why a picker handed back nothing; the `code` of its error. */
export type PickingFailure =
  | 'noLibraryAccess'
  | 'noCameraAccess'
  | 'fileMissing'
  /** There is no camera, as in a simulator. */
  | 'noCamera'
  | 'cancelled'
  | 'other';

/** What the user moves the picture in; it comes back in just this size. */
export interface CropFrame {
  width: number;
  height: number;
  /** Shows a round frame; the picture itself keeps its corners. */
  circle?: boolean;
}

export interface PickingOptions {
  mediaType?: 'photo' | 'video' | 'any';
  /** Whether several may be chosen, and how many at most. */
  multiple?: boolean;
  maxFiles?: number;
  /** Shown while the chosen files are made ready. */
  loadingLabelText?: string;
  /** 0 to 1; at 1 pictures stay as they are. */
  compressImageQuality?: number;
  /** For a single picture. */
  crop?: CropFrame;
}

export interface CameraOptions extends Pick<PickingOptions, 'loadingLabelText' | 'compressImageQuality' | 'crop'> {
  /** Begins with the camera that looks at the user. */
  front?: boolean;
}

export interface PickedMedia {
  /** Address of the local file; picture elements show it, `request` sends it. */
  path: string;
  width: number;
  height: number;
  /** MIME type. */
  mime: string;
  name: string;
  /** Bytes. */
  size: number;
}

/** Pictures and videos of the phone. */
export interface MediaPicker {
  /** In the order in which they were chosen. Fails with a `PickingFailure` as `code`, also when the user cancels. */
  open(options?: PickingOptions): Promise<PickedMedia[]>;
  /** Has the phone's camera take a picture. Fails in the same way. */
  takePicture(options?: CameraOptions): Promise<PickedMedia>;
}
