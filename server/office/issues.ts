/*
 * Serves issues put before a branch for opinion and decision. The list joins freshly seeded issues
 * in various states with copies of those from the planning choices. Named people give an opinion
 * while an issue is open, and the secretary then concludes it. Both rights are worked out by
 * rightsOf, which the detail route uses to tell the client what to show and the changing routes
 * use to refuse a call.
 */
import type { IssueRecord as ApprovedIssue } from '../../src/container/app/InnerActivity/planning/api';
import type { IssueRecord, IssueRow } from '../../src/container/office/issues/api';
import { categoryIds, issues } from '../app/InnerActivity/choices';
import { page, type Page } from '../core/paging';
import { account, people } from '../core/people';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import { at, seed } from '../core/world';

/** An issue with all that belongs to it; who may do what is worked out for each user. */
type Issue = Omit<IssueRecord, 'disLogin' | 'approvalLogin'> & { id: string; createdAt: number; category: string };

/**
 * The order matters: statuses, opinions and conclusions are assigned to these six titles by
 * position further down.
 */
const waiting = [
  '新增党员活动室开放时间',
  '成立青年突击队',
  '调整党小组划分',
  '年度民主评议工作安排',
  '困难职工帮扶方案',
  '老旧电梯改造征求意见',
];

export const allIssues = seed('issues', (world): Issue[] => {
  const [member, secretary, admin] = (['member', 'secretary', 'admin'] as const).map((role) => account(world, role));
  // Six people are named: the member, the secretary and four others. Sample opinions come from the
  // third and fourth, so the member and secretary can still give theirs on open issues, provided
  // they aren't among those others.
  const named = [member!, secretary!, ...people(world).all.slice(6, 10)];
  const userList = named.map(({ id, userName, avatar }) => ({ id, userName, avatar }));
  const opinion = (person: (typeof named)[number], result: 'AGREE' | 'DISAGREE', discuss: string, day: number) => ({
    userId: person.id,
    userName: person.userName,
    avatar: person.avatar,
    discuss,
    result,
    createdAt: at(day, '16:20'),
  });
  const common = {
    content: '为进一步做好支部工作，现将方案提请会议讨论。请各位委员结合分工提出意见，会后由组织委员汇总落实。',
    createdName: admin!.userName,
    fileList: [{ filePath: '/storage/file/议题说明.pdf' }],
    userList,
  };
  // Position 0 is open and has no opinions yet; position 3 is turned down and has a conclusion;
  // position 4 is cancelled and has its own reason. Positions 0 and 3 have no category.
  const open = waiting.map((title, place): Issue => ({
    ...common,
    id: `topic-${place + 1}`,
    title,
    createdAt: at(-place, '09:40'),
    categoryName: place % 3 ? '支部委员会' : '',
    category: place % 3 ? categoryIds.ZBWYH! : '',
    fileList: place % 2 ? common.fileList : undefined,
    status: ['APPROVAL', 'APPROVAL', 'APPROVAL', 'DISAGREE', 'CANCEL', 'APPROVAL'][place]!,
    disList: place ? [opinion(named[2]!, place % 2 ? 'AGREE' : 'DISAGREE', '建议先在两个党小组试行。', -place)] : [],
    conclusion: place === 3 ? '条件尚不成熟，下次会议再议。' : '',
    cancelConclusion: place === 4 ? '已并入季度帮扶计划，不再单独讨论。' : '',
  }));
  // The issue's own fields override the common ones, and the opinion and conclusion set last
  // override both. These are copies, so a decision made here doesn't change the status of the
  // planning issue.
  const approved = issues(world).map((issue): Issue => ({
    ...common,
    ...issue,
    status: issue.status ?? 'AGREE',
    createdAt: issue.createdAt ?? at(-1),
    disList: [opinion(named[3]!, 'AGREE', '同意。', -1)],
    conclusion: '同意提交会议讨论。',
  }));
  return [...open, ...approved];
});

const issueOf = ({ world }: Call, id: string) => find(allIssues(world), id, '议题');
/** Who is named gives one opinion; the secretary concludes. */
const rightsOf = ({ user }: Call, { status, userList, disList }: Issue) => {
  // Both rights end as soon as the status leaves APPROVAL, so a concluded or cancelled issue takes
  // no more opinions.
  const isOpen = status === 'APPROVAL';
  const isNamed = !!userList?.some(({ id }) => id === user.id);
  return {
    disLogin: isOpen && isNamed && !disList?.some(({ userId }) => userId === user.id),
    approvalLogin: isOpen && user.role === 'secretary',
  };
};

export function issueRoutes({ get, post, put }: Routes): void {
  get<Page<IssueRow | ApprovedIssue>>('/api/imIssue/list', (call) => {
    const [category, status] = [call.query('category'), call.query('status')];
    // A category narrows the list to agreed issues of that category, and the status parameter is
    // then ignored. Without a category the status filters, and without either all issues are
    // listed.
    const found = allIssues(call.world).filter((issue) =>
      category ? issue.category === category && issue.status === 'AGREE' : !status || issue.status === status,
    );
    return page(
      found.map(({ id, title, categoryName, createdAt, status: stands }) => ({
        id,
        title,
        categoryName,
        createdAt,
        status: stands,
      })),
      call,
    );
  });
  get<IssueRecord>('/api/imIssue/details', (call) => {
    const issue = issueOf(call, call.query('id'));
    // The rights are added to a copy, so one user's rights never end up in the stored issue.
    return { ...issue, ...rightsOf(call, issue) };
  });
  post('/api/imIssue/disAdd', (call) => {
    const { discuss = '' } = call.body;
    const { issueId, result } = need(call.body, 'issueId', 'result');
    const issue = issueOf(call, issueId);
    // The refusal covers an issue that is no longer open and a user who isn't named, as well as a
    // second opinion.
    if (!rightsOf(call, issue).disLogin) throw new Refusal('您已提交过意见');
    const { id: userId, userName, avatar } = call.user;
    // The list is replaced by a longer one, which also works for an issue that has no list yet.
    issue.disList = [...(issue.disList ?? []), { userId, userName, avatar, discuss, result, createdAt: Date.now() }];
  });
  put('/api/imIssue/approval', (call) => {
    const { conclusion = '' } = call.body;
    const { id, status } = need(call.body, 'id', 'status');
    const issue = issueOf(call, id);
    // A cancellation stores its reason in cancelConclusion and leaves conclusion untouched; other
    // decisions write conclusion and need the secretary's right.
    if (status === 'CANCEL') Object.assign(issue, { status, cancelConclusion: conclusion });
    else if (rightsOf(call, issue).approvalLogin) Object.assign(issue, { status, conclusion });
    else throw new Refusal('该议题已审批');
  });
}
