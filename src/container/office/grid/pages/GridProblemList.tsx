/*
 * Shows the problems of the user whose id the route carries.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { ProblemList } from '../components/ProblemList';

export default function GridProblemList({ params }: PageProps<'GridProblemList'>) {
  return <ProblemList userId={params.id} />;
}
