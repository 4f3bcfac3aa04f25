/*
 * Chooses by the user's type in the store between a notice and the bank page with one's own
 * overview.
 */
import { NoContentView } from '~/component/status/NoContentView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useStoreState } from '~/store/store';
import { useBankPayer } from '../useBankPayer';
import { BankPage } from './BankPage';

/**
 * A component of its own because hooks cannot be called conditionally: this way useBankPayer does
 * not run for those who get the notice.
 */
function OwnPayment() {
  const { view, mySelf } = useBankPayer();
  return (
    <RequestStatusView {...view} loadingTitle="正在加载...">
      <BankPage payer={mySelf} />
    </RequestStatusView>
  );
}

/** Through the bank, for servers from 2.0.0 on: members only, and for themselves only. */
export function CiticDuesPaymentV20() {
  const isMember = useStoreState(({ myMes }) => myMes.type !== 'MASSES');
  return isMember ? <OwnPayment /> : <NoContentView title="非党员不能缴纳党费" />;
}
