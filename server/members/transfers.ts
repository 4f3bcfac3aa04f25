/*
 * Takes a member's move to another branch through three approvals. A transfer carries its own
 * steps, where `H` waits, `P` has passed and `R` is refused, and a step without a status has not
 * been reached. Each approval passes the waiting step and sets the next one waiting; the last one
 * closes the transfer and, if the target is a known branch, calls `enter` to move the person. The
 * lists and approvals call `decides` first, while a member's own transfers need no such call.
 */
import type { TransferApplication, TransferStep } from '../../src/container/members/transfer/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person } from '../core/people';
import { allow, find, need, Refusal, type Routes } from '../core/routes';
import { at, seed } from '../core/world';
import { enter } from './memberRecords';

/**
 * At most one step waits at a time, and while one does, the transfer's own status is `H` as well.
 * Code that changes one has to keep the other in line.
 */
interface Transfer extends TransferApplication {
  id: string;
  userId: string;
  memberTransferTasks: TransferStep[];
}

/**
 * The order is the order of approval. The number 3 in the samples and in their status means that
 * all of these have passed, so a further step would have to change it too.
 */
const stepNames = ['原支部书记审批', '原党总支审批', '转入支部书记审批'];
/** How many steps have passed, or that it was refused. */
const plan: [number | 'refused', string, string, 'TRANSFER_IN' | 'TRANSFER_OUT'][] = [
  [1, 'INTERNAL', '产品设计党支部', 'TRANSFER_OUT'],
  [0, 'INTERNAL', '软件研发党支部', 'TRANSFER_IN'],
  [3, 'INTERNAL', '测试技术党支部', 'TRANSFER_OUT'],
  ['refused', 'EXTERNAL', '澄江市望江路街道青石巷社区党支部', 'TRANSFER_OUT'],
  [3, 'INTERNAL', '软件研发党支部', 'TRANSFER_IN'],
  [2, 'EXTERNAL', '云杉小学党支部', 'TRANSFER_OUT'],
];

const all = seed('transfers', (world): Transfer[] => {
  const { all: everybody } = people(world);
  const secretary = account(world, 'secretary');
  // The samples run through the six kinds in turn. The last place, 26, takes `everybody[36]`, so
  // the world needs at least 37 people.
  return Array.from({ length: 27 }, (_, place) => {
    const [passed, flowRange, targetOrgName, flowType] = plan[place % plan.length]!;
    // the member's own ones are the first of each kind
    const person = place < 3 ? account(world, 'member') : everybody[place + 10]!;
    // With one step passed the statuses are `P`, `H` and none. A refused transfer has `R` on its
    // first step and nothing after it.
    const steps = stepNames.map((taskName, step): TransferStep => {
      const isPassed = passed !== 'refused' && step < passed;
      if (isPassed || (passed === 'refused' && !step)) {
        return {
          taskName,
          status: isPassed ? 'P' : 'R',
          approvedByName: secretary.userName,
          approvedAt: at(step - place - 3, '10:15'),
          approvedContent: isPassed ? '情况属实，同意转出。' : '请先补交本季度党费。',
        };
      }
      // what comes after the step that waits has no state yet
      return passed !== 'refused' && step === passed ? { taskName, status: 'H' } : { taskName };
    });
    // Both ids are equal, so the id in the approval path also finds the transfer in the list.
    return {
      id: `transfer-${place + 1}`,
      taskId: `transfer-${place + 1}`,
      userId: person.id,
      approvedName: person.userName,
      approvedAt: at(-place - 4, '09:20'),
      flowRange,
      flowType,
      sourceOrgName: flowType === 'TRANSFER_IN' ? '物流配送党支部' : person.orgName,
      targetOrgName,
      status: passed === 'refused' ? 'R' : passed === 3 ? 'P' : 'H',
      remark: '因工作岗位调整，申请将党组织关系转入新岗位所在支部，以便参加组织生活。',
      memberTransferTasks: steps,
    };
  });
});
/**
 * Shared by all worlds; the `transfer-new-` prefix keeps these ids clear of the seeded ones.
 */
