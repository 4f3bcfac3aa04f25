/*
 * Makes up a region as a tree of map areas and answers the map's questions about areas,
 * organisations and members. Each area is a rectangle within a unit square, cut into a grid of
 * smaller ones level by level; place then bends points of the square into longitude and latitude.
 * The finished list is flat, and the map route picks children by parentId. The other routes work
 * on the shared organisations and people and don't touch the areas.
 */
import type { MapArea, OrgCounts, OrgLayerNode } from '../../src/container/members/map/api';
import { people } from '../core/people';
import { randomOf } from '../core/random';
import { find, type Routes } from '../core/routes';
import { seed } from '../core/world';

/** A part of the region, as fractions of its width and height. */
interface Field {
  left: number;
  right: number;
  /**
   * Counted downwards from the north: 0 is the upper edge of the region and 1 the lower.
   */
  top: number;
  bottom: number;
}
/**
 * The field is kept so that children can be cut from it; the map route leaves it out of its
 * answer.
 */
type Area = MapArea & { field: Field };

/**
 * Row n names the areas of level n + 1. A row needs a name for each cell of its grid: nine for 3
 * by 3, six for 3 by 2 and for 2 by 3, and five for the points.
 */
const names = [
  ['云溪市'],
  ['临湖区', '东岭区', '青石县', '望江区', '中城区', '南屏县', '松岗区', '河湾县', '白沙县'],
  ['城关片区', '高新片区', '老街片区', '滨河片区', '北站片区', '工业园片区'],
  ['桥头街道', '柳林镇', '新港街道', '丰乐镇', '清泉镇', '双塔街道'],
  ['党群服务中心', '社区党支部', '文化广场', '志愿服务站', '便民服务点'],
];
/** Columns and rows of each level. */
const grids = [
  [1, 1],
  [3, 3],
  [3, 2],
  [2, 3],
] as const;

/** Every border runs through the same bends, so that neighbours fit together. */
function place(x: number, y: number): [number, number] {
  // Depends on nothing but the point itself, so two areas that share a point get the same result.
  // It shifts by 0.042 at most, before scaling.
  const bend = (a: number, b: number) => 0.03 * Math.sin(9 * a + 4 * b) + 0.012 * Math.sin(31 * a - 17 * b);
  // Full width at half height, where y is 0.5, down to 0.65 of it at the upper and lower edges.
  const narrow = 1 - 0.35 * (2 * y - 1) ** 2;
  // Latitude grows towards the north while y grows towards the south, hence 1 - y.
  return [112 + 3 * (0.5 + (x - 0.5) * narrow + bend(x, y)), 30 + 2.4 * (1 - y + bend(y + 0.3, x))].map(
    (value) => Math.round(value * 1e4) / 1e4,
  ) as [number, number];
}

function outline({ left, right, top, bottom }: Field, name: string): string {
  const steps = 12;
  // Takes 12 points along the side because place turns the straight line into a curve. The end
  // point is left out, as the next side starts with it.
  const side = (x1: number, y1: number, x2: number, y2: number) =>
    Array.from({ length: steps }, (_, step) => place(x1 + ((x2 - x1) * step) / steps, y1 + ((y2 - y1) * step) / steps));
  const ring = [
    ...side(left, top, right, top),
    ...side(right, top, right, bottom),
    ...side(right, bottom, left, bottom),
    ...side(left, bottom, left, top),
  ];
  // A GeoJSON ring has to close, so the first point comes again at the end: 4 times 12 points and
  // one more make 49.
  const geometry = { type: 'Polygon', coordinates: [[...ring, ring[0]]] };
  return JSON.stringify({ type: 'Feature', properties: { name }, geometry });
}

