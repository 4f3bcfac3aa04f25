/*
 * Decides which functions a person finds in the app and answers requests for customer settings.
 * The tables hold entries with an optional test on the person; resourcesFor filters them by that
 * test and by the world's version, then builds the tree of menus. The resources function puts this
 * tree and the settings lookup on their routes.
 */
import type { ServerSetting } from '../../src/core/request/serverSetting';
import type { ServerResource } from '../../src/service/menus/menu.types';
import type { Person } from '../core/people';
import type { Routes } from '../core/routes';
import type { World } from '../core/world';

type Who = (person: Person) => boolean;
/** A function: its path, the customer's name for it (empty keeps the app's own), and who has it; everybody if unsaid. */
type Entry = [resPath: string, resName?: string, who?: Who];

/**
 * Goes by role, whereas members goes by type, so the two are independent and a person can pass
 * both, one or neither.
 */
const staff: Who = ({ role }) => role === 'secretary' || role === 'admin';
const members: Who = ({ type }) => type === 'MEMBER';
/**
 * The path is the same one that the warning routes ask for, so people who hold it without being
 * staff see the warning functions too.
 */
const wardens: Who = (person) => staff(person) || person.paths.includes('warningOrgManage');

const learn: Entry[] = [['sign'], ['myLearn'], ['learnSummary'], ['learnTest', '在线考试']];

/**
 * The position sets the id, group-1 to group-6, so a new group anywhere but at the end shifts the
 * ids after it. An empty name is there to make room for the test in third place.
 */
const groups: [string, Entry[]][] = [
  [
    '组织生活',
    [
      ['threeMeetingLesson'],
      ['partyGeneralMeetings', '', members],
      ['partyBranchCommittees', '', staff],
      ['partyGroupMeetings', '', members],
      ['partyLectures'],
      ['thematicDay'],
      ['orgDemocraticLife', '', members],
      ['meetDemocraticLife', '', staff],
      ['other'],
      ['innerActivity', '党内活动'],
    ],
  ],
  [
    '党性教育',
    [
      ['partySpiritCheck', '', members],
      ['personalConsultation', '', members],
      ['orgConsultation', '', staff],
      ['selfInspection', '', members],
      ['democraticAppraisal', '', members],
      ['forever'],
      ['subjectLearnClient'],
    ],
  ],
  [
    '党务办理',
    [
      ['DuesPay', '', members],
      ['transitive', '', members],
      ['joinParty'],
      ['polls'],
      ['partyGuide'],
      ['secretaryMail'],
      ['notice'],
      ['swgk'],
      ['zzbgzClient'],
      ['appraise'],
      ['myEvaluation', '我的评价', staff],
    ],
  ],
  [
    '工作管理',
    [
      ['taskManage', '', members],
      ['partyPost', '', staff],
      ['theme', '', staff],
      ['staticActivity', '', staff],
      ['learnStatistics', '', staff],
      ['warningUser', '', wardens],
      ['warningOrg', '', wardens],
      ['gridHandle'],
      ['dialservice'],
      ['liveservice'],
    ],
  ],
  [
    '数据画像',
    [
      ['orgPortrait', '', staff],
      ['personalPortrait', '', staff],
      ['memAnalysis', '', staff],
      ['orgIntegral'],
      ['soPicture', '', members],
      ['partyMap'],
    ],
  ],
  [
    '互动服务',
    [
      ['interaction', '互动交流'],
      ['mySpaceAdvance', '我的预约'],
    ],
  ],
];

/**
 * Before 2.0.0 just redShare is left of these, as the others are all in ofCentres.
 */
const service: Entry[] = [
  ['volunteerService'],
  ['serviceActivity'],
  ['spaceAdvance'],
  ['serviceBenefit'],
  ['redShare'],
  ['minutewish'],
];

/** What the service centres offer, since 2.0.0. */
const ofCentres = [
  'volunteerService',
  'serviceActivity',
  'spaceAdvance',
  'mySpaceAdvance',
  'serviceBenefit',
  'minutewish',
];

/**
 * redShare is also in service, there without a name of its own. The parent in front of the id
 * keeps the two apart: service-redShare and interaction-redShare.
 */
