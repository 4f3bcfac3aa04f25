/*
 * Lists payments, tagged by agentType; one that is absent or unknown gets no tag.
 */
import { PaymentList } from '../components/PaymentList';

const tags: Record<string, string> = { active: '【代交】', inactive: '【被代交】' };

export default function V19PaymentRecords() {
  return <PaymentList detail="V19PaymentDetail" tagOf={({ agentType }) => tags[agentType ?? ''] ?? ''} />;
}
