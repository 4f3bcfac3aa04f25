/*
 * Serves made-up surveys and problems and lets requests add to them and change them. The handlers
 * edit the seeded arrays and their records in place, so they count on seed handing back the same
 * array for a world at each call. A problem moves one way: from NEW to RELEASE, then PROCESSING
 * while measures are reported, then PROCESSED at 100. COMPLETE occurs in the seeded records alone.
 */
import type {
  AttachmentRef,
  SurveyRecord,
  ThemeOverviewRecord,
  TroubleCode,
  TroubleRecord,
} from '../../src/container/campaign/theme/api';
import { page, type Page } from '../core/paging';
import { account, people } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed } from '../core/world';

/**
 * One array shared by the records that show attachments. Replace it on a record rather than
 * pushing to it, or the others change too.
 */
const files: AttachmentRef[] = [
  { name: '走访照片.jpg', content: '/storage/picture/survey-visit.jpg' },
  { name: '访谈记录.docx', content: '/storage/document/访谈记录.docx' },
];
const stages = ['SELECT', 'PLAN', 'ENFORCING', 'SUMMARY', 'PAUSED'];
const subjects: [title: string, aim: string][] = [
  ['夜班职工就餐情况', '第一车间夜班职工'],
  ['老旧小区加装扶手的需求：从青石巷社区三百户居民的出行习惯说起', '青石巷社区六十岁以上居民'],
  ['流动党员参加组织生活的困难', '外出六个月以上的党员'],
  ['园区通勤与停车', '园区职工'],
  ['党员活动室使用率', '软件研发党支部'],
];

/**
 * Of the unreleased places 0, 6 and 7, the first two belong to the member account and the third to
 * somebody else.
 */
const surveys = seed('surveys', (world): SurveyRecord[] => {
  const own = account(world, 'member').id;
  // Has to hold at least 23 people, because place 22 reads others[22].
  const others = people(world).all.filter(({ password }) => !password);
  return Array.from({ length: 23 }, (_, place) => {
    const [title, aim] = subjects[place % subjects.length]!;
    return {
      id: `survey-${place + 1}`,
      title: place < subjects.length ? title : `${title}（${place + 1}）`,
      aim,
      report: place === 3 ? '' : '调研采用走访和问卷两种方式，共收回问卷一百二十份。\n多数职工希望延长夜间供餐时间。',
      progress: stages[place % stages.length]!,
      state: [0, 6, 7].includes(place) ? 'NEW' : 'RELEASE',
      reporter: place % 3 ? others[place]!.id : own,
      createdAt: at(-place * 4, '10:20'),
      attachments: place % 2 ? files : [],
    };
  });
});

const sources: TroubleCode[] = ['群众反映', '自己查找', '上级指出', '谈心谈话'].map((codeName, place) => ({
  codeId: `source-${place + 1}`,
  codeName,
}));
const types: TroubleCode[] = ['学习方面', '作风方面', '服务群众方面', '工作纪律方面'].map((codeName, place) => ({
  codeId: `type-${place + 1}`,
  codeName,
}));
const states = ['PROCESSING', 'NEW', 'RELEASE', 'PROCESSED', 'COMPLETE'];
const found = [
  '夜间值班室缺少常用药品',
  '通知发得晚，流动党员来不及请假',
  '活动室钥匙只有一人保管',
  '走访记录填写过于简单',
];

const troubles = seed('troubles', (): TroubleRecord[] =>
  Array.from({ length: 22 }, (_, place) => {
    const state = states[place % states.length]!;
    const source = sources[place % sources.length]!;
    // PROCESSING is tested before startsWith('P'), which it would match as well. So place 0 gets
    // 40, places 3 and 4 get 100, and places 1 and 2 get neither progress nor measures. One
    // measure has a number as ts and the other an ISO string, so readers must take both.
    return {
      id: `trouble-${place + 1}`,
      title: `${found[place % found.length]}${place < found.length ? '' : `（${place + 1}）`}`,
      description: '在上月的走访中有多位同志提到，影响了日常工作。',
      source: source.codeId,
      sourceLabel: source.codeName,
      types: types.slice(0, 1 + (place % 3)).map(({ codeId }) => codeId),
      state,
      progress: state === 'PROCESSING' ? 40 : state.startsWith('P') || state === 'COMPLETE' ? 100 : undefined,
      rectifies: ['NEW', 'RELEASE'].includes(state)
        ? undefined
        : [
            { title: '列出缺少的物品', description: '由值班员清点登记。', attachments: files, ts: at(-6, '09:30') },
            {
              title: '采购并定期补充',
              description: '每月初检查一次。',
              attachments: undefined,
              ts: new Date(at(-2)).toISOString(),
            },
          ],
      attachments: place % 2 ? files : undefined,
    };
  }),
);

