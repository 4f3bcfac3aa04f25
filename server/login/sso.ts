/*
 * Plays the customer's sign-in page and turns a sign-in there into a login of the app. /sso/login
 * checks the service, knows the browser by its cookie or asks for name and password, and redirects
 * to /sso/done with a ticket. The app posts that ticket to /api/auth/sso and gets a normal login
 * result. Tickets, browsers and tokens are kept in the sso state, which lets the app's logout tell
 * whether there is a sign-on to end as well.
 */
import { randomUUID } from 'node:crypto';
import type { SsoSetting } from '../../src/container/login/api';
import type { LoginResult } from '../../src/core/profile';
import { people } from '../core/people';
import { need, Refusal, type Routes } from '../core/routes';
import { signOut } from '../core/sessions';
import { minute, seed, type World } from '../core/world';
import { signedIn, userWith } from './login';

/**
 * Made by issue once the user is known, and removed by the first attempt to exchange it.
 */
interface Ticket {
  userId: string;
  /** Only this service may exchange it. */
  service: string;
  expires: number;
}

/** The customer's own sign-in page, as far as its server knows of it. */
export const sso = seed('sso', () => ({
  /** Whether the app must sign its users in there. */
  on: false,
  tickets: new Map<string, Ticket>(),
  /** Browsers that are signed in there, by their cookie. */
  browsers: new Map<string, string>(),
  /** Logins of the app that began there, and so end there too. */
  tokens: new Set<string>(),
}));

const cookie = 'sso';
/**
 * The name must stand at the start or after a semicolon and space, so a cookie called mysso
 * doesn't match. Without the cookie the result is a text that no browser is filed under, and the
 * form is shown.
 */
const cookieOf = (header = '') => new RegExp(`(?:^|; )${cookie}=([\\w-]+)`).exec(header)?.[1] ?? '';

/**
 * Single quotes stay as they are, so the result belongs between tags or inside double quotes only.
 */
const html = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
/**
 * content goes in as markup, just as it stands. Text from elsewhere has to pass through html
 * first, as in form.
 */
const page = ({ customer }: World, content: string) => `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>统一身份认证</title>
<style>
body{margin:0;padding:48px 28px;font:16px/1.6 sans-serif;color:#24324a;background:#f2f5fa}
h1{margin:0 0 4px;font-size:22px}p{margin:0 0 28px;color:#6b7890}
input,button{box-sizing:border-box;width:100%;height:46px;margin-bottom:14px;padding:0 12px;border-radius:6px;font-size:16px}
input{border:1px solid #cdd6e4;background:#fff}button{border:0;background:#2457a6;color:#fff}
.wrong{color:#c62828}
</style>
<h1>${html(customer.name)}</h1><p>统一身份认证</p>${content}</html>`;

/**
 * The form names no action, so it posts to the address it was loaded from and the service in the
 * query reaches the POST route too.
 */
const form = (wrong = '') => `<form method="post">
<input name="loginName" placeholder="工号或登录名" aria-label="工号或登录名" autocapitalize="none" autocomplete="username">
<input name="password" type="password" placeholder="认证密码" aria-label="认证密码" autocomplete="current-password">
<button>认证并登录</button><p class="wrong" role="alert">${html(wrong)}</p></form>`;

/**
 * A service that already has a query gets the ticket after an ampersand, one without gets it after
 * a question mark.
 */
const withTicket = (service: string, ticket: string) =>
  `${service}${service.includes('?') ? '&' : '?'}ticket=${encodeURIComponent(ticket)}`;

export function singleSignOn({ post, open }: Routes): void {
  // The %s marks the place for the service, and url is the one value that serviceOf lets through
  // there.
  open.get<SsoSetting>('/api/setting/sso', ({ world, address }) => ({
    ssoUrl: `${address}/sso/login?service=%s`,
    customizeHandle: sso(world).on,
    url: `${address}/sso/done`,
  }));

  const issue = (world: World, userId: string, service: string) => {
    const ticket = `ST-${randomUUID()}`;
    sso(world).tickets.set(ticket, { userId, service, expires: Date.now() + minute });
    return withTicket(service, ticket);
  };
  /** Tickets go to this server's own page only. */
  const serviceOf = (query: (name: string) => string, address: string) => {
    const service = query('service');
    // The whole text has to match: an added query or a slash at the end is refused.
    if (service !== `${address}/sso/done`) throw new Refusal('未登记的应用', 400);
    return service;
  };

  open.get('/sso/login', ({ world, query, address, c }) => {
    const service = serviceOf(query, address);
    // A browser that signed in here before gets a new ticket at once, without the form.
    const userId = sso(world).browsers.get(cookieOf(c.req.header('cookie')));
    return userId ? c.redirect(issue(world, userId, service)) : c.html(page(world, form()));
  });
  open.post('/sso/login', ({ world, query, address, body, c }) => {
    const service = serviceOf(query, address);
    // The form arrives as URL-encoded text. A missing password reads as null, for which userWith
    // finds no one.
    const typed = new URLSearchParams(String(body));
    const user = userWith(world, typed.get('loginName'), typed.get('password'));
    if (!user) return c.html(page(world, form('工号或密码不正确')));
    const browser = randomUUID();
    sso(world).browsers.set(browser, user.id);
    // Path limits the cookie to this customer's sign-on pages and HttpOnly hides it from scripts.
    // With no expiry given, it lasts for the browser's session.
    c.header('set-cookie', `${cookie}=${browser}; Path=${world.customer.path}/sso; HttpOnly; SameSite=Lax`);
    // 303 has the browser fetch the next page with GET instead of posting the password again.
    return c.redirect(issue(world, user.id, service), 303);
  });
  open.get('/sso/done', ({ world, c }) => c.html(page(world, '<p>认证成功，正在返回应用……</p>')));
  open.get('/sso/logout', ({ world, query, address, c }) => {
    // Here the service is the bare server address, not the /sso/done page that the login asks for.
    if (query('service') !== address) throw new Refusal('未登记的应用', 400);
    sso(world).browsers.delete(cookieOf(c.req.header('cookie')));
    return c.html(page(world, '<p>已退出登录</p>'));
  });

  open.post<LoginResult>('/api/auth/sso', ({ world, body, c }) => {
    const { ticket } = need(body, 'ticket');
    const { tickets, tokens } = sso(world);
    const issued = tickets.get(ticket);
    // Removed before the checks, so a failed exchange uses the ticket up as well.
    tickets.delete(ticket);
    // A browser lets no script write this header: there it names the app's page, which has the same origin.
    const from = c.req.header('referer') ?? '';
    // The ticket's service must begin with the origin of the page that the header names. A missing
    // or unreadable header is replaced by a space, with which no service begins, so the exchange
    // is refused.
    const rightService = issued?.service.startsWith(URL.canParse(from) ? new URL(from).origin : ' ');
    if (!issued || !rightService || issued.expires < Date.now()) throw new Refusal('参数校验失败');
    const result = signedIn(
      world,
      people(world).all.find(({ id }) => id === issued.userId)!,
    );
    // Remembered for logout, which treats these logins differently from those by password.
    tokens.add(result.token);
    return result;
  });

  /** Answers the address that ends the sign-on too, where there is one. */
  post<string>('/api/auth/logout', ({ world, address, c }) => {
    const token = c.req.header('authorization') ?? '';
    signOut(world, token);
    // delete tells whether the token was in the set. If so, the app gets the logout address, open
    // at the end for the service parameter; otherwise it gets an empty text.
    return sso(world).tokens.delete(token) ? `${address}/sso/logout?` : '';
  });
}
