import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { store } from '~/store/store';
import { findApplicants, getStages, type PartyJoinApplicant, type PartyJoinStage } from './api';

/** The user's application with its stages; what is shown stays until a new load has answered. */
export function useApplication() {
  const [application, setApplication] = useState<{
    applicant?: PartyJoinApplicant;
    stages: PartyJoinStage[];
    round: number;
  }>();
  const [failed, setFailed] = useState(false);
  const round = useRef(0);
  const load = useCallback(async () => {
    const now = ++round.current;
    try {
      const [applicant] = await findApplicants(store.getState().myMes);
      const stages = applicant ? await getStages(applicant.id) : [];
      if (now !== round.current) return;
      setApplication({ applicant, stages, round: now });
      setFailed(false);
    } catch (error) {
      if (now !== round.current) return;
      Toast.fail(failureText(error));
      setFailed(true);
    }
  }, []);
  useEffect(() => void load(), [load]);
  return { application, failed, load };
}
export type ApplicationHandle = ReturnType<typeof useApplication>;
