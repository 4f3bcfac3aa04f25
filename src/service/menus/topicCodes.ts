/** Topic codes of the activity categories. */
export const TopicActivityCode = {
  shyk: 'TOPIC_CODE_SHYK',
  dydh: 'TOPIC_CODE_DYDH',
  zbwyh: 'TOPIC_CODE_ZBWYH',
  dxzh: 'TOPIC_CODE_DXZH',
  jdk: 'TOPIC_CODE_JDK',
  zzshh: 'TOPIC_CODE_ZZSHH',
  mzshh: 'TOPIC_CODE_MZSHH',
  ztdr: 'TOPIC_CODE_ZTDR',
  qthd: 'TOPIC_CODE_QTHD',
} as const;

/**
 * Spreads in the nine activity codes, so TopicCode.dydh and TopicActivityCode.dydh are the same
 * string and are changed in one place. A key added below that repeats one of those nine would
 * replace it here only.
 */
export const TopicCode = {
  ...TopicActivityCode,
  xxks: 'TOPIC_CODE_XXKS',
  dyhz: 'TOPIC_CODE_DYHZ',
  zzhz: 'TOPIC_CODE_ZZHZ',
  tpdc: 'TOPIC_CODE_TPDC',
  pay: 'TOPIC_CODE_PAY',
  hsfx: 'TOPIC_CODE_HSFX',
  rs_discuss: 'TOPIC_CODE_RS_DISCUSS',
} as const;

/** Types of the server's to-do items. */
export const TodoCode = {
  exam: 'EXAM',
  appointment: 'APPOINTMENT',
  vote: 'VOTE',
  pay: 'PAY',
  activity: 'ACTIVITY',
} as const;
