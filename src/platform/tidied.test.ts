import { tidied } from './tidied';

test.each<[string, object, object]>([
  [
    'names, titles and phone numbers as numbers',
    { userName: 12, NAME: 7, title: 99.89999999999999, subtitle: 0, cellphone: 13800000000, phoneNum: 13800000000 },
    { userName: '12', NAME: '7', title: '99.9', subtitle: '0', cellphone: '13800000000', phoneNum: '13800000000' },
  ],
  [
    'times as texts, some before 2001 and 1970',
    { createdAt: '1700000000000', joinDate: '946684800000', dateOfBirth: '-631152000000', ts: '1700000000000' },
    { createdAt: 1_700_000_000_000, joinDate: 946_684_800_000, dateOfBirth: -631_152_000_000, ts: 1_700_000_000_000 },
  ],
  [
    'days around New Year 1970 as texts',
    { birthday: '-28800000', joinDate: '5961600000', dateOfBirth: '-115200000' },
    { birthday: -28_800_000, joinDate: 5_961_600_000, dateOfBirth: -115_200_000 },
  ],
  [
    'times that are no milliseconds',
    { startTime: '09:00', endDate: '2024-05-01', limitTime: '60', time: '1735012345', endAt: '2024011009' },
    { startTime: '09:00', endDate: '2024-05-01', limitTime: '60', time: '1735012345', endAt: '2024011009' },
  ],
  [
    'counts as texts, in rows too',
    { current: '2', records: [{ likeCount: '0', totalScore: '203.5', studyScore: '.50' }, { score: '优秀' }] },
    { current: 2, records: [{ likeCount: 0, totalScore: 203.5, studyScore: 0.5 }, { score: '优秀' }] },
  ],
  ['nothing in a time or count', { score: '', endAt: '', title: '' }, { title: '' }],
  [
    'digits under other names',
    { id: '1700000000000', phoneNum: '13800000000', key1: '1700000000000', account: '12', format: '5', status: 1 },
    { id: '1700000000000', phoneNum: '13800000000', key1: '1700000000000', account: '12', format: '5', status: 1 },
  ],
])('%s', (_what, sent, read) => expect(tidied(sent)).toStrictEqual(read));
