/*
 * Simulates a neighbourhood grid: areas with their grid workers, and the problems reported in
 * them. Areas are seeded first, and problems are then spread over them and given to one of their
 * workers or to the secretary. A problem has one current holder in manId, and its processList
 * records the steps, the open one having no dealAt. Solving closes that step and either ends the
 * problem or hands it to another person with a new open step. The lists and counts are derived
 * from the same stored problems.
 */
import type {
  GridAreaCount,
  GridManCount,
  GridProblemRecord,
  GridProblemRow,
  GridProcessEntry,
} from '../../src/container/office/grid/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed, type World } from '../core/world';
import { finishTask } from '../information/tasks';

/**
 * The two omitted fields depend on who is looking, so the info route works them out for each call.
 */
interface Problem extends Omit<GridProblemRecord, 'canSolve' | 'parentGridMan'> {
  id: string;
  areaId: string;
  /** Whose turn it is, or was last. */
  manId: string;
  processList: GridProcessEntry[];
}

interface Area {
  id: string;
  name: string;
  men: Person[];
}

const districts = ['青石巷', '望江路', '云杉苑', '河东里', '棠梨', '白鹭洲'];
const areas = seed('grid areas', (world): Area[] => {
  const { all } = people(world);
  const member = account(world, 'member');
  // Names run through the six districts and then count up: place 7 gives 望江路第2网格. Each area takes
  // two people from a window that moves on by three, and the first also gets the member account.
  // The last window starts at position 197, so at least 198 people are needed or an area would
  // have no worker and seeding its problems would fail.
  return Array.from({ length: 60 }, (_, place) => ({
    id: `area-${place + 1}`,
    name: `${districts[place % districts.length]}第${Math.floor(place / districts.length) + 1}网格`,
    men: [...(place ? [] : [member]), ...all.slice(20 + place * 3, 22 + place * 3)],
  }));
});

const kinds = [
  ['公共设施', '三号楼东侧路灯不亮，晚上老人出门不方便，希望尽快修好。'],
  ['邻里纠纷', '楼上空调外机滴水影响晾晒，双方沟通过一次，请网格员帮忙协调。'],
  ['困难帮扶', '家中老人行动不便，希望能安排志愿者每周帮忙代买一次药品。'],
  ['环境卫生', '楼道口堆放旧家具，存在消防隐患，请协调清运。'],
] as const;

const problems = seed('grid problems', (world): Problem[] => {
  const statuses = ['PROCESS', 'UNSOLVE', 'SOLVE', 'REVIEWED', 'REPORT', 'DELETE'];
  const secretary = account(world, 'secretary');
  const { all } = people(world);
  // The first area gets 14 problems, the others 3 each.
  return areas(world).flatMap((area, index) =>
    Array.from({ length: index ? 3 : 14 }, (_, place): Problem => {
      const [typeChar, content] = kinds[(index + place) % kinds.length]!;
      // Kinds and statuses shift with the area as well as the position, so the three problems of
      // one area differ from those of the next.
      const status = statuses[(index + place) % statuses.length]!;
      // In the first area the member account handles all problems, apart from reported ones, which
      // go to the secretary; elsewhere the workers take turns.
      const man = area.men[index ? place % area.men.length : 0]!;
      const reported = status === 'REPORT';
      const isDone = ['SOLVE', 'REVIEWED'].includes(status);
      // A step that isn't dealt with has no dealAt, and that gap is what the solve route looks
      // for.
      const step = (person: Person, number: number, dealt: boolean, more: Partial<GridProcessEntry> = {}) => ({
        id: `step-${index}-${place}-${number}`,
        dealUserName: person.userName,
        avatar: person.avatar,
        dealAt: dealt ? at(-place, '15:30') : undefined,
        ...more,
      });
      // Ids leave room for 20 problems per area, so they stay unique: the first area uses 1 to 14,
      // the second starts at 21.
      return {
        id: index || place ? `grid-${index * 20 + place + 1}` : 'grid-1',
        areaId: area.id,
        manId: reported ? secretary.id : man.id,
        headHolder: place % 5 === 4 ? '' : all[(index * 7 + place * 3) % all.length]!.userName,
        gisName: area.name,
        typeChar,
        createdByName: all[(index * 5 + place) % all.length]!.userName,
        createdAt: at(-place - 1, '10:15'),
        content,
        status,
        files: place % 3 ? [] : [`/storage/picture/problem-${place}.jpg`],
        processList: reported
          ? [
              ...(place > 5 ? [step(man, 0, true, { result: '已到现场查看，物业答复暂无维修经费。' })] : []),
              step(man, 1, true, { status: 'REPORT', result: '需要协调物业经费，请上级支持。' }),
              step(secretary, 2, false),
            ]
          : [step(man, 1, isDone, { result: isDone ? '已联系维修人员现场处理，居民确认解决。' : undefined })],
        evaluate:
          status === 'REVIEWED'
            ? { level: 4, details: place % 2 ? '处理很及时，谢谢！' : '', createdAt: at(-place) }
            : undefined,
      };
    }),
  );
});

