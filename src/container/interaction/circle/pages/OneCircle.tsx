import type { PageProps } from '~/navigation/navigation.types';
import { NewDiscussBanner } from '../components/NewDiscussBanner';
import { OnePost } from '../components/OnePost';

/** One post, as the lists of new comments and likes open it. */
const OneCircle = ({ params: { id, fromNews } }: PageProps<'OneCircle'>) => (
  <OnePost id={id} header={fromNews ? undefined : <NewDiscussBanner />} />
);
export default OneCircle;
