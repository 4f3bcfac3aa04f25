/*
 * Shows one payment record and names the other person involved, chosen by the record's agentType.
 */
import type { PageProps } from '~/navigation/navigation.types';
import { PaymentFacts } from '../components/PaymentFacts';

export default function V19PaymentDetail({ params: record }: PageProps<'V19PaymentDetail'>) {
  // A record without an agentType finds no entry, so agent is undefined.
  const agents = {
    inactive: { title: '代交人', name: record.payUserName },
    active: { title: '被代交人', name: record.userName },
  };
  return <PaymentFacts record={record} agent={agents[record.agentType as keyof typeof agents]} />;
}