const areas = seed('areas', (): Area[] => {
  const all: Area[] = [];
  const add = (parentId: string, id: string, name: string, level: number, field: Field) => {
    const [longitude, latitude] = place((field.left + field.right) / 2, (field.top + field.bottom) / 2);
    // Areas of level 5 are points: they have a position but no outline.
    const isPoint = level > grids.length;
    all.push({ id, parentId, name, level, longitude, latitude, geometry: isPoint ? '' : outline(field, name), field });
  };
  add('', 'area-1', names[0]![0]!, 1, { left: 0, right: 1, top: 0, bottom: 1 });
  // The loop walks the array that add is filling, and for...of also reaches what is pushed
  // meanwhile, so the tree grows level by level without recursion. It ends because points and
  // area-empty add nothing.
  for (const { id, level, field } of all) {
    if (level > grids.length || id === 'area-empty') continue;
    // Index 0 is the region itself, so index level holds the grid for the children. Level 4 finds
    // none there and gets five points.
    const [columns, rows] = grids[level] ?? [5, 1];
    const random = randomOf(id);
    for (let at = 0; at < columns * rows; at++) {
      // Fills row by row from the left: with three columns, at = 4 gives column 1 in row 1.
      const [column, row] = [at % columns, Math.floor(at / columns)];
      const [width, height] = [(field.right - field.left) / columns, (field.bottom - field.top) / rows];
      const own = {
        left: field.left + column * width,
        right: field.left + (column + 1) * width,
        top: field.top + row * height,
        bottom: field.top + (row + 1) * height,
      };
      // A point lies within its parent, away from the border. Equal edges give the field no size,
      // so the middle that add works out is the point itself.
      if (level === grids.length) {
        const [x, y] = [random.int(15, 85) / 100, random.int(15, 85) / 100];
        own.left = own.right = field.left + x * (field.right - field.left);
        own.top = own.bottom = field.top + y * (field.bottom - field.top);
      }
      // one has nothing in it
      add(id, level === 1 && at === 8 ? 'area-empty' : `${id}-${at + 1}`, names[level]![at]!, level + 1, own);
    }
  }
  // Holds 1 + 9 + 48 + 288 + 1440 areas, 1786 in all; eight of the nine districts have children.
  return all;
});

/** The region level by level, and the organisations as the map's list shows them. */
export function partyAreas({ get }: Routes): void {
  get<MapArea[]>('/api/party/map', ({ world, query }) =>
    areas(world)
      .filter(({ parentId }) => parentId === query('parentId'))
      .map(({ field: _field, ...area }) => area),
  );
  get<OrgLayerNode | OrgLayerNode[]>('/api/org/Layering', ({ world, query }) => {
    const { orgs } = people(world);
    const node = ({ id, orgName, branch }: (typeof orgs)[number]) => ({ id, orgName, hasNext: !branch });
    const below = (parent: string) => orgs.filter(({ parentId }) => parentId === parent).map(node);
    if (query('id')) return below(query('id'));
    // Relies on the first organisation in the list being the topmost.
    return { ...node(orgs[0]!), children: below(orgs[0]!.id) };
  });
  // Climbs from id through the parents until it meets of. An unknown id or the end of the chain
  // gives false, and without of everything counts. The parents must not form a loop, or this
  // wouldn't end.
  const isIn = (orgs: { id: string; parentId: string }[], of: string, id: string): boolean =>
    !of || id === of || orgs.some((org) => org.id === id && org.parentId && isIn(orgs, of, org.parentId));
  get<OrgCounts>('/api/org/count', ({ world, query }) => {
    const { orgs, all } = people(world);
    return {
      branchCount: orgs.filter(({ id, branch }) => branch && isIn(orgs, query('orgId'), id)).length,
      memberCount: all.filter(({ orgId }) => isIn(orgs, query('orgId'), orgId)).length,
    };
  });
  get<OrgCounts>('/api/member/total', ({ world, query }) => {
    const { orgs, all } = people(world);
    const { id } = find(orgs, query('orgId'), '组织');
    // Counts only people directly in this organisation, while /api/org/count takes in those
    // further down as well.
    return { total: all.filter(({ orgId }) => orgId === id).length };
  });
}
