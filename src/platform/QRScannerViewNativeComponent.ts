import { codegenNativeComponent, type CodegenTypes, type ViewProps } from 'react-native';

// The build makes the view's description from these types; it finds them by the name of this file.
interface NativeProps extends ViewProps {
  onRead?: CodegenTypes.DirectEventHandler<Readonly<{ text: string }>>;
  onFail?: CodegenTypes.DirectEventHandler<null>;
}

export default codegenNativeComponent<NativeProps>('QRScannerView');
