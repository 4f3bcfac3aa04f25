import { topPage } from '~/navigation/topPage';

/**
 * What users change on the server with this app, and what pages show of it. An area adds its own in `api.ts`:
 * `declare module '~/core/changes' { interface Subjects { vote: true } }`. Requests that change one say so (`changes` of
 * `request`), lists and records that show one name it (`shows`).
 */
export interface Subjects {}
export type Subject = [keyof Subjects] extends [never] ? string : keyof Subjects;
/** One subject, or all that are meant. */
export type Some = Subject | readonly Subject[];

let count = 0;
const changedAt = new Map<Subject, number>();
const listeners = new Set<(on?: string) => void>();

const listOf = (subjects?: Some): readonly Subject[] =>
  subjects === undefined ? [] : typeof subjects === 'string' ? [subjects] : (subjects as readonly Subject[]);

/** Where the row of changes stands; see `isChanged`. */
export const changesSoFar = (): number => count;

/** Whether one of these was changed in this app since then. */
export const isChanged = (subjects: Some | undefined, since: number): boolean =>
  listOf(subjects).some((subject) => (changedAt.get(subject) ?? 0) > since);

function tell(subjects: Some, on?: string): void {
  count++;
  for (const subject of listOf(subjects)) changedAt.set(subject, count);
  for (const listener of listeners) listener(on);
}

/** Call it as a change sets out; what comes back says that it has ended, refused or lost ones too: the server knows. */
export function beginChange(subjects: Some): () => void {
  const on = topPage()?.state.key;
  return () => tell(subjects, on);
}

/** For what somebody else has changed, as a notice says: the page in front is asked for again too. */
export const changedElsewhere = (subjects: Some): void => tell(subjects);

/** Hears of each change that has ended, with the key of the page on which the user made it, if it was this one. */
export function onChange(listener: (on?: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
