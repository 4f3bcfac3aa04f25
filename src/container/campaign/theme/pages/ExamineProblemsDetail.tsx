/*
 * Loads one problem and shows it in a form while it is a draft, otherwise in a view for putting it
 * right. Both work on the same handle and report through one shared mark whether something is
 * unsaved. The question on leaving reads that mark, and both get the same function to call when
 * they are done.
 */
import { useEffect, useRef } from 'react';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { TroubleForm } from '../components/TroubleForm';
import { TroubleView } from '../components/TroubleView';
import { status as states } from '../states';
import { useTrouble } from '../useTrouble';

/** A problem: written while it is a draft, then put right step by step. */
export default function ExamineProblemsDetail({ params: { id = '' } }: PageProps<'ExamineProblemsDetail'>) {
  const handle = useTrouble(id);
  // A ref and not state: typing sets it again and again without a render of the page, and the
  // question reads the value of the moment through its function.
  const unsaved = useRef(false);
  const leave = useLeaveQuestion(() => unsaved.current);
  const setUnsaved = (value: boolean) => {
    unsaved.current = value;
  };
  const { state } = handle.trouble;
  const isWritten = state === states.draft;
  // Runs after the first render and whenever the state changes, for form and view then swap and
  // the mark of the one means nothing to the other.
  useEffect(() => {
    unsaved.current = false; // it turned out to be published, or put right
  }, [state]);
  return (
    <RequestStatusView {...handle.view}>
      {isWritten ? (
        <TroubleForm handle={handle} id={id} onChange={() => setUnsaved(true)} onSaved={leave} />
      ) : (
        <TroubleView handle={handle} id={id} setUnsaved={setUnsaved} onTakenUp={leave} />
      )}
    </RequestStatusView>
  );
}
