import type { ReactNode } from 'react';
import { LoadFailedView } from './LoadFailedView';
import { LoadingView } from './LoadingView';
import { NoContentView } from './NoContentView';
import { RequestStatusView, type RequestStatus } from './RequestStatusView';
import type { RecordView } from './useRecord';

/** How a load stands that the store keeps. */
export type LoadStatus = 'init' | 'request' | 'success' | 'fail';

/** The `view` of `useRecord` will do in place of a status and `onErrorLoad`. */
interface StatusViewProps extends Partial<Pick<RecordView, 'onReload' | 'failWithoutReloadTitle'>> {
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

/** No page uses it today: `RequestStatusView` does the same for what `useRecord` loads. */
export function StatusView({
  status,
  hasData = false,
  title = '暂无数据',
  onReload,
  onErrorLoad = onReload,
  failWithoutReloadTitle,
  loading,
  refresh,
  children,
}: StatusViewProps) {
  if (loading || status === 'loading' || status === 'request' || status === 'init') return <LoadingView />;
  if (status === 'fail' && !hasData && onErrorLoad) return <LoadFailedView onErrorLoad={onErrorLoad} />;
  if (status === 'failWithoutReload' && !hasData) {
    return <RequestStatusView status={status} failWithoutReloadTitle={failWithoutReloadTitle} />;
  }
  return refresh || hasData ? children : <NoContentView title={title} />;
}
