import http from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { Hono, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import * as app from './app';
import * as activities from './app/InnerActivity';
import * as live from './app/Live';
import * as taskManagement from './app/taskManagement';
import * as campaign from './campaign';
import * as community from './community';
import { createControls, type Orders, type Views } from './core/controls';
import { customerServer, type Area } from './core/routes';
import { isOwn, serveFiles } from './core/web';
import { customers, World } from './core/world';
import * as dev from './dev';
import * as dues from './dues';
import * as information from './information';
import * as interaction from './interaction';
import { createSockets } from './interaction/messaging';
import * as login from './login';
import * as meeting from './meeting';
import * as members from './members';
import * as mine from './mine';
import * as office from './office';
import { mapServer } from './outside/map';
import { speechServer } from './outside/speech';
import { updateServer } from './outside/update';
import * as party from './party';
import * as shared from './shared';
import * as study from './study';

/** Every feature area: its folder lists the functions that add its routes, and what tests may steer and see there. */
const areas: { default: Area[]; orders?: Orders; views?: Views }[] = [
  login,
  // The channels of these three have lists of their own, which stand before the list of any channel, in `information`.
  party,
  study,
  campaign,
  members,
  mine,
  app,
  activities,
  live,
  meeting,
  information,
  interaction,
  shared, // files of a task stand before the task itself
  taskManagement,
  dues,
  office,
  community,
  dev,
];

/** Other websites that are open in the same browser can read nothing here; what steers the server they can't call either. */
const ownOnly: MiddlewareHandler = (c, next) => {
  const { origin, host } = c.req.header();
  return !origin || origin === `http://${host}` ? next() : Promise.resolve(c.text('Not for other websites', 403));
};

export interface ServerOptions {
  /** 0 takes a free one. */
  port?: number;
  /** Folder of the built web app. */
  web?: string;
  /** Records are sent just as they are held, for who compares whole ones (see core/awkward.ts). */
  tidy?: boolean;
  /** Who is signed in, token by token, under each customer's number. */
  logins?: Map<string, World['sessions']>;
}

/** The update server, the customers' servers, their messaging and the app itself, at one address on this machine. */
export async function startServer(options: ServerOptions = {}) {
  const { port = 8090, web = 'dist/web', tidy, logins = new Map() } = options;
  const worlds = new Map<string, World>();
  const worldOf = (cid: string) => worlds.get(cid)!;
  const sockets = createSockets(worldOf);
  const begin = () => {
    for (const customer of customers) {
      const { cid } = customer;
      if (!logins.has(cid)) logins.set(cid, new Map());
      const tell = (userIds: string[], frame: object) => sockets.tell(cid, userIds, frame);
      worlds.set(cid, new World(customer, logins.get(cid), tell));
    }
  };
  begin();
  const prefixes = ['/update', '/speech', '/map', ...customers.map((customer) => customer.path)];
  const controls = createControls(prefixes, { sockets, reset: begin });

  for (const { orders = {}, views = {} } of areas) {
    for (const [name, act] of Object.entries(orders)) {
      controls.routes.post(`/${name}`, async (c) => {
        const { cid = '1001', ...wishes } = await c.req.json();
        act(worldOf(cid), wishes);
        return c.json({ success: true });
      });
    }
    for (const [name, show] of Object.entries(views)) {
      controls.routes.get(`/${name}`, (c) => show(c, [...worlds.values()]));
    }
  }

  const app = new Hono();
  app.use('/speech/*', cors()); // the reader's own page asks for it, which has no origin
  app.use('/dev/*', ownOnly);
  app.use(controls.watch);
  app.route('/dev', controls.routes);
  app.route('/update', updateServer());
  app.route('/speech', speechServer());
  app.route('/map', mapServer());
  const routes = areas.flatMap((area) => area.default);
  for (const { cid, path } of customers) {
    const service = customerServer(routes, () => worldOf(cid), tidy);
    app.route(path, service);
  }

  const own = getRequestListener(app.fetch, { overrideGlobalObjects: false });
  const files = serveFiles(web);

  const server = http.createServer((request, response) => {
    if (isOwn(request.url)) void own(request, response);
    else files(request, response);
  });
  const connections = new Set<Socket>();
  server.on('connection', (socket) => {
    connections.add(socket);
    socket.on('close', () => connections.delete(socket));
  });
  server.on('upgrade', (request, socket, head) => {
    socket.on('error', () => socket.destroy());
    const customer = customers.find(({ path }) => request.url?.split('?')[0] === `${path}/im`);
    if (customer) sockets.accept(customer.cid, request, socket, head);
    else socket.destroy();
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, '127.0.0.1', resolve);
  });
  const taken = (server.address() as AddressInfo).port;
  return {
    port: taken,
    address: `http://localhost:${taken}`,
    stop: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        for (const connection of connections) connection.destroy();
      }),
  };
}
