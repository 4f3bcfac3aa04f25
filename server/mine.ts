/*
 * Returns the caller's own account as his profile, without password and role.
 */
import type { UserProfile } from '../src/container/mine/api';
import type { Routes } from './core/routes';

export function mine({ get }: Routes): void {
  get<UserProfile>('/api/user/myself', ({ user: { password: _password, role: _role, ...profile } }) => profile);
}
