import type { PageProps } from '~/navigation/navigation.types';
import { ManagedTheme } from '../components/ManagedTheme';
import { OwnTasks } from '../components/OwnTasks';
import { pageTypes } from '../states';

/** One evaluation: for its members what they have to do, for its organisers how far it is. */
export default function DemocraticCommentDetailPage({ params }: PageProps<'DemocraticCommentDetailPage'>) {
  return Number(params.pageType) === pageTypes.managed ? <ManagedTheme {...params} /> : <OwnTasks {...params} />;
}
