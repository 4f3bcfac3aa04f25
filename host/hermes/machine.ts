// What the stand-in host finds in Node and not in Hermes, above all a clock and a way to the server. The build puts these
// in the place of the globals, which belong to the app here.
import { makeClock } from '../clock.ts';

/** Hermes' own: runs when all else is done, and knows no time. */
const soon: (run: () => void) => void = globalThis.setTimeout;
declare const print: (line: string) => void;

const asked = new Map<number, (reply?: Reply) => void>();
let questions = 0;

const { go, ...clock } = makeClock(soon, () => asked.size > 0);
export const { setTimeout, setInterval, setImmediate, clearTimeout, clearInterval, clearImmediate, performance } =
  clock;
export const queueMicrotask = (run: () => void): void => void Promise.resolve().then(run);

const began = Date.now();
Date.now = () => Math.round(began + performance.now());

export interface Reply {
  status: number;
  url: string;
  headers: [string, string][];
  body: string;
}

/** Says something to Node, which reads all that is printed. */
export const tell = (what: object): void => print(`@@${JSON.stringify(what)}`);

export const fetch = (url: string, options: object) =>
  new Promise((resolve, reject) => {
    asked.set(++questions, (reply) =>
      reply
        ? resolve({ ...reply, headers: new Map(reply.headers), text: async () => reply.body })
        : reject(new Error('Nobody there')),
    );
    tell({ question: questions, url, options });
  });

/** Nothing is ever given up: what waits for the server finds no time passed. */
export class AbortController {
  abort(): void {}
}

export class URL {
  readonly host?: string;
  constructor(address: string) {
    this.host = address.split('/')[2];
  }
}

/** Node calls these by name. */
Object.assign(globalThis, {
  answer(question: number, reply?: Reply) {
    const take = asked.get(question)!;
    asked.delete(question);
    take(reply);
    go();
  },
});
