import type { Routes } from '../core/routes';
import { seed } from '../core/world';

/** What each user has taken off the tab of party affairs. */
const hidden = seed('hidden menus', () => new Map<string, string[]>());

export function menus({ get, put }: Routes): void {
  get<string[]>('/api/resource/app/menu/hidden', ({ world, user }) => hidden(world).get(user.id) ?? []);
  put('/api/resource/app/menu/hidden', ({ world, user, body }) => {
    hidden(world).set(user.id, body);
  });
}
