/*
 * Hands `OnePost` the id from the page's parameters and, unlike `OneCircle`, no header.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { OnePost } from '../components/OnePost';

/** One post and nothing else. */
const RedMessageDetail = ({ params: { id } }: PageProps<'RedMessageDetail'>) => <OnePost id={id} />;
export default RedMessageDetail;
