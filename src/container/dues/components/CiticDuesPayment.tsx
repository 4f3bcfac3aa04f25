/*
 * Lets useBankPayer hold all state and hands it to the page. With isReplace on, the overview is
 * that of the substitute and never falls back to one's own: until somebody is picked the payer is
 * undefined, which leaves the button disabled.
 */
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useBankPayer } from '../useBankPayer';
import { BankPage } from './BankPage';
import { PayerRows } from './PayerRows';

/** Through the bank, for servers below 2.0.0: for oneself or another member. */
export function CiticDuesPayment() {
  const { view, payType, mySelf, substitute, isReplace, turn, payFor } = useBankPayer();
  return (
    <RequestStatusView {...view} loadingTitle="正在加载...">
      <BankPage payer={isReplace ? substitute?.overview : mySelf}>
        <PayerRows
          payType={payType}
          isReplace={isReplace}
          onTurn={turn}
          name={substitute?.name}
          onSelected={(person) => void payFor(person)}
        />
      </BankPage>
    </RequestStatusView>
  );
}
