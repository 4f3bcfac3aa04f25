/*
 * Takes the task's id out of the page's params for the evaluation form.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { EvaluationForm } from '../components/EvaluationForm';

export default function TaskEvaluation({ params: { taskId } }: PageProps<'TaskEvaluation'>) {
  return <EvaluationForm taskId={taskId} />;
}