/**
 * A reported problem still counts as open, because the person it was passed to has yet to deal
 * with it.
 */
const isOpen = ({ status }: Problem) => ['PROCESS', 'UNSOLVE', 'REPORT'].includes(status);
/**
 * Rows carry problemId instead of id and leave out the holder, files and process steps.
 */
const row = ({ id: problemId, ...problem }: Problem): GridProblemRow => ({
  problemId,
  headHolder: problem.headHolder,
  gisName: problem.gisName,
  typeChar: problem.typeChar,
  createdByName: problem.createdByName,
  createdAt: problem.createdAt,
  content: problem.content,
  status: problem.status,
});
/**
 * The total includes deleted problems, while the unsolved count takes the open ones alone.
 */
const counts = (list: Problem[]) => ({ unSolveCount: list.filter(isOpen).length, count: list.length });
const ofArea = (world: World, id: string) => problems(world).filter(({ areaId }) => areaId === id);

export function grid({ get, post }: Routes): void {
  get<Page<GridProblemRow>>('/api/problem/app/myList', (call) => {
    const id = call.query('userId') || call.user.id;
    return page(
      problems(call.world)
        .filter(({ manId }) => manId === id)
        .map(row),
      call,
    );
  });
  get<Page<GridAreaCount>>('/api/problem/app/problemCount', (call) => {
    const { world, query } = call;
    // The order is descending by unsolved problems unless isAsc is exactly the text true.
    const way = query('isAsc') === 'true' ? 1 : -1;
    const found = areas(world)
      .filter(({ name }) => name.includes(query('searchValue')))
      .map(({ id, name }) => ({ id, name, ...counts(ofArea(world, id)) }))
      .sort((one, other) => way * (one.unSolveCount - other.unSolveCount));
    return page(found, call);
  });
  get<Page<GridManCount>>('/api/problem/app/grid/problemCount', (call) => {
    const { world, query } = call;
    const { id: areaId, men } = find(areas(world), query('gisId'), '网格');
    // The flag is false for the third person, a place that only the first area can fill. A problem
    // passed on counts for its new holder, so it leaves the count of the worker who reported it.
    return page(
      men.map(({ id, userName: name, avatar }, place) => ({
        id,
        name,
        avatar,
        gridManFlag: place !== 2,
        ...counts(ofArea(world, areaId).filter(({ manId }) => manId === id)),
      })),
      call,
    );
  });
  get<GridProblemRecord>('/api/problem/info', ({ world, user, query }) => {
    const problem = find(problems(world), query('id'), '问题');
    // Deleted problems still appear in lists and totals, but their details can't be opened.
    if (problem.status === 'DELETE') throw new Refusal('该问题已删除，不能查看');
    const secretary = account(world, 'secretary');
    // Solving is offered to the current holder of an open problem, the same test the solve route
    // applies. The secretary has nobody above him here, so he gets no parentGridMan.
    return {
      ...problem,
      canSolve: isOpen(problem) && problem.manId === user.id,
      parentGridMan: user.id === secretary.id ? undefined : { id: secretary.id, userName: secretary.userName },
    };
  });
  post('/api/problem/solve', ({ world, user, body }) => {
    const { report, gridManId } = body;
    const { problemId, result } = need(body, 'problemId', 'result');
    const problem = find(problems(world), problemId, '问题');
    if (!isOpen(problem) || problem.manId !== user.id) throw new Refusal('该问题已处理');
    // The open step is the first without a time. If there is none, the assignment below goes to a
    // throwaway object and the problem itself still changes.
    const step = problem.processList.find(({ dealAt }) => !dealAt);
    Object.assign(step ?? {}, { dealAt: Date.now(), result, status: report ? 'REPORT' : '' });
    problem.status = report ? 'REPORT' : 'SOLVE';
    finishTask(world, user.id, 'GRID', problemId);
    // A solved problem ends here and keeps its last holder; what follows hands a reported one on.
    if (!report) return;
    const next = find(people(world).all, gridManId, '网格员');
    problem.manId = next.id;
    const { userName: dealUserName, avatar } = next;
    // The new open step belongs to the new holder. Together with manId and the status REPORT it
    // lets that person solve the problem or report it further through the same route.
    problem.processList.push({ id: `step-${Date.now()}`, dealUserName, avatar, dealAt: undefined });
  });
  post('/api/gridMan/password', ({ user, query }) => {
    if (!user.gridMan) throw new Refusal('您不是网格员');
    user.gridMan.password = query('newPassword');
  });
}