const interaction: Entry[] = [['redShare', '分享圈'], ['support'], ['volunteers']];

const my: Entry[] = [
  ['myActivity'],
  ['myStudy'],
  ['myIntegral'],
  ['myPortrait', '', members],
  ['myBranch'],
  ['myDiscuss'],
  ['feedBack'],
];

/** What the app has no picture of its own for. */
const icons: Record<string, string> = {
  interaction: '/storage/icon/mine-lodge.png',
  mySpaceAdvance: '/storage/icon/icons-cdyy.png',
};

/**
 * resPath is either a plain address or JSON text with the address and a domainId, so a reader has
 * to cope with both. These skip the tests by person and version.
 */
const outsideApps: ServerResource[] = [
  {
    id: 'third-library',
    resName: '数字图书馆',
    resPath: JSON.stringify({ url: 'https://example.com/library', domainId: 'library' }),
    isThirdApp: true,
  },
  { id: 'third-mail', resName: '单位邮箱', resPath: 'https://example.com/mail', isThirdApp: true },
];

/** The functions that somebody is given, grouped as the app shows them. */
export function resourcesFor(person: Person, world: World): ServerResource[] {
  // Drops what the person doesn't pass, then what needs 2.0.0, and builds the ids last.
  // mySpaceAdvance in the sixth group becomes group-6-mySpaceAdvance, with a picture from icons; a
  // path not listed there gets an undefined icon.
  const entries = (parent: string, list: Entry[]): ServerResource[] =>
    list
      .filter(([, , who]) => !who || who(person))
      .filter(([resPath]) => world.reaches('2.0.0') || !ofCentres.includes(resPath))
      .map(([resPath, resName = '']) => ({ id: `${parent}-${resPath}`, resName, resPath, icon: icons[resPath] }));
  // The top menus come back for everybody, even if the filters leave one without children.
  return [
    { id: 'home', resName: '首页', resPath: 'home', children: [] },
    { id: 'newsPage', resName: '资讯', resPath: 'newsPage', children: [] },
    { id: 'learn', resName: '学习', resPath: 'learn', children: entries('learn', learn) },
    { id: 'service', resName: '活动', resPath: 'service', children: entries('service', service) },
    {
      id: 'group',
      resName: '党务',
      resPath: 'group',
      children: groups.map(([resName, list], index) => {
        // The id serves as resPath too, since a group has no path of its own in the table.
        const id = `group-${index + 1}`;
        return { id, resName, resPath: id, children: entries(id, list) };
      }),
    },
    { id: 'thirdAppCollections', resName: '第三方应用', resPath: 'thirdAppCollections', children: outsideApps },
    { id: 'interaction', resName: '互动', resPath: 'interaction', children: entries('interaction', interaction) },
    { id: 'my', resName: '我的', resPath: 'my', children: entries('my', my) },
  ];
}

/** What a customer's administrators set; each value travels as JSON text. */
const settings: Record<string, unknown> = {
  partySpirit: {
    PartySpiritIndex: '党建指数',
    PartySpiritAnalyse: '党建指数分析',
    PartySpiritRadar: '党性雷达图',
    PartySpiritTrend: '党性趋势',
    PartySpiritPmote: '党性提升',
    PartySpiritCheck: '党性体检',
  },
  'cms.setting': { watermark: false },
  'video.config.toggle': { watermark: false },
  'activity.signin.config': { userFace: true },
  'visual.config': { show: true },
};

export function resources({ post, open }: Routes): void {
  post<ServerResource[]>('/api/auth/resource', ({ user, world }) => resourcesFor(user, world));

  // The handler uses the key alone, so the answer is the same for every caller.
  open.get<ServerSetting[]>('/api/setting/bykey', ({ query }) => {
    // Object.hasOwn keeps inherited names such as constructor from passing as settings. An unknown
    // key gives false and so an empty list below.
    const value = Object.hasOwn(settings, query('key')) && settings[query('key')];
    // A known key gives a list of one, with the value as text: visual.config yields {"show":true}.
    return value ? [{ key: query('key'), value: JSON.stringify(value) }] : [];
  });
}
