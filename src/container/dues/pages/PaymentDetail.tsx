import type { PageProps } from '~/navigation/navigation.types';
import { PAYTYPE } from '../api';
import { PaymentFacts } from '../components/PaymentFacts';

export default function PaymentDetail({ params: record }: PageProps<'PaymentDetail'>) {
  // Newer servers name the one paid for in `userName`, and the result of a payment leads here on them, too.
  const agent = { title: '代交人', name: record.payUserName || record.userName };
  return <PaymentFacts record={record} agent={record.payType === PAYTYPE.agency ? agent : undefined} />;
}
