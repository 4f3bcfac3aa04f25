/*
 * Runs the circle of shared posts against a real server over HTTP, and once over a socket, through
 * signed-in users who talk to it as the app would. One server serves all the tests, and its data
 * is reset after each, so a test may change the sample posts freely. Counts are mostly compared
 * with values read beforehand, because the samples may bring some of their own.
 */
import { WebSocket } from 'ws';
import { startServer } from '../testing';

let server: Awaited<ReturnType<typeof startServer>>;
beforeAll(async () => {
  // Port 0 lets the system choose a free one, so the address has to be read from the server.
  server = await startServer({ port: 0 });
});
afterAll(() => server.stop());
afterEach(() => fetch(`${server.address}/dev/reset`, { method: 'POST' }));

/** A signed-in user of a customer: calls the server and answers the reply's data, or its message if it refuses. */
async function user(loginName: string, customer = 'dj') {
  // The customer is the first part of the path, and so decides which one the user signs in to.
  const base = `${server.address}/${customer}`;
  let token = '';
  // Gives back either data or the text of the refusal and doesn't throw for the latter, so a test
  // can compare both with expect.
  const ask = async (method: string, path: string, body?: object) => {
    const reply = await fetch(base + path, {
      method,
      headers: { authorization: token },
      body: body && JSON.stringify(body),
    });
    const { success, data, errorMsg } = await reply.json();
    return success ? data : errorMsg;
  };
  const { id, token: given } = await ask('POST', '/api/auth/login', { loginName, password: 'Pavona123', from: 'app' });
  // ask reads the variable at each call, so everything after the login is sent with this token.
  token = given;
  const counts = async () => {
    const entries: any[] = await ask('POST', '/api/v1.9/notice/count', {});
    // Turns the list of entries into an object, so that a test can name a count by its
    // resourceType.
    return Object.fromEntries(entries.map(({ resourceType, count }) => [resourceType, count]));
  };
  const timeline = (query = '') => ask('GET', `/api/rsMessage/pageList?current=1&size=20${query}`);
  return { id, token, ask, counts, timeline, base };
}

test('a post goes to its board, to those it is meant for, and tells them by a dot', async () => {
  const [member, secretary, admin] = await Promise.all(['member', 'secretary', 'admin'].map((name) => user(name)));
  const before = await secretary!.counts();
  const branch = (await secretary!.ask('GET', '/api/user/myself')).orgId;
  // Supplies an empty list of pictures, which a body may override.
  const add = (body: object) => member!.ask('POST', '/api/rsMessage/add', { figureQOS: [], ...body });
  await add({ message: '#结对帮扶# 送去了棉被', topicCode: 'JDBF' });
  await add({ message: '只给本支部', belongOrgId: branch });
  // A blank passes as a given value, so this reaches the check that trims the message.
  expect(await add({ message: ' ' })).toBe('请输入内容！');

  const newest = async (who: typeof member, query = '') => (await who!.timeline(query)).records[0].message;
  // The topicCode JDBF has put the post on the BANGFU board although no categoryCode was sent.
  expect(await newest(secretary, '&categoryCode=BANGFU&topicName=结对帮扶')).toBe('#结对帮扶# 送去了棉被');
  // The later post is the one for the branch, and the post on the board doesn't show in the plain
  // circle.
  expect(await newest(secretary)).toBe('只给本支部');
  expect(await newest(admin)).not.toBe('只给本支部');
  const after = await secretary!.counts();
  expect(after.TOPIC_CODE_JDBF - before.TOPIC_CODE_JDBF).toBe(1);
  // Just one more, since the post on the board counts under its own topic.
  expect(after.TOPIC_CODE_HSFX - before.TOPIC_CODE_HSFX).toBe(1);
  await secretary!.ask('PUT', '/api/v1.9/notice/clear?resourceType=TOPIC_CODE_JDBF');
  expect(await secretary!.counts()).toMatchObject({ TOPIC_CODE_JDBF: 0, TOPIC_CODE_HSFX: after.TOPIC_CODE_HSFX });
});

