/*
 * Answers the party map with sample figures and keeps no state of its own. Many routes build on
 * `rates`, which gives the fixed area names falling numbers; a few take people and organisations
 * from the world. The id `area-empty` makes the routes that ask `isEmpty` answer with nothing, in
 * the form each of them uses for that.
 */
import type {
  GisIntro,
  KeyTask,
  MemberOverview,
  NamedRate,
  PartyInfo,
  PointsRow,
} from '../../src/container/members/map/api';
import { page, type Page } from '../core/paging';
import { people } from '../core/people';
import { find, type Call, type Routes } from '../core/routes';

const names = [
  '机关党总支',
  '生产运营党总支',
  '研发中心党总支',
  '服务保障党总支',
  '城东片区党委',
  '城西片区党委',
  '临港片区党委',
];
/** An area in which nothing has been counted. */
const empty = 'area-empty';
/**
 * Routes name the area by different query fields, so the empty id counts in whichever of the three
 * it comes.
 */
const isEmpty = ({ query }: Call) => [query('id'), query('areaId'), query('orgId')].includes(empty);

/** What the server knows of an area or an organisation of the party map. */
export function partyMap({ get }: Routes): void {
  // Place 2 gets rate 98.2 - 14.666 = 83.534 and count 120 - 22 = 98. The last of the seven still
  // has 54, so a much longer list of names would run below zero.
  const rates = (call: Call, count = names.length): NamedRate[] =>
    isEmpty(call)
      ? []
      : names.slice(0, count).map((name, place) => ({ name, rate: 98.2 - place * 7.333, count: 120 - place * 11 }));
  // `name` stands after the spread so that the task title replaces the plain area name; ranks
  // start at 1.
  get<KeyTask[]>('/api/party/map/task', (call) =>
    rates(call, 5).map((row, place) => ({ ...row, name: `${place + 1}. 推进${row.name}标准化建设`, rank: place + 1 })),
  );
  get<NamedRate[]>('/api/party/map/gisTask', (call) => rates(call));
  // An empty area is answered with null, not with zeros. Branches and members are counted in the
  // world, while the number of committees is fixed.
  get<PartyInfo | null>('/api/party/map/info', (call) => {
    const { all, orgs } = people(call.world);
    if (isEmpty(call)) return null;
    return { committeeCount: 5, branchCount: orgs.filter(({ branch }) => branch).length, memberCount: all.length };
  });
  get<NamedRate[]>('/api/party/map/partyTask', (call) => rates(call));
  // Takes the first twelve people in stored order, with totals falling from 1200 to 793, so the
  // rows are sorted without a sort.
  get<Page<PointsRow>>('/api/party/map/scoreCountRank', (call) =>
    page(
      isEmpty(call)
        ? []
        : people(call.world)
            .all.slice(0, 12)
            .map(({ userName }, place) => ({ userName, totalScore: 1200 - place * 37, xxqgScore: 30 + place })),
      call,
    ),
  );
  // Counts are 12, 21 and 30. The name is given as both `label` and `codeName`, and four routes
  // below share this list.
  const parts = ['未开始', '进行中', '已完成'].map((name, place) => ({
    label: name,
    codeName: name,
    count: 12 + place * 9,
  }));
  get<object[]>('/api/party/map/study', (call) => rates(call));
  // Renames the fields of a rate row; a rate of 98.2 becomes 4.91 per head.
  get<object[]>('/api/party/map/studySummary', (call) =>
    rates(call).map(({ name: areaName, rate, count: totalCount }) => ({ areaName, perCapita: rate! / 20, totalCount })),
  );
  // These three wrap their rows in an object under `children`, unlike the routes below, which
  // answer with a bare list.
  for (const path of ['surveyReportRank', 'viewProblemRank', 'rectifyProjectRate']) {
    get<object>(`/api/party/map/${path}`, (call) => ({
      children: rates(call).map((row) => ({ ...row, perCapita: row.rate! / 20, rectificationRate: row.rate })),
    }));
  }
  for (const path of ['surveyReportProgress', 'viewProblemSource', 'viewProblemType', 'rectifyProjectProgress'])
    get<object[]>(`/api/party/map/${path}`, (call) => (isEmpty(call) ? [] : parts));

  const text = (name: string) =>
    `<h3>${name}</h3><p>下辖党组织四十余个，党员三百余名，以“党建引领、服务群众”为主线开展工作。</p>`;
  // The text is repeated to make a long introduction. `area-2` has an introduction but no `vrUrl`.
  get<GisIntro>('/api/gis/getGisIntro', (call) => ({
    intro: isEmpty(call) ? '' : text('澄江片区').repeat(6),
    vrCover: '/storage/picture/region.jpg',
    vrUrl: call.query('areaId') === 'area-2' ? '' : `${call.address}/storage/agreement/service.html`,
  }));
  get<object>('/api/gis/getGisLeaders', (call) => ({ id: call.query('areaId'), leaders: text('领导班子') }));
  get<object>('/api/party/map/org/getIntro', (call) => ({ orgId: call.query('orgId'), orgIntro: text('组织概况') }));
  // Name, contact and date come from the person found; the credits are fixed, and 860 + 400 must
  // go on making the total of 1260.
  get<MemberOverview>('/api/party/map/getMemberDetail', ({ world, query }) => {
    const person = find(people(world).all, query('userId'), '成员');
    return {
      name: person.userName,
      organizationName: person.orgName,
      avatar: person.avatar,
      gender: person.gender,
      phone: person.cellphone,
      joinPartyAt: person.member?.dateOfProbationaryMember,
      creditTotal: 1260,
      creditDJ: 860,
      creditXXQG: 400,
      surveyCount: 3,
      rectificationRate: 66,
    };
  });
}
