import { randomOf, type Random } from './random';

/** A customer as the update server knows it. */
export interface Customer {
  cid: string;
  /** Its server's own path on this machine. */
  path: string;
  /** Release that its server answers as. */
  version: string;
  name: string;
  /** Whether it publishes a key for passwords. */
  hasKey: boolean;
}

export const customers: readonly Customer[] = [
  { cid: '1001', path: '/dj', version: '2.1.0', name: '澄川集团', hasKey: true },
  { cid: '1008', path: '/old', version: '1.8.0', name: '青禾物流', hasKey: false },
];

/** Everything that one customer's server holds. A reset puts a new one in its place. */
export class World {
  readonly parts = new Map<unknown, unknown>();
  constructor(
    readonly customer: Customer,
    /** Tokens of who is signed in; they outlive a reset. */
    readonly sessions = new Map<string, string>(),
    /** Sends these users a notice over their sockets, without keeping it for them. */
    readonly tell: (userIds: string[], frame: object) => void = () => {},
  ) {}
  /** Whether the server answers as this release or a later one. */
  reaches(version: string): boolean {
    return this.customer.version.localeCompare(version, 'en', { numeric: true }) >= 0;
  }
}

const seeds: ((world: World) => unknown)[] = [];

/**
 * Data of a world, made when it is first asked for and kept, with all later changes, until the next reset:
 * `const posts = seed('posts', (world, random) => [...])`, then `posts(world)`.
 */
export function seed<T>(name: string, make: (world: World, random: Random) => T): (world: World) => T {
  const part = (world: World): T => {
    if (!world.parts.has(part)) world.parts.set(part, make(world, randomOf(`${world.customer.cid} ${name}`)));
    return world.parts.get(part) as T;
  };
  seeds.push(part);
  return part;
}

/** Makes what nobody has asked for yet, before something changes that the samples go by. */
export function makeAll(world: World): void {
  for (const part of seeds) part(world);
}

export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** A moment so many days from today, at a time of day; as the servers send it, in milliseconds. */
export function at(days: number, time = '09:00'): number {
  const date = new Date();
  date.setDate(date.getDate() + days);
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return date.setHours(hours, minutes, 0, 0);
}