let added = 0;

/** From one branch to another: those who go, and those who let them. */
export function transfers({ get, post }: Routes): void {
  // Offers branches only, by part of their name; committees above them cannot be chosen here.
  get<{ id: string; orgName: string }[]>('/api/org/all', ({ world, query }) =>
    people(world)
      .orgs.filter(({ branch, orgName }) => branch && orgName.includes(query('orgName')))
      .map(({ id, orgName }) => ({ id, orgName })),
  );
  // Its result is not looked at, so it can stop a request only by throwing, and it has to be
  // called before the list is read or changed.
  const decides = (user: Person) => allow(user, 'party.work');
  get<Page<TransferApplication>>('/api/member/transfer/myself', (call) =>
    page(
      all(call.world).filter(({ userId }) => userId === call.user.id),
      call,
    ),
  );
  get<Page<TransferApplication>>('/api/member/transfer/history', (call) => {
    decides(call.user);
    // A transfer counts as past once its first step is decided. One that has passed the first step
    // but not the last is therefore found here and in the waiting list.
    const past = all(call.world).filter(
      ({ flowType, memberTransferTasks: [first] }) => flowType === call.query('flowType') && first!.status !== 'H',
    );
    return page(past, call);
  });
  get<Page<TransferApplication>>('/api/member/transfer', (call) => {
    decides(call.user);
    return page(
      all(call.world).filter(({ status }) => status === 'H'),
      call,
    );
  });
  post('/api/member/transfer/myself', ({ world, user, body }) => {
    const { flowRange, remark, targetOrgId } = need(body, 'flowRange', 'remark', 'targetOrgId');
    const id = `transfer-new-${++added}`;
    // A target that is not the id of a known organisation is kept as the name itself, which lets a
    // branch outside be written in. Only the first step waits, and the new transfer goes to the
    // front.
    all(world).unshift({
      id,
      taskId: id,
      userId: user.id,
      approvedName: user.userName,
      approvedAt: Date.now(),
      flowRange,
      flowType: 'TRANSFER_OUT',
      sourceOrgName: user.orgName,
      targetOrgName: people(world).orgs.find((org) => org.id === targetOrgId)?.orgName ?? targetOrgId,
      status: 'H',
      remark,
      memberTransferTasks: stepNames.map((taskName, step) => (step ? { taskName } : { taskName, status: 'H' })),
    });
  });
  post<boolean>('/api/member/transfer/:taskId/apply', ({ world, user, param, body }) => {
    decides(user);
    const { approvedContent } = need(body, 'approvedContent', 'result');
    const transfer = find(all(world), param('taskId'), '申请');
    const steps = transfer.memberTransferTasks;
    // Gives -1 when nothing waits, which is so for transfers that have passed and for refused
    // ones; both are turned away below.
    const waiting = steps.findIndex(({ status }) => status === 'H');
    if (waiting < 0) throw new Refusal('该申请已审批');
    Object.assign(steps[waiting]!, {
      status: 'P',
      approvedByName: user.userName,
      approvedAt: Date.now(),
      approvedContent,
    });
    // From `P`, `H`, none, an approval leads to `P`, `P`, `H`, and the transfer stays open. The
    // next one finds no fourth step and closes it.
    if (steps[waiting + 1]) steps[waiting + 1]!.status = 'H';
    else {
      transfer.status = 'P';
      const { all: everybody, orgs } = people(world);
      // The transfer keeps only the target's name, so the branch is found by name. An outside
      // branch matches nothing, and the person then stays where he is, though the transfer has
      // passed.
      const branch = orgs.find(({ orgName }) => orgName === transfer.targetOrgName);
      if (branch) enter(world, find(everybody, transfer.userId, '党员'), branch);
    }
    return true;
  });
}
