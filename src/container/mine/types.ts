// Actions that start a task; most have the companions _SUCCESS (with the reply's data) and _FAIL.
const names = [
  'GET_TOKEN',
  'CHANGE_PASSWORD',
  'GET_MY_MESSAGE',
  'GET_USER_INTEGRAL',
  'GET_ORG_INTEGRAL',
  'GET_ALL_GROUP_INTEGRAL',
  'GET_LODGE_INFO',
  'GET_MY_LODGE',
  'GET_LODGE_ORG',
  'GET_PARTY_MEMBER_POINTS_RULES',
  'GET_PARTY_POINTS_RULES',
  'GET_CHARACTER',
  'GET_ORG_CHARACTER',
  'GET_MY_KTE',
  'GET_ORG_KTE',
  'GET_FOUR_MAT',
  'GET_PERSON_KNOWLEDGE',
  'GET_PARTY_TREND',
  'GET_WAIT_STUDY',
  'GET_START_STUDY',
  'GET_COMPLETE_STUDY',
  'GET_STUDY_SCORE',
  'GET_COMPLETE_STUDY_With_ID',
  'GET_MEMBER_MESSAGE',
  'GET_MEMBER_TYPE',
  'GET_MEMBER_DEGREE',
  'GET_MEMBER_DATE',
  'GET_MEMBER_AGE',
  'GET_MEMBER_CATEGORY',
  'GET_MEMBER_TAG',
  'GET_ORG_TREE',
  'TRANSFER_ORG',
  'TRANSFER_LIST',
  'TRANSFER_RESULT',
  'CHANGE_AVATER',
  'GET_ALL_JOB',
  'REQUEST_JOB_OPER_HISTORY',
  'START_JOB',
  'STOP_JOB',
  'GET_USER_BY_ID',
] as const;
type Name = (typeof names)[number];
type Types = Record<Name | `${Name}_SUCCESS` | `${Name}_FAIL`, string>;

const all = Object.fromEntries(
  names.flatMap((name) => [name, `${name}_SUCCESS`, `${name}_FAIL`]).map((name) => [name, `@@mine/${name}`]),
) as Types;

/** Action types of the account area, each under its name after "@@mine/" but for three. */
export const mineTypes = {
  ...all,
  GET_MEMBER_CATEGORY: '@@mine/GET_MEMBER_CATEGORY_DATE',
  GET_CODELOGIN: '@@mine/GETCODE_LOGIN',
  GET_SSOLOGIN: '@@mine/GET_SSO_LOGIN',
};
