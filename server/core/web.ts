import { createReadStream, statSync } from 'node:fs';
import http, { type IncomingMessage, type ServerResponse } from 'node:http';
import path from 'node:path';
import type { Duplex } from 'node:stream';
import { customers } from './world';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.mp4': 'video/mp4',
  '.mov': 'video/quicktime',
  '.webm': 'video/webm',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.pdf': 'application/pdf',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

const ownPaths = ['/dev', '/update', '/speech', '/map', ...customers.map(({ path }) => path)];

/** Whether the server itself answers at an address; all others are the app's, and so is /dev/components. */
export const isOwn = (url = '/'): boolean =>
  !url.startsWith('/dev/components') && ownPaths.includes(`/${url.split(/[/?#]/)[1]}`);

/** What a file's extension says about it. */
export const typeOf = (extension: string): string => types[extension] ?? 'application/octet-stream';

/** Of files that users name or bring: as a page or a drawing they would run as the app, and read the login. */
export const fileHeaders = (type: string): Record<string, string> => ({
  'content-type': type,
  ...(/html|svg/.test(type) && { 'content-security-policy': 'sandbox' }),
});

const isFile = (file: string) => statSync(file, { throwIfNoEntry: false })?.isFile() ?? false;

/** The built app: its files, and its first page for every address inside it. */
export function serveFiles(folder: string) {
  const root = path.resolve(folder);
  return (request: IncomingMessage, response: ServerResponse): void => {
    const end = (status: number, text: string) =>
      response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);
    let name: string;
    try {
      name = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
      if (name.includes('\0')) throw new Error('No file has such a name');
    } catch {
      return void end(400, 'Bad address');
    }
    let file = path.join(root, name);
    if (!file.startsWith(root + path.sep) || !isFile(file)) {
      if (path.extname(name)) return void end(404, 'Not found'); // a file; pages have no ending
      file = path.join(root, 'index.html');
      if (!isFile(file)) return void end(404, 'The web app is not built yet: npm run build:web');
    }
    const kind = path.extname(file);
    response.writeHead(200, {
      'content-type': typeOf(kind),
      'content-length': statSync(file).size,
      // What the build puts into these folders carries a digest in its name.
      'cache-control': /^\/(_expo|assets)\//.test(name) ? 'max-age=31536000' : 'no-cache',
    });
    if (request.method === 'HEAD') response.end();
    else createReadStream(file).pipe(response);
    return undefined;
  };
}

/** Hands everything on to the Metro bundler as it came, so that it can refuse what other websites ask for. */
export function passTo(port: number) {
  const options = ({ method, url, headers }: IncomingMessage) => ({
    host: '127.0.0.1',
    port,
    method,
    path: url,
    headers,
  });

  const request = (incoming: IncomingMessage, response: ServerResponse): void => {
    const onward = http.request(options(incoming), (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(response);
    });
    onward.on('error', () => {
      if (!response.headersSent) response.writeHead(502, { 'content-type': 'text/plain; charset=utf-8' });
      response.end('Not up yet');
    });
    response.on('close', () => onward.destroy());
    incoming.pipe(onward);
  };

  const upgrade = (incoming: IncomingMessage, socket: Duplex, head: Buffer): void => {
    const onward = http.request(options(incoming));
    onward.on('upgrade', (answer, other, first) => {
      const lines = [`HTTP/1.1 101 ${answer.statusMessage}`];
      for (let index = 0; index < answer.rawHeaders.length; index += 2) {
        lines.push(`${answer.rawHeaders[index]}: ${answer.rawHeaders[index + 1]}`);
      }
      socket.write(`${lines.join('\r\n')}\r\n\r\n`);
      if (first.length) socket.write(first);
      if (head.length) other.write(head);
      other.pipe(socket).pipe(other);
      other.on('error', () => socket.destroy());
      socket.on('error', () => other.destroy());
    });
    onward.on('response', () => socket.destroy());
    onward.on('error', () => socket.destroy());
    onward.end();
  };
  return { request, upgrade };
}
