const typed = <Name extends string>(group: string, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, `@@${group}/${name}`])) as Record<Name, string>;

/** Each has a `_SUCCESS` and a `_FAIL`. */
export const studyExamTypes = {
  ...typed('studyExam', 'GET_TODO', 'GET_DONE', 'GET_EXAM_DETAIL'),
  ...typed('stydyExam', 'GET_USER_ANONYMOUS'),
};
export const checkMyselfTypes = typed('checkMyself', 'GET_CHECK_EXAM', 'START_EXAM', 'END_EXAM');