// Without lastId, the new post would push the 20th row onto the second page, leaving 39 different
// ids instead of 40.
test('the next page goes on behind the last row, whatever was posted meanwhile', async () => {
  const member = await user('member');
  const first = await member.timeline();
  await member.ask('POST', '/api/rsMessage/add', { message: '刚刚发布' });
  const lastId = first.records[19].id;
  const second = await member.ask('GET', `/api/rsMessage/pageList?current=2&size=20&pageNo=2&lastId=${lastId}`);
  const ids = [...first.records, ...second.records].map(({ id }: any) => id);
  expect(new Set(ids).size).toBe(40);
  expect(second.records[0].createdAt).toBeLessThanOrEqual(first.records[19].createdAt);
});

test('comments and likes reach whom they answer; only their authors take things back', async () => {
  const [member, secretary] = await Promise.all([user('member'), user('secretary')]);
  const post = () => member.ask('GET', '/api/rsMessage/get?messageId=post-1');
  const { REDSHARE_DISCUSS: comments, REDSHARE_ZAN: likes } = await member.counts();
  const like = (method: string, way: string) =>
    secretary.ask(method, `/api/isPraise/${way}/post-1?type=RS_MESSAGE`, method === 'POST' ? {} : undefined);
  await like('POST', 'like');
  // Sent twice on purpose: the second like must not raise the count again.
  await like('POST', 'like');
  await secretary.ask('POST', '/api/rsDiscuss/add', { content: '好！', messageId: 'post-1', parentId: '' });
  expect(await member.counts()).toMatchObject({ REDSHARE_DISCUSS: comments + 1, REDSHARE_ZAN: likes + 1 });
  await like('DELETE', 'unLike');
  expect(await member.counts()).toMatchObject({ REDSHARE_ZAN: likes });

  // New comments are put at the end, so the last one is what the secretary has just written.
  const { id } = (await post()).discussList.at(-1);
  await member.ask('POST', '/api/rsDiscuss/add', { content: '谢谢', messageId: 'post-1', parentId: id });
  expect((await post()).discussList.at(-1)).toMatchObject({ userName: '林晓雨', toUserName: '周启明' });
  // An exact number, as the answer is the only thing here that concerns the secretary.
  expect((await secretary.counts()).REDSHARE_DISCUSS).toBe(1);
  expect(await member.ask('POST', `/api/rsDiscuss/delete?discussId=${id}`)).toBe('只能删除自己的评论');
  expect(await secretary.ask('POST', '/api/rsMessage/delete', { messageIds: ['post-1'] })).toMatch('只能删除自己');
  await member.ask('POST', '/api/rsMessage/delete', { messageIds: ['post-1'] });
  // The post is gone, so ask returns the refusal in place of the data.
  expect(await post()).toBe('该分享不存在或已删除');
});

test('an old server tells of comments over the socket', async () => {
  const [member, secretary] = await Promise.all([user('member', 'old'), user('secretary', 'old')]);
  // Replaces just the first match, so http becomes ws and https would become wss.
  const socket = new WebSocket(`${member.base.replace('http', 'ws')}/im`);
  const frames: any[] = [];
  // Settles with the first frame, but the listener stays and goes on collecting all later ones.
  const bound = new Promise((resolve) => {
    socket.on('message', (data) => resolve(frames.push(JSON.parse(String(data)))));
  });
  socket.on('open', () => socket.send(JSON.stringify({ cmd: 92, seq: 'bind', token: member.token })));
  // Nothing is posted before the server has answered, or a frame could be sent while the socket
  // isn't bound yet.
  await bound;
  await secretary.ask('POST', '/api/isPraise/like/post-1?type=RS_MESSAGE', {});
  // Must listen before the comment is sent, as the frame may arrive before the HTTP reply. The
  // collecting listener was added earlier and runs first, so the frame is in the list when this
  // settles.
  const told = new Promise((resolve) => socket.once('message', resolve));
  await secretary.ask('POST', '/api/rsDiscuss/add', { content: '好！', messageId: 'post-1', parentId: '' });
  await told;
  const notices = frames.filter(({ cmd }) => cmd === 6);
  // The list must match in length too, so this also shows that the like sent no such frame.
  expect(notices).toMatchObject([{ topicCode: 'TOPIC_CODE_RS_DISCUSS' }]);
  expect(JSON.parse(notices[0].intro)).toMatchObject({ userName: '周启明', content: '好！', msg_id: 'post-1' });
  socket.close();
});
