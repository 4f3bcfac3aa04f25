/*
 * Lists payments, tagging those of the agency type, with PaymentDetail for details.
 */
import { PAYTYPE } from '../api';
import { PaymentList } from '../components/PaymentList';

export default function PaymentRecords() {
  return <PaymentList detail="PaymentDetail" tagOf={({ payType }) => (payType === PAYTYPE.agency ? '【代交】' : '')} />;
}
