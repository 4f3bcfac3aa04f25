import type { ReactNode } from 'react';
import { LoadFailedView } from './LoadFailedView';
import { LoadingView } from './LoadingView';
import { NoContentView } from './NoContentView';
import type { RequestStatus } from './RequestStatusView';

/** How a load stands that the store keeps. */
export type LoadStatus = 'init' | 'request' | 'success' | 'fail';

interface StatusViewProps {
  /** That of `useRecord` will do too. */
  status?: LoadStatus | RequestStatus;
  /** The page holds something to show. */
  hasData?: boolean;
  /** Of the empty view. */
  title?: string;
  onErrorLoad?: () => void;
  /** Shows the spinner whatever the status says. */
  loading?: boolean;
  /** Shows the content even without data, such as a list with an empty view of its own. */
  refresh?: boolean;
  children?: ReactNode;
}

export function StatusView({
  status,
  hasData = false,
  title = '暂无数据',
  onErrorLoad,
  loading,
  refresh,
  children,
}: StatusViewProps) {
  if (loading || status === 'loading' || status === 'request' || status === 'init') return <LoadingView />;
  if (status === 'fail' && !hasData && onErrorLoad) return <LoadFailedView onErrorLoad={onErrorLoad} />;
  return refresh || hasData ? children : <NoContentView title={title} />;
}
