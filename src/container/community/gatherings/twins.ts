import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';
import { getData } from '~/core/request/getList';
import { paged, type Paged } from '~/core/request/paged';
import { request } from '~/core/request/request';
import { send, type Participant, type ServiceCommentRecord, type SignCounts } from './api';

/** How a participant stands: the tag, and whether somebody may still sign them in. */
interface Standing extends State {
  isMissing: boolean;
}

/** In what volunteer services and activities of the service centres differ, where their pages are the same. */
export interface Twin {
  /** Written into the code by which participants sign in. */
  typeID: string;
  detail: 'VolunteerServiceDetail' | 'DQHDDetail';
  /** Of the way back to it. */
  detailLabel: string;
  /** Of the first counter of the sign records. */
  joined: string;
  /** What the sign records can be narrowed to; `null` travels as its name. */
  filters: readonly [text: string, code: string | null][];
  standingOf: (person: Participant) => Standing;
  signCounts: (id: string) => Promise<SignCounts>;
  participants: (filter: { id: string; sign: string | null }) => Paged<Participant>;
  signIn: (id: string, userId?: string) => Promise<unknown>;
  comments: (id: string) => Paged<ServiceCommentRecord>;
  addComment: (id: string, content: string) => Promise<unknown>;
  delComment: (id: string) => Promise<unknown>;
}

/** Who may still be signed in: the name of a filter, and the tag of a person. */
export const notSignedIn = '未签到';

const { SUCCESS, BAN } = Label.status;
const present = (text: string): Standing => ({ text, color: SUCCESS, isMissing: false });
const missing = (text: string): Standing => ({ text, color: BAN, isMissing: true });

function twin<Own extends Omit<Twin, 'signCounts' | 'comments' | 'addComment' | 'delComment'>>(
  path: string,
  /** The field by which comments name what they belong to, and their list. */
  owner: string,
  list: string,
  own: Own,
): Twin {
  return {
    ...own,
    signCounts: async (id) => (await getData<SignCounts>(`${path}/signRecord`, { id })) ?? {},
    comments: (id) =>
      paged<ServiceCommentRecord>(
        ({ pageNum, pageSize }) => ({ url: `${path}/${list}`, query: { pageNum, pageSize, [owner]: id } }),
        'comment',
      )(),
    addComment: (id, content) => request(`${path}/addComment`, { method: 'POST', body: { content, [owner]: id } }),
    delComment: (id) => send(`${path}/delComment`, { id }, { method: 'DELETE' }),
  };
}

export const volunteerPath = '/api/volunteerService';
export const volunteerTwin = twin(volunteerPath, 'volunteerServiceId', 'commentList', {
  typeID: 'VOLUNTEERSERVICE',
  detail: 'VolunteerServiceDetail',
  detailLabel: '查看志愿服务详情',
  joined: '招募人数',
  filters: [
    ['全部', null],
    [notSignedIn, 'N'],
    ['已签到', 'Y'],
    ['代签到', 'REPLACE'],
    ['已请假', 'LEAVE'],
  ],
  standingOf: ({ sign, signType, status }) => {
    if (sign === 'Y') return present(signType === 'replace' ? '代签到' : '已签到');
    return missing(status === 'leave' ? '已请假' : notSignedIn);
  },
  participants: paged<Participant, { id: string; sign: string | null }>(({ pageNum, pageSize }, { id, sign }) => ({
    url: `${volunteerPath}/joinPersonList`,
    query: { pageNum, pageSize, volunteerServiceId: id, sign: sign ?? 'null' },
  })),
  signIn: (id, userId) => send(`${volunteerPath}/sign`, { id, ...(userId && { userId }) }, { changes: 'volunteer' }),
});

export const massesPath = '/api/service/activity';
const massesStandings: Record<string, Standing | undefined> = {
  0: missing(notSignedIn),
  1: present('已签到'),
  2: present('代签到'),
};
export const massesTwin = twin(massesPath, 'activityId', 'activityCommentList', {
  typeID: 'DQHDDetail',
  detail: 'DQHDDetail',
  detailLabel: '查看党群活动详情',
  joined: '报名人数',
  filters: [
    ['全部', ''],
    [notSignedIn, '0'],
    ['已签到', '1'],
    ['代签到', '2'],
  ],
  standingOf: ({ sign = '' }) => massesStandings[sign] ?? present(''),
  participants: paged<Participant, { id: string; sign: string | null }>((page, { id, sign }) => ({
    url: `${massesPath}/signUsers`,
    query: { ...page, activityId: id, sign },
  })),
  signIn: (id, userId) =>
    send(
      `${massesPath}/sign`,
      { activityId: id, type: userId ? '2' : '1', ...(userId && { userId }) },
      { changes: 'centreActivity' },
    ),
});
