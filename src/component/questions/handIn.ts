import { ifMeant } from '../popups/ifMeant';

/**
 * Hands in a paper that nothing refuses. Whoever leafs on may not have read that "下一题" has become "提交": he is asked first.
 */
export const handIn = (send: () => unknown): unknown => ifMeant('确定提交？', send);
