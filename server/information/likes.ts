import type { Person } from '../core/people';
import { seed } from '../core/world';

/** Who likes what: "user article". */
export const likes = seed('likes', () => new Set<string>());
export const likeKey = (user: Person, id: string) => `${user.id} ${id}`;
