/*
 * Checks that `pulse` ends a socket only over an unanswered ping that follows an earlier pong of
 * the server, and not after closing.
 */
import { pulse } from './pulse';

test('a socket ends when the server answers no more, unless it never does', () => {
  jest.useFakeTimers();
  const end = jest.fn();
  const { ping, pong, closed } = pulse(end);
  const wait = () => jest.advanceTimersByTime(60_000);
  ping(false);
  wait();
  pong(true);
  ping(false);
  pong(true);
  wait();
  ping(false);
  closed();
  wait();
  expect(end).not.toHaveBeenCalled();
  ping(false);
  wait();
  expect(end).toHaveBeenCalledTimes(1);
});
