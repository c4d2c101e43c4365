import { createHeartbeat } from './heartbeat';

const end = jest.fn();
const wait = () => jest.advanceTimersByTime(60_000);

beforeEach(() => {
  jest.useFakeTimers();
  end.mockClear();
});

test('a socket ends when the server answers no more', () => {
  const { ping, pong, closed } = createHeartbeat(end);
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

test('so does one that is never opened, and one that dies before its first answer', () => {
  const { connecting, connected, ping } = createHeartbeat(end);
  connecting();
  wait();
  expect(end).toHaveBeenCalledTimes(1);
  connecting();
  connected();
  wait();
  expect(end).toHaveBeenCalledTimes(1);
  ping(false);
  wait();
  expect(end).toHaveBeenCalledTimes(2);
});

test('a server that never answers keeps its line after a while', () => {
  const { ping } = createHeartbeat(end);
  for (let count = 0; count < 5; count++) {
    ping(false);
    wait();
  }
  expect(end).toHaveBeenCalledTimes(2);
});
