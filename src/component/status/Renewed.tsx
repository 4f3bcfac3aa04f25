import type { ReactNode } from 'react';
import { ActionBar } from '../buttons/ActionBar';
import type { Renewal } from './useRecord';

interface RenewedProps {
  renewal: Renewal;
  onRetry: () => unknown;
  children?: ReactNode;
}

/** The actions of a record, once it is known how it stands: after a decision they may no longer be the user's. */
export const Renewed = ({ renewal, onRetry, children }: RenewedProps) => {
  if (!renewal) return children;
  return renewal === 'fail' && <ActionBar actions={[{ title: '点击重试', hollow: true, onPress: onRetry }]} />;
};
