/*
 * Checks which taps are dropped and which may act but send nothing, when they closely follow
 * another tap, an answer or something sent. The first tests give each tap a timestamp and expect
 * takeTap itself to refuse. Those on slow taps move a fake clock instead: there takeTap accepts
 * every tap, and isUnread, asked straight afterwards, tells whether sending is held back. Controls
 * are plain objects that a test moves through their y or removes by setting the ref to null.
 */
import { Dimensions } from 'react-native';
import { heldBack, isAfterYes, isUnread, noteAnswer, noteSeen, noteSent, takeTap, watchControl } from './tapGuard';

/** Something that can be pressed, with its upper edge there. */
function control(y: number, layer = 'page') {
  // The rectangle reads y when it is asked, so a test that changes y moves the control.
  const view = { y, textContent: '', getBoundingClientRect: () => ({ x: 0, y: view.y, width: 100 }) as DOMRect };
  const ref = { current: view as typeof view | null };
  watchControl(ref, layer);
  return ref;
}
type Control = ReturnType<typeof control>;

let begin = 0;
beforeEach(() => {
  // Taps of the test before must lie too far back to pass for the first half of a double tap.
  begin += 10_000;
});
/** Whether a tap so many milliseconds after the first does anything. */
const tap = (on: Control, later = 0, { pageY = 200, words = '' } = {}) =>
  takeTap(on, words, { pageX: 100, pageY, timestamp: begin + later });

test('quick taps on neighbours all count', () => {
  const [five, eight] = [control(150), control(200)];
  // Five taps at one point, 120 ms apart, the last at 480 ms: speed and place alone must not
  // refuse a tap when both controls have stood there from the start.
  expect([five, eight, five, five, eight].map((key, place) => tap(key, place * 120))).not.toContain(false);
});

// Each row changes the screen after the first tap and returns the control that the second one
// hits.
test.each<[string, (first: Control, second: Control) => Control]>([
  ['has opened', () => control(200)],
  [
    'has uncovered as it went',
    (first, second) => {
      first.current = null;
      return second;
    },
  ],
  [
    'has moved under the finger',
    (_first, second) => {
      // From 244 up to 180, where the first control has its edge.
      second.current!.y -= 64;
      return second;
    },
  ],
])('the second half of a double tap does nothing to what the first %s', (_name, change) => {
  const [first, second] = [control(180), control(244)];
  expect(tap(first)).toBe(true);
  const hit = change(first, second);
  // Handled 3 seconds late, the tap is still refused, because its own timestamp says 150 ms.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3000); // a slow phone hears of it late
  expect(tap(hit, 150)).toBe(false);
  now.mockRestore();
  expect(tap(hit, 300)).toBe(false); // nor does the third of three
  // 100 below the first tap, the same control reacts although only 400 ms have passed.
  expect(tap(hit, 400, { pageY: 300 })).toBe(true); // far from it, it is meant
});

test('a control that does something else by then is another one', () => {
  const button = control(180);
  expect(tap(button, 0, { words: '下一题' })).toBe(true);
  expect(tap(button, 200, { words: '下一题' })).toBe(true);
  // Same button and same pace as the tap before; only the words differ. The tap at 1200 ms, a
  // second after the last one that counted, goes through.
  expect(tap(button, 400, { words: '提交' })).toBe(false);
  expect(tap(button, 1200, { words: '提交' })).toBe(true);
});

test('nor does the second half press what the dialog lay over that the first has closed', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1000);
  const below = control(180);
  noteAnswer();
  now.mockReturnValue(1150);
  expect(tap(below)).toBe(false);
  // The answer was noted at 1000: 150 ms after it a tap is refused, 400 ms after it one counts.
  now.mockReturnValue(1400);
  expect(tap(below, 250)).toBe(true);
  // The time since the answer is negative now, which must not block taps until the clock has
  // caught up.
  now.mockReturnValue(-3_600_000); // somebody has set the phone's clock back
  expect(tap(below, 1000)).toBe(true);
  now.mockRestore();
});

