/*
 * Answers what pickers and attachment pages ask for: organisations, people, groups, documents and
 * the attachments of tasks. Organisations, people and chat groups are read from data kept
 * elsewhere, cut down to the fields a picker needs, and people and attachments go out in pages.
 * Only attachments are kept and changed here, in a list that belongs to the world, so the handlers
 * alter that list in place.
 */
import type { Organisation, PickedGroup, PickedPerson } from '../../src/component/pickers/api';
import type { TaskAttachment } from '../../src/container/shared/api';
import { page, type Page } from '../core/paging';
import { pdf } from '../core/pdf';
import { people, type Org, type Person } from '../core/people';
import { find, need, Refusal, type Call, type Routes } from '../core/routes';
import { fileHeaders, typeOf } from '../core/web';
import { seed, type World } from '../core/world';
import { chats } from '../interaction/chats';

interface OrgNode {
  id: string;
  orgName: string;
  children: OrgNode[];
}

/** The organisations below one; those at the top for an empty id. */
const orgTree = (orgs: readonly Org[], parentId = ''): OrgNode[] =>
  orgs
    .filter((org) => org.parentId === parentId)
    .map(({ id, orgName }) => ({ id, orgName, children: orgTree(orgs, id) }));

/** An organisation with all that belong to it. */
export function within(world: World, orgId: string): Set<string> {
  const { orgs } = people(world);
  const ids = new Set([orgId]);
  for (const org of orgs) if (ids.has(org.parentId)) ids.add(org.id); // parents stand before their children
  return ids;
}

/**
 * Copies the named fields only, so that nothing else a Person holds goes out with the search
 * results.
 */
const row = ({ id, userName, orgName, orgId, avatar, cellphone }: Person) => ({
  id,
  userName,
  orgName,
  orgId,
  avatar,
  cellphone,
});

/** Pages of the people whose names hold a text, in one organisation if one is given. */
function search(call: Call, text: string, orgId = '') {
  // An empty orgId means no limit. An empty text matches everyone too, since every name includes
  // the empty string.
  const orgs = orgId ? within(call.world, orgId) : undefined;
  const found = people(call.world).all.filter(
    (person) => person.userName.includes(text.trim()) && (!orgs || orgs.has(person.orgId)),
  );
  return page(found.map(row), call);
}

interface Attachment {
  id: string;
  taskId: string;
  userId: string;
  name: string;
  url: string;
}

const attachments = seed('attachments', (world): Attachment[] => {
  const { all } = people(world);
  // Deals the files out to the first three people in turn: files 1 and 4 belong to the first
  // person, 2 to the second, 3 to the third. This gives lists with both own and others' files.
  return ['现场照片一.jpg', '现场照片二.jpg', '整改前后对比.png', '会议签到表.jpg'].map((name, index) => ({
    id: `attachment-${index + 1}`,
    taskId: 'task-1',
    userId: all[index % 3]!.id,
    name,
    url: `/storage/picture/attachment-${index + 1}.jpg`,
  }));
});
/**
 * Lives outside the world and only counts up, so ids of new attachments do not repeat while the
 * process runs.
 */
let added = 0;

/** What the shared pickers and attachment pages ask for. */
export function pickers({ get, post, del, open }: Routes): void {
  /** Any name is a document about just that; only PDF files are what they say. */
  open.get('/storage/document/:name', ({ param }) => {
    // Lower-cased, so "Plan.PDF" is treated as a PDF; a name without an extension gives an empty
    // string.
    const extension = /\.\w+$/.exec(param('name'))?.[0].toLowerCase() ?? '';
    const title = param('name').replace(/\.\w+$/, '');
    const lines = [title, '请各支部结合实际认真抓好落实，并于本月底前报送落实情况。'];
    // Whatever is not a PDF gets the same lines as plain UTF-8 text, even if its extension
    // promises another format.
    const bytes = extension === '.pdf' ? pdf(lines) : new TextEncoder().encode(lines.join('\n'));
    return new Response(bytes, { headers: fileHeaders(typeOf(extension)) });
  });

  // Who leads a branch has that one alone.
  get<Organisation[]>('/api/org/children', ({ world, user }) => {
    const tree = orgTree(people(world).orgs);
    return user.role === 'secretary' ? user.orgs.map(({ id, orgName }) => ({ id, orgName, children: [] })) : tree;
  });
  get<Page<PickedPerson>>('/api/org/prev-user', (call) => search(call, call.query('searchValue'), call.query('orgId')));
  get<Page<PickedPerson>>('/api/member/page/name', (call) => search(call, call.query('name')));

  get<PickedGroup[]>('/api/group/list', ({ world, user }) =>
    chats(world)
      .groups.filter(({ members }) => members.includes(user.id))
      .map(({ id, name, avatar }) => ({ id, name, avatar })),
  );
  // Groups are not stored: each branch gets two, with ids derived from its own, such as
  // "x-group-1" for branch "x".
  get<PickedGroup[]>('/api/org/party/allGroups', ({ world }) =>
    people(world)
      .orgs.filter((org) => org.branch)
      .flatMap(({ id, orgName }) =>
        ['第一党小组', '第二党小组'].map((name, index) => ({
          id: `${id}-group-${index + 1}`,
          name: `${orgName}${name}`,
        })),
      ),
  );

  get<Page<TaskAttachment>>('/api/task/v2/atta/:taskId', (call) => {
    const { world, user, param, query } = call;
    // Only the exact value "false" limits the list to the user's own files; without the parameter,
    // everyone's are shown.
    const rows = attachments(world).filter(
      ({ taskId, userId }) => taskId === param('taskId') && (query('other') !== 'false' || userId === user.id),
    );
    const shown = rows.map(({ id, name, url, userId }) => ({ id, name, url, selfData: userId === user.id }));
    return page(shown, call);
  });
  post<TaskAttachment>('/api/task/v2/atta', ({ world, user, body }) => {
    const { name, url, taskId } = need(body, 'name', 'url', 'taskId');
    const attachment = { id: `attachment-new-${++added}`, taskId: String(taskId), userId: user.id, name, url };
    // Put at the front, so the newest upload comes first in the list.
    attachments(world).unshift(attachment);
    return attachment;
  });
  del('/api/task/v2/atta/:id', ({ world, user, param }) => {
    const list = attachments(world);
    const attachment = find(list, param('id'), '附件');
    // Checked before the list is touched, so a refused deletion changes nothing.
    if (attachment.userId !== user.id) throw new Refusal('只能删除自己上传的附件');
    list.splice(list.indexOf(attachment), 1);
  });
}
