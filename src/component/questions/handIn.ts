import { failureText } from '~/core/request/failure';
import { Toast } from '../LGWidget/Toast';
import { ifMeant } from '../popups/ifMeant';

/**
 * Hands in a paper that nothing refuses. Whoever leafs on may not have read that "下一题" has become "提交": he is asked first.
 */
export const handIn = (send: () => unknown): unknown => ifMeant('确定提交？', send);

/** Tells why a paper isn't in. An answer lies below the question's "yes": the mask keeps it from a second tap on that. */
export const tellNotIn = (error: unknown, isMasked: boolean): void => Toast.fail(failureText(error), 2, isMasked);
