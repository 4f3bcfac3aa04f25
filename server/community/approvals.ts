import { seed, type World } from '../core/world';

/** Nobody approves in the app: whatever is asked for is granted after this time. */
const pause = 20_000;

const granted = seed('community approvals', () => ({ until: 0 }));

export const isApproved = (world: World, askedAt: number): boolean =>
  askedAt <= granted(world).until || askedAt + pause <= Date.now();

/** Grants at once all that has been asked for. */
export const approveAll = (world: World): void => {
  granted(world).until = Date.now();
};
