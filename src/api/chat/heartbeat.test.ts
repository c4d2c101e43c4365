import { createHeartbeat } from './heartbeat';

const closeSocket = jest.fn();
const passMinute = () => jest.advanceTimersByTime(60_000);

beforeEach(() => {
  jest.useFakeTimers();
  closeSocket.mockClear();
});

test('a socket ends when the server answers no more', () => {
  const { ping, pong, closed } = createHeartbeat(closeSocket);
  ping(false);
  pong(true);
  passMinute();
  ping(false);
  closed();
  passMinute();
  expect(closeSocket).not.toHaveBeenCalled();
  ping(false);
  passMinute();
  expect(closeSocket).toHaveBeenCalledTimes(1);
});

test('so does one that is never opened, and one that dies before its first answer', () => {
  const { connecting, connected, ping } = createHeartbeat(closeSocket);
  connecting();
  passMinute();
  expect(closeSocket).toHaveBeenCalledTimes(1);
  connecting();
  connected();
  passMinute();
  expect(closeSocket).toHaveBeenCalledTimes(1);
  ping(false);
  passMinute();
  expect(closeSocket).toHaveBeenCalledTimes(2);
});

test('a server that never answers keeps its line after a while', () => {
  const { ping } = createHeartbeat(closeSocket);
  for (let count = 0; count < 5; count++) {
    ping(false);
    passMinute();
  }
  expect(closeSocket).toHaveBeenCalledTimes(2);
});
