/*
 * Face sign-in that sends the whole photo together with where the frame lies in it.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { FaceSignIn } from '../components/FaceSignIn';
import { variants } from '../variants';

export default function FaceScannerView(props: PageProps<'FaceScannerView'>) {
  return <FaceSignIn {...props} variant={variants.scanner} />;
}
