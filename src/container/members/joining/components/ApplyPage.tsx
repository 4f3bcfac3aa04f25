import { useEffect, useState } from 'react';
import { store } from '~/store/store';
import { getJoinStatus } from '../api';
import { ApplyForm } from './ApplyForm';
import { ProcessView } from './ProcessView';

export function ApplyPage() {
  const [status, setStatus] = useState<string>();
  const [isForm, setIsForm] = useState(false);
  useEffect(() => {
    getJoinStatus(store.getState().myMes).then(setStatus, () => {}); // then nobody can apply
  }, []);
  if (!isForm) return <ProcessView status={status} onApply={() => setIsForm(true)} />;
  return (
    <ApplyForm
      onSent={() => {
        setStatus('INFLOW');
        setIsForm(false);
      }}
    />
  );
}
