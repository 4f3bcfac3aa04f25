/*
 * Describes the native camera view to JavaScript: settings go down as props, results come back as
 * events, and `Commands` acts on a view that is already mounted, through its ref.
 */
import type * as React from 'react';
import {
  codegenNativeCommands,
  codegenNativeComponent,
  type CodegenTypes,
  type HostComponent,
  type ViewProps,
} from 'react-native';

// The build makes the view's description from these types; it finds them by the name of this file.
interface NativeProps extends ViewProps {
  front?: boolean;
  flash?: string;
  permissionTitle?: string;
  permissionMessage?: string;
  onReady?: CodegenTypes.DirectEventHandler<null>;
  /**
   * A direct event doesn't bubble; its handler finds `uri` under `nativeEvent`.
   */
  onPicture?: CodegenTypes.DirectEventHandler<Readonly<{ uri: string }>>;
  onFilm?: CodegenTypes.DirectEventHandler<Readonly<{ uri: string }>>;
  onFail?: CodegenTypes.DirectEventHandler<Readonly<{ message: string }>>;
}

interface NativeCommands {
  /**
   * Quality may be a fraction here, while `record` takes whole numbers only.
   */
  takePicture: (view: React.ComponentRef<HostComponent<NativeProps>>, quality: CodegenTypes.Double) => void;
  record: (
    view: React.ComponentRef<HostComponent<NativeProps>>,
    quality: CodegenTypes.Int32,
    maxDuration: CodegenTypes.Int32,
  ) => void;
  stopRecording: (view: React.ComponentRef<HostComponent<NativeProps>>) => void;
}

/**
 * This list has to name the same commands as `NativeCommands`.
 */
export const Commands: NativeCommands = codegenNativeCommands<NativeCommands>({
  supportedCommands: ['takePicture', 'record', 'stopRecording'],
});

/**
 * The native side must register its view under this very name.
 */
export default codegenNativeComponent<NativeProps>('CameraView') as HostComponent<NativeProps>;
