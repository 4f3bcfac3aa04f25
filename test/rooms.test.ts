import fs from 'node:fs';
import path from 'node:path';

/** The rooms of the app from the ground up: a file imports from its own room and from those before it. */
const rooms = [
  'images',
  'theme',
  'platform',
  'store',
  'navigation',
  'component/LGWidget/Window',
  'component/LGWidget/Toast',
  'core',
  'service',
  'component',
  'messaging',
  'life',
  'container',
  'dev',
  'app',
];
const root = path.join(__dirname, '../src');

const files = fs
  .readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$|__mocks__|\.d\.ts$/.test(file))
  .map((file) => file.replaceAll(path.sep, '/'));
const known = new Set(files);
const endings = ['', '.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts', '/index.tsx'];

/** Where a name leads to, seen from a file: `~/` stands for this root. */
const placeOf = (file: string, name: string) =>
  name.startsWith('~/') ? name.slice(2) : path.posix.join(path.posix.dirname(file), name);

/** What a file names in its import, export and require lines, as far as it is code of the app. */
function arrowsOf(file: string): string[] {
  const text = fs.readFileSync(path.join(root, file), 'utf8').replace(/^\s*(\/\/|\*|\/\*).*$/gm, '');
  const named = [...text.matchAll(/(?:from|import|require)\s*\(?\s*'((?:\.|~\/)[^']+)'/g)].map(([, name]) => name!);
  return named.flatMap((name) => {
    const target = placeOf(file, name);
    return endings.map((ending) => target + ending).find((candidate) => known.has(candidate)) ?? [];
  });
}
const arrows = new Map(files.map((file) => [file, arrowsOf(file)]));

const roomOf = (file: string) =>
  rooms.filter((room) => file.startsWith(`${room}/`)).sort((one, other) => other.length - one.length)[0];

test('every file stands in a room that has its place', () => {
  expect(files.filter((file) => !roomOf(file))).toEqual([]);
});

test('no file imports from a room above its own: move what it needs down, or hand it over', () => {
  const height = (file: string) => rooms.indexOf(roomOf(file)!);
  const wrong = files.flatMap((file) =>
    arrows.get(file)!.flatMap((target) => (height(target) > height(file) ? `${file} -> ${target}` : [])),
  );
  expect(wrong).toEqual([]);
});

/** What an area offers to others by name, beside its `index.ts`, `api.ts` and `types.ts`. */
const offered = [
  'app/InnerActivity/planning/planned', // a video meeting is planned as an activity is
  'community/tab/badge',
  'community/volunteer/components/VolunteerServiceItem',
  'interaction/chat/components/ChatRows',
  'interaction/chat/openChat',
  'members/portraits/axes',
  'members/portraits/charts',
  'party/stages/components/ChannelArticleList',
  'shared/pages/NewAddGroup', // the pickers of tasks have routes of their own
  'shared/pages/NewAddParty',
  'shared/pages/NewAddPartyGroup',
  'study/channels/ChannelSectionList',
  'study/records/components/MyStudyList',
  'study/speechToken',
];

test('an area takes of another one what that offers: what several draw with belongs to component', () => {
  const areaOf = (file: string) => file.match(/^container\/(app\/)?[^/]+(?=\/)/)?.[0];
  const used = new Set<string>();
  const wrong = files.flatMap((file) =>
    arrows.get(file)!.flatMap((target) => {
      const [area, other] = [areaOf(file), areaOf(target)];
      const name = target.replace(/^container\/|\.tsx?$/g, '');
      if (!area || !other || area === other || /\/(index|api|types)$/.test(name)) return [];
      used.add(name);
      return offered.includes(name) ? [] : `${file} -> ${target}`;
    }),
  );
  expect(wrong).toEqual([]);
  expect(offered.filter((name) => !used.has(name))).toEqual([]);
});

test('no files import each other in a circle: take what both need into a file of its own', () => {
  const done = new Set<string>();
  const circles: string[] = [];
  const visit = (file: string, way: string[]) => {
    const start = way.indexOf(file);
    if (start >= 0) circles.push([...way.slice(start), file].join(' -> '));
    if (start >= 0 || done.has(file)) return;
    for (const target of arrows.get(file)!) visit(target, [...way, file]);
    done.add(file);
  };
  for (const file of files) visit(file, []);
  expect(circles).toEqual([]);
});

test('failures reach users through failureText, which keeps the words of the engine from them', () => {
  const raw = /Toast\.\w+\([^;]*\b(error|reason|e)( as \w+\))?\.message/;
  expect(files.filter((file) => raw.test(fs.readFileSync(path.join(root, file), 'utf8')))).toEqual([]);
});
