const names = [
  'GET_EXAM',
  'GET_EXAM_SUCCESS',
  'GET_EXAM_FAIL',
  'START_EXAM',
  'START_EXAM_SUCCESS',
  'START_EXAM_FAIL',
  'END_EXAM',
  'END_EXAM_SUCCESS',
  'END_EXAM_FAIL',
  'CHANGE_CATALOG',
  'CHANGE_CURRENT_CATALOG',
  'CHANGE_THEME',
  'CHANGE_FONTSIZE',
  'OPEN_BOOK',
] as const;

/**
 * The cast brings back the exact names as keys, which `Object.fromEntries` widens to string.
 */
export const studyJobTypes = Object.fromEntries(names.map((name) => [name, `@@studyJob/${name}`])) as Record<
  (typeof names)[number],
  string
>;