/** What a campaign asks of members: surveys, and problems that are found and put right. */
export function themeEducation({ get, post, put }: Routes): void {
  // Surveys are counted for the user alone, problems for the whole world. The total of 1260 is 860
  // plus 400. Date counts months from zero, so the birthday is 12 May 1997, 23:30 local time.
  get<ThemeOverviewRecord>('/api/alwaysRemember/overview', ({ world, user }) => ({
    avatar: user.avatar,
    name: user.userName,
    gender: user.gender,
    organizationName: user.orgName,
    phone: user.cellphone,
    birthday: new Date(1997, 4, 12, 23, 30).getTime(),
    joinPartyAt: new Date(2019, 5, 28).getTime(),
    creditTotal: user.role === 'activist' ? 0 : 1260,
    creditDJ: 860,
    creditXXQG: 400,
    surveyCount: surveys(world).filter(({ reporter }) => reporter === user.id).length,
    troubleCount: troubles(world).length,
    rectificationRate: 66,
  }));

  get<Page<SurveyRecord>>('/api/survey/page', (call) => page(surveys(call.world), call));
  get<SurveyRecord>('/api/survey/:id', ({ world, param }) => find(surveys(world), param('id'), '调查研究'));
  // Nothing but the exact text 'true' releases a record.
  const releasedState = (flag: string) => (flag === 'true' ? 'RELEASE' : 'NEW');
  post<{ id: string }>('/api/survey/', ({ world, body, query }) => {
    need(body, 'title', 'aim', 'reporter');
    const id = `survey-${Date.now()}`;
    // id, state and createdAt follow the spread so that values in the body cannot replace them.
    surveys(world).unshift({ ...body, id, state: releasedState(query('releaseFlag')), createdAt: Date.now() });
    return { id };
  });
  put('/api/survey/:id', ({ world, user, body, query, param }) => {
    const survey = find(surveys(world), param('id'), '调查研究');
    if (survey.reporter !== user.id) throw new Refusal('只能修改自己的调查研究');
    // The flag decides the state on each save, so a released survey saved without it is NEW again.
    Object.assign(survey, body, { state: releasedState(query('releaseFlag')) });
  });

  get<Page<TroubleRecord>>('/api/trouble/page', (call) =>
    page(
      troubles(call.world).filter(
        ({ state }) => call.query('onlyRectify') !== 'true' || !['NEW', 'RELEASE'].includes(state),
      ),
      call,
    ),
  );
  get<TroubleCode[]>('/api/trouble/sources', () => sources);
  get<TroubleCode[]>('/api/trouble/types', () => types);
  // The label is looked up from the code and replaces one in the body: 'source-2' gives 自己查找, an
  // unknown code gives undefined.
  const labelled = (body: Partial<TroubleRecord>) => ({
    ...body,
    sourceLabel: sources.find(({ codeId }) => codeId === body.source)?.codeName,
  });
  get<TroubleRecord>('/api/trouble/:id', ({ world, param }) => find(troubles(world), param('id'), '问题'));
  post<{ id: string }>('/api/trouble/', ({ world, body, query }) => {
    need(body, 'title', 'reporter');
    const id = `trouble-${Date.now()}`;
    troubles(world).unshift({ ...labelled(body), id, title: body.title, state: releasedState(query('releaseFlag')) });
    return { id };
  });
  put('/api/trouble/:id', ({ world, body, query, param }) => {
    const trouble = find(troubles(world), param('id'), '问题');
    // Editing ends with release, which the save below can itself bring about.
    if (trouble.state !== 'NEW') throw new Refusal('问题已经发布，不能修改');
    Object.assign(trouble, labelled(body), { state: releasedState(query('releaseFlag')) });
  });
  post('/api/trouble/:id/rectify', ({ world, param }) => {
    const trouble = find(troubles(world), param('id'), '问题');
    if (trouble.state !== 'RELEASE') throw new Refusal('该问题不能纳入整改');
    Object.assign(trouble, { state: 'PROCESSING', progress: 0, rectifies: [] });
  });
  put('/api/trouble/:id/progress', ({ world, body, param }) => {
    const { progress, measures } = need(body, 'progress', 'measures');
    const trouble = find(troubles(world), param('id'), '问题');
    if (trouble.state !== 'PROCESSING') throw new Refusal('该问题不在整改中');
    // The measures sent replace the whole list, so a report has to carry the earlier ones too.
    // Only the number 100 ends the work: 99 stays PROCESSING, and after 100 the check above
    // refuses further reports.
    Object.assign(trouble, { progress, rectifies: measures, state: progress === 100 ? 'PROCESSED' : 'PROCESSING' });
  });
}
