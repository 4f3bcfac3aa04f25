import type { PageProps } from '~/navigation/navigation.types';
import { NewDiscussBanner } from '../components/NewDiscussBanner';
import { OnePost } from '../components/OnePost';

/** One post, as the lists of new comments and likes open it. */
const OneCircle = ({ params: { id } }: PageProps<'OneCircle'>) => <OnePost id={id} header={<NewDiscussBanner />} />;
export default OneCircle;
