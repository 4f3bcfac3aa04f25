import { randomUUID } from 'node:crypto';
import { people, type Person } from './people';
import { seed, type World } from './world';

const sessions = seed('sessions', () => new Map<string, string>());

export function signIn(world: World, user: Person): string {
  const token = randomUUID();
  sessions(world).set(token, user.id);
  return token;
}

export const signOut = (world: World, token = ''): boolean => sessions(world).delete(token);

/** Whose login a token is; nobody's when it is missing or old. */
export function userOf(world: World, token = ''): Person | undefined {
  const id = sessions(world).get(token);
  return people(world).all.find((person) => person.id === id);
}
