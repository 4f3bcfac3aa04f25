import { useRef } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { store } from '~/store/store';
import { findApplicants, getStages } from './api';

/** The user's application with its stages; what is shown stays until a new load has answered. */
export function useApplication() {
  const round = useRef(0);
  const read = async () => {
    const [applicant] = await findApplicants(store.getState().myMes);
    return { applicant, stages: applicant ? await getStages(applicant.id) : [], round: ++round.current };
  };
  const { record: application, status, renewal, load } = useRecord(read);
  return { application, failed: status === 'fail' || renewal === 'fail', load: () => load(true) };
}
export type ApplicationHandle = ReturnType<typeof useApplication>;
