import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** One operation at a time. All fail with the message "Camera is not running" when it was refused or there is none. */
export interface Camera {
  /** `quality` from 0 to 1. Answers the address of the upright picture. */
  takePicture(quality: number): Promise<{ uri: string }>;
  /** Answers once the film has been stopped, or has become so many seconds long. `quality`: 2 is middling. */
  record(quality: number, maxDuration: number): Promise<{ uri: string }>;
  stopRecording(): void;
}

export interface CameraViewProps {
  ref?: Ref<Camera>;
  /** The camera that looks at the user. */
  front: boolean;
  /** What the phone says when it asks whether the app may use the camera. */
  permissionTitle: string;
  permissionMessage: string;
  /** From now on operations are answered: the camera runs, or it is known that it can't. */
  onReady: () => void;
  style?: StyleProp<ViewStyle>;
}
