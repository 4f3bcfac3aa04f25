const names = [
  'REQUEST_MY_APPOINTMENT',
  'LOOP_MY_APPOINTMENT',
  'STOP_LOOP_MY_APPOINTMENT',
  'CHANGE_MY_APPOINTMENT_STATUS',
  'REQUEST_MY_APPOINTMENT_DETAIL',
  'ABSENT_APPOINTMENT',
  'GET_MY_EXAM',
  'SUBMIT_MY_EXAM',
  'GET_OTHERS_LIST',
  'GET_OTHER_EXAM',
  'SUBMIT_OTHER_EXAM',
  'GET_REPORT',
] as const;

/** Those that start a task have the companions _SUCCESS and _FAIL. */
export const partyConsultationTypes = Object.fromEntries(
  names.map((name) => [name, `@@partyConsultation/${name}`]),
) as Record<(typeof names)[number], string>;
