/*
 * Face sign-in over the full screen that sends just the framed square.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { FaceSignIn } from '../components/FaceSignIn';
import { variants } from '../variants';

export default function FaceShotIOS(props: PageProps<'FaceShotIOS'>) {
  return <FaceSignIn {...props} variant={variants.framed} />;
}
