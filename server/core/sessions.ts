import { randomUUID } from 'node:crypto';
import { people, type Person } from './people';
import type { World } from './world';

export function signIn(world: World, user: Person): string {
  const token = randomUUID();
  world.sessions.set(token, user.id);
  return token;
}

export const signOut = (world: World, token = ''): boolean => world.sessions.delete(token);

/** Whose login a token is; nobody's when it is missing or old. */
export function userOf(world: World, token = ''): Person | undefined {
  const id = world.sessions.get(token);
  return people(world).all.find((person) => person.id === id);
}
