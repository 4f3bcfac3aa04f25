// The speech client of our pages, with a voice and a service that do as they are told.
import fs from 'node:fs';

/**
 * One request for speech as the script has sent it. `answer` ends it with a status and a content
 * type, and `aborted` tells whether the script gave it up.
 */
interface Request {
  text: string;
  answer: (status: number, type?: string) => Promise<void>;
  aborted: boolean;
}
let requests: Request[];
let voice: { playing: boolean; volume: number; onended(): void; play(): Promise<void>; pause(): void };
let btts: (options: object) => () => void;
/**
 * Resolves after the promise callbacks that are already waiting, so the script's next steps have
 * run.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  requests = [];
  voice = {
    playing: false,
    volume: 1,
    onended() {},
    async play() {
      this.playing = true;
    },
    pause() {
      this.playing = false;
    },
  };
  // Every `Audio` that the script creates is this same object, so a test can watch the playback
  // and end it.
  const Audio = jest.fn(() => voice);
  const XMLHttpRequest = class {
    status = 0;
    response: unknown = null;
    onloadend = () => {};
    own!: Request;
    open() {}
    setRequestHeader() {}
    send(body: string) {
      const answer = async (status: number, type = '') => {
        Object.assign(this, { status, response: { type } });
        this.onloadend();
        await settle();
      };
      // Expects the text first and then the token from `read`; a body of another form throws here.
      // A bare `&` would end the match, so `一 & 二` comes out whole only if it was escaped.
      this.own = { text: decodeURIComponent(/^tex=([^&]*)&tok=key&/.exec(body)![1]!), answer, aborted: false };
      requests.push(this.own);
    }
    abort() {
      this.own.aborted = true;
    }
  };
  const window = {} as { btts: typeof btts };
  const URL = { createObjectURL: () => 'blob:', revokeObjectURL() {} };
  const script = fs.readFileSync('assets/reader/tts.js', 'utf8');
  // eslint-disable-next-line typescript/no-implied-eval
  new Function('window', 'Audio', 'XMLHttpRequest', 'URL', script)(window, Audio, XMLHttpRequest, URL);
  btts = window.btts;
});

function read(...texts: string[]) {
  const heard: string[] = [];
  const onStop = jest.fn();
  const stop = btts({
    url: '',
    token: 'key',
    volume: 0.3,
    // Gives 0 once the texts are used up, which tells the script that nothing follows.
    nextText: () => texts.length && { text: texts.shift() },
    onSentence: ({ text }: { text: string }) => heard.push(text),
    onStop,
  });
  return { heard, onStop, stop };
}
const asked = () => requests.map(({ text }) => text);

test('speaks in order, and fetches some sentences ahead once the first is there', async () => {
  const long = '很'.repeat(40);
  const { heard, onStop } = read('一 & 二', '三', long, '四');
  expect(asked()).toEqual(['一 & 二']);
  await requests[0]!.answer(200, 'audio/mp3');
  // `四` isn't asked for yet: fetching ahead has a limit.
  expect(asked()).toEqual(['一 & 二', '三', long]);
  expect(voice).toMatchObject({ playing: true, volume: 0.3 });

  await requests[2]!.answer(200, 'audio/mp3'); // before the one that is heard first
  voice.onended();
  await settle();
  // `long` is there already but has to wait for `三`, whose reply is still missing.
  expect(heard).toEqual(['一 & 二']);
  await requests[1]!.answer(200, 'audio/mp3');
  expect(heard).toEqual(['一 & 二', '三']);
  voice.onended();
  await settle();
  await requests[3]!.answer(200, 'audio/mp3');
  voice.onended();
  await settle();
  // The end of `long` has started `四`, so the reading isn't over. One more `onended` finishes it,
  // and `onStop` gets no error.
  expect(onStop).not.toHaveBeenCalled();
  voice.onended();
  await settle();
  expect(heard).toEqual(['一 & 二', '三', long, '四']);
  expect(onStop.mock.calls).toEqual([[undefined]]);
});

test('is silent at once when stopped, and when something else is read', async () => {
  const first = read('一', '二');
  await requests[0]!.answer(200, 'audio/mp3');
  first.stop();
  expect(voice.playing).toBe(false);
  expect(requests[1]!.aborted).toBe(true);

  const second = read('三');
  const third = read('四');
  // Request 2 belongs to `second`, which `third` has replaced, so it isn't heard; request 3 is
  // played.
  await requests[2]!.answer(200, 'audio/mp3');
  await requests[3]!.answer(200, 'audio/mp3');
  first.stop(); // no longer its voice
  expect(voice.playing).toBe(true);
  expect([first.heard, second.heard, third.heard]).toEqual([['一'], [], ['四']]);
  expect(first.onStop).not.toHaveBeenCalled();
  expect(second.onStop).not.toHaveBeenCalled();
});

// In each row the first sentence is there and the second fails. Status 0 is what a request has
// when no response came.
test.each([
  ['no connection, or no answer in time', 0, '', 'Network request failed'],
  ['an error text', 200, 'application/json', '语音合成失败，请稍后重试'],
  ['an error page', 502, 'text/html', '语音合成失败，请稍后重试'],
])('ends with a message after %s', async (_case, status, type, message) => {
  const { heard, onStop } = read('一', '二', '三');
  await requests[0]!.answer(200, 'audio/mp3');
  await requests[1]!.answer(status, type);
  expect(onStop).not.toHaveBeenCalled(); // what is heard is heard to its end
  voice.onended();
  await settle();
  expect(onStop.mock.calls).toEqual([[new Error(message)]]);
  expect(heard).toEqual(['一']);
});
