import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import { look } from '../look';
import type { MicroWish, WishNode } from './api';

const nodesOf = ({ wishNodes }: MicroWish): WishNode[] => wishNodes ?? [];

/** The steps taken, for reading: a wish without any was published by the administration, today. */
export const readableNodes = (wish: MicroWish): WishNode[] =>
  nodesOf(wish).length ? nodesOf(wish) : [{ operatorName: '管理员', creatAt: Date.now() }];

const isApproved = (wish: MicroWish) => nodesOf(wish)[1]?.operatorResult === 'Pass';

const ribbons: Record<number, State | undefined> = {
  2: { text: '待认领', color: look.ribbonWaiting },
  3: { text: '已认领', color: look.ribbonTaken },
  4: { text: '已完结', color: themeVars.color_text_grey },
};
/** What the corner of the page says; nothing about a wish that was not approved. */
export function ribbonOf(wish: MicroWish): State | undefined {
  const { length } = nodesOf(wish);
  if (length > 1 && !isApproved(wish)) return undefined;
  return ribbons[length] ?? { text: '待审批', color: look.ribbonWaiting };
}

/** What the user may do with the wish. */
export function rightsOf(wish: MicroWish, userId: string) {
  const nodes = nodesOf(wish);
  const isPublisher = wish.publisher === userId;
  const isReported = !!wish.completeTime;
  return {
    claims: nodes.length === 2 && !isPublisher && isApproved(wish),
    reports: nodes.length === 3 && !isPublisher && !isReported && nodes[2]!.operator === userId,
    confirms: isPublisher && awaitsConfirmation(wish),
  };
}

/** Reported as fulfilled, and not confirmed yet. */
export const awaitsConfirmation = (wish: MicroWish): boolean => !!wish.completeTime && nodesOf(wish).length !== 4;

const steps = [
  ['已申请', ''],
  ['已审批', '待审批'],
  ['已认领', '待认领'],
  ['已完结', '未完结'],
] as const;

export interface WishStep {
  text: string;
  /** Who took it; missing while it is still to be taken. */
  node?: WishNode;
  isNext: boolean;
}
export function stepsOf(wish: MicroWish): WishStep[] {
  const nodes = readableNodes(wish);
  return steps.map(([taken, open], place) => {
    const node = nodes[place];
    return { text: node ? taken : open, node, isNext: place === nodes.length };
  });
}

/** Server paths, as the records hold them in one text. */
export const pathsOf = (joined?: string): string[] => joined?.split(';').filter(Boolean) ?? [];
