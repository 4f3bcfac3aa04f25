/*
 * Switches between the picture of the process and the form. The form appears once the user has
 * asked for it and the loaded standing is 'NORMAL'; in every other case the process view is shown.
 */
import { useState } from 'react';
import { FailedParts } from '~/component/status/FailedParts';
import { useRecord } from '~/component/status/useRecord';
import { store } from '~/store/store';
import { getJoinStatus } from '../api';
import { ApplyForm } from './ApplyForm';
import { ProcessView } from './ProcessView';

export function ApplyPage() {
  const standing = useRecord(() => getJoinStatus(store.getState().myMes), { onFailure() {} });
  // Overrides the loaded standing after a success, so the button reads 您已提交申请 at once without
  // another request.
  const [hasSent, setHasSent] = useState(false);
  const [isForm, setIsForm] = useState(false);
  // Both conditions matter: if the reload after a refusal finds, say, 'INFLOW', the form gives way
  // to the process view by itself.
  if (!isForm || standing.record !== 'NORMAL') {
    return (
      <>
        <FailedParts parts={[standing]} />
        <ProcessView status={hasSent ? 'INFLOW' : standing.record} onApply={() => setIsForm(true)} />
      </>
    );
  }
  return (
    <ApplyForm
      onRefusal={() => standing.load(true)}
      onSent={() => {
        // Leaving the form without this would show the old 'NORMAL' standing and offer the button
        // a second time.
        setHasSent(true);
        setIsForm(false);
      }}
    />
  );
}
