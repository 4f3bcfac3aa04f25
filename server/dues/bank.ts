import type { BankDuesOverview } from '../../src/container/dues/api';
import { people } from '../core/people';
import { find, type Routes } from '../core/routes';

/** What the bank knows; of every seventh member nothing, since his identity card is missing there. */
export function bank({ get }: Routes): void {
  get<BankDuesOverview>('/api/pay/citic/user/overview', ({ world, user, query }) => {
    const { all } = people(world);
    const person = query('userId') ? find(all, query('userId'), '党员') : user;
    const place = all.indexOf(person);
    if (place % 7 === 6) return { userName: person.userName };
    return {
      userName: person.userName,
      identity: person.identity,
      baseAmount: place % 5 === 4 ? 0 : 50,
      month: place % 3 === 2 ? '' : '2026年11月',
      amount: place % 3 === 2 ? 0 : 50,
      count: place % 3 === 2 ? 0 : 23,
    };
  });
}
