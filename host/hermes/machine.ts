// What the stand-in host finds in Node and not in Hermes, above all a clock and a way to the server. The build puts these
// in the place of the globals, which belong to the app here.
//
// Time never has to be waited for: when all is done for now, it is the moment of the next timer. It stands while the
// server is asked.

interface Timer {
  at: number;
  run: () => void;
  every?: number;
}

/** Hermes' own: runs when all else is done, and knows no time. */
const soon: (run: () => void) => void = globalThis.setTimeout;
declare const print: (line: string) => void;

let now = 0;
let timers: Timer[] = [];
let isTurning = false;
const asked = new Map<number, (reply?: Reply) => void>();
let questions = 0;

function turn(): void {
  if (isTurning) return;
  isTurning = true;
  soon(() => {
    isTurning = false;
    if (asked.size || !timers.length) return;
    const timer = timers.reduce((first, other) => (other.at < first.at ? other : first));
    clearTimeout(timer);
    now = Math.max(timer.at, now + 0.1); // whatever calls itself again at once can't hold the clock
    if (timer.every !== undefined) timers.push(Object.assign(timer, { at: now + timer.every }));
    turn();
    timer.run();
  });
}

function add(run: Function, wait: number, rest: unknown[], every?: number): Timer {
  const timer = { at: now + Math.max(0, wait || 0), run: () => run(...rest), every };
  timers.push(timer);
  turn();
  return timer;
}

export const setTimeout = (run: Function, wait = 0, ...rest: unknown[]) => add(run, wait, rest);
export const setInterval = (run: Function, wait = 0, ...rest: unknown[]) => add(run, wait, rest, Math.max(1, wait));
export const setImmediate = (run: Function, ...rest: unknown[]) => add(run, 0, rest);
export const clearTimeout = (timer?: Timer): void => {
  timers = timers.filter((other) => other !== timer);
};
export { clearTimeout as clearInterval, clearTimeout as clearImmediate };
export const queueMicrotask = (run: () => void): void => void Promise.resolve().then(run);
export const performance = { now: () => now };

const began = Date.now();
Date.now = () => began + now;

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
      reply ? resolve({ ...reply, text: async () => reply.body }) : reject(new Error('Nobody there')),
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
    turn();
  },
});
