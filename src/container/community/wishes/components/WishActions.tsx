/*
 * Offers the buttons for what the user may do with a wish now. `rightsOf` judges that from the
 * wish and the user's own id, and the claim, its cancelling and the confirmation go through `take`
 * of the shared handle. Reporting completion opens a form page instead.
 */
import { ActionBar } from '~/component/buttons/ActionBar';
import { ask } from '~/component/popups/ask';
import { Renewed } from '~/component/status/Renewed';
import { usePageNavigation } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { cancelClaim, claim, confirmCompletion } from '../api';
import { rightsOf } from '../progress';
import type { useWish } from '../useWish';

/** The steps that the user may take now. */
export function WishActions({ handle }: { handle: ReturnType<typeof useWish> }) {
  const { wish, expiry, take, renewal, renew } = handle;
  const navigation = usePageNavigation();
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  if (!wish) return null;
  const { claims, reports, confirms } = rightsOf(wish, ownId);
  // `act` runs only from the confirming button; the other one has no handler.
  const askFirst = (question: string, act: () => unknown) =>
    ask(question, '', [
      { text: '确定', onPress: act },
      { text: '取消', style: 'cancel' },
    ]);
  const report = () => navigation.navigate('HelpParirsCompletePage', { id: wish.id });
  // Steps that aren't allowed leave a falsy entry, which the filter drops. Confirming needs an
  // `expiry` besides the right to it, so the button stays away while that is missing or null.
  const actions = [
    claims && { title: '我要认领', onPress: () => take(claim, '认领成功！', '') },
    reports && {
      title: '取消认领',
      hollow: true,
      onPress: () => askFirst('是否取消认领', () => take(cancelClaim, '取消成功！', '')),
    },
    reports && { title: '已完结', onPress: report },
    confirms &&
      !!expiry && {
        title: '确认完结',
        onPress: () => askFirst('是否确认完结', () => take(confirmCompletion, '提交成功！')),
      },
  ].filter((action) => !!action);
  return (
    actions.length > 0 && (
      <Renewed renewal={renewal} onRetry={renew}>
        <ActionBar actions={actions} />
      </Renewed>
    )
  );
}
