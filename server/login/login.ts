/*
 * Signs users in by name and password, and serves the public key, facts about the server and the
 * agreements. Texts locked with that key are opened by unlock, which readPassword uses for a
 * single password and credentials for a whole login. userWith then finds the account, and signedIn
 * gets the token and shapes the answer. The logins by SMS code and by ticket end in signedIn too,
 * so the app gets the same kind of result from each.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import type { UserAgreement } from '../../src/container/login/api';
import type { LoginResult } from '../../src/core/profile';
import type { ServerInfo } from '../../src/core/serverVersion';
import { people, type Person } from '../core/people';
import { Refusal, type Routes } from '../core/routes';
import { signIn } from '../core/sessions';
import type { World } from '../core/world';

/**
 * Filled by keys on first use and then kept, because a text locked with the public half opens only
 * with the private half of the same pair.
 */
let pair: ReturnType<typeof makePair> | undefined;
/**
 * 2048 bits make blocks of 256 bytes, so one locked text has to fit into that together with its
 * filling.
 */
const makePair = () => generateKeyPairSync('rsa', { modulusLength: 2048 });
/** One for the life of the process. */
const keys = () => (pair ??= makePair());

/** What the app put under the server's key. Node refuses to take the filling away itself. */
export function unlock(text: string): string {
  // Without padding handling the whole block comes back: a 0, a 2, filling bytes that aren't zero,
  // a 0 and then the text.
  const block = privateDecrypt(
    { key: keys().privateKey, padding: constants.RSA_NO_PADDING },
    Buffer.from(text, 'base64'),
  );
  // The first zero after the two leading bytes ends the filling. It can't rightly come before
  // index 10, as bytes 2 to 9 are the eight filling bytes required at least. If there is no zero,
  // indexOf gives -1 and the same test catches it.
  const end = block.indexOf(0, 2);
  if (block[0] !== 0 || block[1] !== 2 || end < 10) throw new Error('Not a text for this key');
  return block.subarray(end + 1).toString('utf8');
}

/** Passwords come locked from servers that publish a key, else as typed. */
export function readPassword(world: World, text: string): string {
  try {
    return world.customer.hasKey ? unlock(text) : text;
  } catch {
    // What can't be unlocked is taken as typed, so a plain password also works on a server that
    // has a key.
    return text;
  }
}

/** Accounts without a password can't be signed in to. */
export const userWith = (world: World, loginName?: string | null, password?: string | null): Person | undefined =>
  people(world).all.find((person) => password && person.loginName === loginName && person.password === password);

/**
 * Checks nothing itself: the caller must have settled who the user is, by password, code or
 * ticket.
 */
export const signedIn = (world: World, user: Person): LoginResult => ({
  token: signIn(world, user),
  id: user.id,
  loginName: user.loginName,
  userName: user.userName,
  avatar: user.avatar,
  weakFlag: false,
});

/**
 * A login comes either as plain fields or as one locked JSON text in authWord. If that text can't
 * be opened or parsed, the empty object makes userWith find no one, and the login is refused like
 * one with a wrong password.
 */
function credentials(body: any): { loginName?: string; password?: string } {
  if (!body?.authWord) return body;
  try {
    return JSON.parse(unlock(body.authWord));
  } catch {
    return {};
  }
}

/**
 * Read by both the list in /api/sys/info and the loop that gives each url its page, so a new entry
 * shows up in both.
 */
const agreements: (UserAgreement & { text: string[] })[] = [
  {
    name: '用户服务协议',
    url: '/storage/agreement/service.html',
    text: [
      '本应用为所在单位的党员、入党积极分子和党务工作者提供学习、活动和党务办理服务。',
      '账号由所在单位统一开通，仅限本人使用。请妥善保管登录密码，发现异常请及时联系管理员。',
      '请勿在应用内发布涉密信息、他人隐私或与工作学习无关的内容。',
    ],
  },
  {
    name: '隐私政策',
    url: '/storage/agreement/privacy.html',
    text: [
      '我们仅为提供服务而使用您的姓名、联系方式、所在组织和学习活动记录。',
      '相机、相册、位置和通知权限只在您使用相应功能时申请，您可以随时在系统设置中关闭。',
      '您的信息保存在所在单位的服务器上，不会提供给无关的第三方。',
    ],
  },
];

const agreementPage = ({
  name,
  text,
}: (typeof agreements)[number]) => `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${name}</title>
<body style="margin:0;padding:20px;font:16px/1.8 sans-serif;color:#333"><h1 style="font-size:20px">${name}</h1>
${text.map((line, index) => `<p>${index + 1}. ${line}</p>`).join('\n')}</body></html>`;

export function login({ get, open }: Routes): void {
  open.get('/storage/public/public.json', ({ world, c }) => {
    if (!world.customer.hasKey) return c.json({ success: false, errorMsg: '文件不存在' }, 404);
    // This is the content of a PEM public key without its header and footer lines.
    return c.json({ data: keys().publicKey.export({ type: 'spki', format: 'der' }).toString('base64') });
  });

  open.post<LoginResult>('/api/auth/login', ({ world, body }) => {
    const { loginName, password } = credentials(body);
    const user = userWith(world, loginName, password);
    if (!user) throw new Refusal('参数校验失败');
    return signedIn(world, user);
  });

  open.get<ServerInfo | string>('/api/sys/info', ({ world, query }) => {
    // The list goes out as JSON text, not as an array, so the receiver has to parse it once more.
    if (query('key') === 'user.agreement') return JSON.stringify(agreements.map(({ name, url }) => ({ name, url })));
    return { devVer: world.customer.version, name: world.customer.name, ts: Date.now() };
  });

  for (const agreement of agreements) open.get(agreement.url, ({ c }) => c.html(agreementPage(agreement)));

  get<boolean>('/api/auth/compulsory/auth', () => false);
}
