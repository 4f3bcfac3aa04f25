import { codegenNativeComponent, type ViewProps } from 'react-native';

// The build makes the view's description from these types; it finds them by the name of this file.
interface NativeProps extends ViewProps {
  url: string;
}

export default codegenNativeComponent<NativeProps>('LivePlayerView');
