/*
 * Face sign-in with a small camera preview that sends the photo's middle square.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { FaceSignIn } from '../components/FaceSignIn';
import { variants } from '../variants';

export default function FaceShot(props: PageProps<'FaceShot'>) {
  return <FaceSignIn {...props} variant={variants.shot} />;
}