describe('a slow second tap', () => {
  // This clock starts 1000 seconds later for each test. Steps of 10 seconds would not do: the
  // popup test alone runs for 13.7.
  beforeEach(() => jest.useFakeTimers({ now: 100 * begin })); // long after the taps of the test before
  afterEach(() => jest.useRealTimers());

  /** Whether a tap at the same spot, so much later, may send something; it does other things in any case. */
  const sends = (on: Control, later: number, words = '', pageY = 200) => {
    // Time passes before the tap, so "later" counts from the previous step, not from the first
    // tap.
    jest.advanceTimersByTime(later);
    expect(takeTap(on, words, { pageX: 100, pageY })).toBe(true);
    return !isUnread();
  };

  test('sends nothing with what the first has opened, until that can have been read', () => {
    expect(sends(control(180), 5000)).toBe(true);
    jest.advanceTimersByTime(900); // the page takes its time
    const opened = control(200);
    // These three taps come 1000, 1100 and 1700 ms after the control has opened.
    expect(sends(opened, 1000)).toBe(false);
    expect(sends(opened, 100)).toBe(false);
    expect(sends(opened, 600)).toBe(true);
  });

  test('nor with what the first has uncovered', () => {
    const [first, below] = [control(180), control(244)];
    expect(sends(first, 5000)).toBe(true);
    first.current = null;
    below.current!.y = 200;
    // The finger's 151 lies 49 above the control's edge and above the first tap, and still has to
    // count as the same spot.
    expect(sends(below, 1500, '', 151)).toBe(false); // the page's window begins below a high status bar
    expect(sends(below, 1300)).toBe(true);
  });

  test('holds what a popup has uncovered back once, and not for ever from who taps it quickly', () => {
    const [save, done] = [control(180), control(180, 'popup')];
    expect(sends(done, 5000)).toBe(true);
    done.current = null;
    expect(sends(save, 600)).toBe(false);
    expect(sends(save, 600)).toBe(false); // he hasn't even seen what he hits
    expect(sends(save, 700)).toBe(true);

    const again = control(180, 'popup');
    expect(sends(again, 5000)).toBe(true);
    again.current = null;
    expect(sends(save, 600)).toBe(false);
    // These fall 1000, 1400 and 1800 ms after the tap on the popup. The last one sends although it
    // follows quickly, so a tap held back must not start the wait anew.
    expect([400, 400, 400].map((later) => sends(save, later))).toEqual([false, false, true]);
  });

  test('sends nothing where a busy phone has heard of it late', () => {
    const [first, below] = [control(180), control(180, 'popup')];
    expect(sends(first, 5000)).toBe(true);
    const began = Date.now();
    // The clock jumps 2500 ms at once, while the taps say 600 and 1200: the wait is measured by
    // when the finger came down.
    jest.advanceTimersByTime(2500);
    const held = [600, 1200].map((later) => {
      takeTap(below, '', { pageX: 100, pageY: 200, timestamp: began + later });
      return isUnread();
    });
    expect(held).toEqual([true, true]);
  });

  test('nor does a third one with what has moved under the finger or does something else', () => {
    const [row, next] = [control(180), control(244)];
    expect(sends(row, 5000)).toBe(true);
    row.current = null;
    next.current!.y = 180;
    expect([700, 700, 700].map((later) => sends(next, later))).toEqual([false, false, true]);
    // New words on the same control start the wait again, though it had just been allowed to send.
    expect([700, 700, 700].map((later) => sends(next, later, '撤回'))).toEqual([false, false, true]);
  });

  test('counts once the user was told that it had not, unless it comes too soon to be an answer', () => {
    const words = '立即报名\nfalse';
    expect(sends(control(180), 5000)).toBe(true);
    jest.advanceTimersByTime(900);
    const opened = control(200);
    expect(sends(opened, 100, words)).toBe(false);
    // Only the first line of the words is given back as the label.
    expect(heldBack()).toBe('立即报名');
    expect(sends(opened, 300, words)).toBe(false);
    expect(heldBack()).toBe('立即报名');
    // 1100 ms after the user was last told, the tap counts as his answer; 300 ms above and 700 ms
    // below are too soon.
    expect(sends(opened, 1100, words)).toBe(true);

    const [publish, done] = [control(180), control(180, 'popup')];
    expect(sends(done, 5000)).toBe(true);
    done.current = null;
    expect(sends(publish, 700, '发布')).toBe(false);
    expect(heldBack()).toBe('发布');
    expect(sends(publish, 700, '发布')).toBe(false);
  });

  test.each([
    ['on a neighbour that has stayed counts, also when the first one has gone', 248, () => {}],
    ['counts after the list was scrolled', 200, noteSeen],
  ])('%s', (_name, pageY, between) => {
    const [first, next] = [control(180), control(pageY - 20)];
    expect(sends(first, 5000)).toBe(true);
    first.current = null;
    between();
    // Even right after something was sent, a tap beside the first one, or after noteSeen, goes
    // through.
    noteSent();
    expect(sends(next, 900, '', pageY)).toBe(true);
  });

  test('is taken for a second "yes" only where that lay', () => {
    const middle = Dimensions.get('window').height / 2;
    const [below, far] = [control(middle), control(middle + 200)];
    jest.advanceTimersByTime(5000);
    noteAnswer(true);
    sends(far, 700, '', middle + 220);
    // The dialog's answer lay in the middle of the window; 220 below it a tap is no second "yes",
    // 20 below it one is, even 800 ms after the answer.
    expect(isAfterYes()).toBe(false);
    sends(below, 100, '', middle + 20);
    expect(isAfterYes()).toBe(true);
  });

  test('sends nothing with a button that does something else since the step before was done', () => {
    const button = control(180);
    expect(sends(button, 5000, '发布任务')).toBe(true);
    jest.advanceTimersByTime(3000);
    // The wait runs from here, not from the tap 3 seconds earlier: 700 ms on the changed button is
    // held, 2000 ms on it sends.
    noteSent();
    expect(sends(button, 700, '完成任务')).toBe(false);
    expect(sends(button, 1300, '完成任务')).toBe(true);
  });

  test('holds nothing back that no finger has begun, nor what has stood there all the while', () => {
    const [save, other] = [control(180), control(200)];
    expect(sends(save, 5000)).toBe(true);
    expect(sends(other, 700)).toBe(true);
    expect(sends(save, 700)).toBe(true);
    expect(sends(control(200), 700)).toBe(false);
    // The mark belongs to the tap being handled: once a zero timer has run, code that no finger
    // started may send.
    jest.advanceTimersByTime(0);
    expect(isUnread()).toBe(false);
  });
});
