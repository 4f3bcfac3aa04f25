/*
 * Checks on a clock moved by hand that two drawings of 50 ms use up the 80 ms of a turn, and that
 * the others wait for later timers.
 */
import { inTurn } from './inTurn';

it('lets the page answer between charts that take long', () => {
  jest.useFakeTimers();
  let time = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => time);
  const drawn: string[] = [];
  const order = (name: string) =>
    inTurn(() => {
      drawn.push(name);
      time += 50;
    });
  const [, , , takeBack] = ['first', 'second', 'third', 'gone', 'fourth', 'last'].map(order);
  // Still waiting here, so it is dropped undrawn.
  takeBack!();
  expect(drawn).toEqual(['first', 'second']);
  jest.advanceTimersToNextTimer();
  expect(drawn).toEqual(['first', 'second', 'third', 'fourth']);
  jest.runAllTimers();
  order('later');
  expect(drawn).toEqual(['first', 'second', 'third', 'fourth', 'last', 'later']);
});
