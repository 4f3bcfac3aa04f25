/*
 * Keeps what participants entered into a task's form and answers the requests that list, add,
 * change and remove such rows. All four handlers work on the array that `rows(world)` gives, so an
 * added row shows up in the next listing. Changing and removing go through `own`, which refuses
 * everybody but the person who filled the row in.
 */
import type { TaskFormRow } from '../../../src/container/app/taskManagement/api';
import { page, type Page } from '../../core/paging';
import { account, type Role } from '../../core/people';
import { find, need, Refusal, type Call, type Routes } from '../../core/routes';
import { at, seed } from '../../core/world';

interface Row {
  id: string;
  taskId: string;
  userId: string;
  userName: string;
  result: Record<string, unknown>;
}

const rows = seed('task forms', (world): Row[] => {
  const by = (role: Role, taskId: string, result: Row['result']) => {
    const { id: userId, userName } = account(world, role);
    return { taskId, userId, userName, result };
  };
  return [
    by('member', 'task-1', { key0: '三月主题党日', key1: at(-280), key2: '26', key3: '缺少两张现场照片' }),
    by('member', 'task-3', {
      key0: '吕秀兰',
      key1: at(-3),
      key2: '500',
      key3: '冬季取暖费用较高，希望社区协助申请补贴。',
    }),
    by('secretary', 'task-3', { key0: '许建宁', key1: at(-2), key2: '300.5', key3: '无' }),
    // as servers once named the values
    by('member', 'task-3', {
      additionalProp1: '袁国栋',
      additionalProp2: at(-1),
      additionalProp3: '400',
      additionalProp4: '听力下降，上门时请先打电话给家属。',
    }),
  ].map((row, place) => ({ id: `row-${place + 1}`, ...row }));
});
/**
 * Shared by all worlds, so the ids of new rows keep counting across them: row-new-1, row-new-2.
 */
let added = 0;

/** What participants fill into a task's form. */
export function forms({ get, post, put, del }: Routes): void {
  const own = ({ world, user, param }: Call) => {
    const row = find(rows(world), param('id'), '数据');
    if (row.userId !== user.id) throw new Refusal('只能修改自己填写的数据');
    return row;
  };
  get<Page<TaskFormRow>>('/api/task/v2/tab/:taskId', (call) => {
    const { world, user, param, query } = call;
    const shown = rows(world).filter(
      ({ taskId, userId }) => taskId === param('taskId') && (query('other') === 'true' || userId === user.id),
    );
    // The answers are spread beside id, userName and selfData, so a row with key0 to key3 arrives
    // flat, not nested under `result`.
    return page(
      shown.map(({ id, userId, userName, result }) => ({ id, userName, selfData: userId === user.id, ...result })),
      call,
    );
  });
  post<string>('/api/task/v2/tab/', ({ world, user, body }) => {
    const { taskId, tableResult: result } = need(body, 'taskId', 'tableResult');
    const row = { id: `row-new-${++added}`, taskId, userId: user.id, userName: user.userName, result };
    rows(world).push(row);
    return row.id;
  });
  put('/api/task/v2/tab/:id', (call) => {
    own(call).result = need(call.body, 'tableResult').tableResult;
  });
  del('/api/task/v2/tab/:id', (call) => {
    const all = rows(call.world);
    // `own` runs before anything is cut, so a refusal leaves the array as it was.
    all.splice(all.indexOf(own(call)), 1);
  });
}
