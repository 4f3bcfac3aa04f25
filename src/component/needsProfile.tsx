import { GET_MY_MESSAGE } from '~/core/profile';
import type { PageProps, RouteEntry } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { NavBar } from './bars/NavBar';
import { RequestStatusView } from './status/RequestStatusView';

const askAgain = () => void store.dispatch(loadAsync(GET_MY_MESSAGE));

/**
 * For pages that go by what the user may do, or by the user's organisation: `Lodge: needsProfile(page(...))`. After the
 * first sign-in on a phone these may be late, and such a page waits for them. Id and name are always there.
 */
export function needsProfile({ screen: Page, ...entry }: RouteEntry): RouteEntry {
  const { navigationOptions: options } = entry;
  const hasOwnBar = typeof options === 'object' && options.header === null;
  function WaitingPage(props: PageProps) {
    const isWaiting = useStoreState(({ myMes }) => !!myMes.isPreliminary);
    const hasFailed = useStoreState(({ getMyMesState }) => getMyMesState === 'fail');
    if (!isWaiting) return <Page {...props} />;
    return (
      <>
        {hasOwnBar && <NavBar title={props.params.title} />}
        <RequestStatusView status={hasFailed ? 'fail' : 'loading'} onReload={askAgain} />
      </>
    );
  }
  const screen = Object.defineProperty(WaitingPage, 'navigationOptions', { get: () => Page.navigationOptions });
  return { ...entry, screen };
}
