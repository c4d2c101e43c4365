/*
 * Drives the heartbeat's callbacks in the order of a socket's events. A passed minute outlasts
 * both timeouts, so a timer that nothing has stopped closes the socket.
 */
import { createHeartbeat } from './heartbeat';

const closeSocket = jest.fn();
const passMinute = () => jest.advanceTimersByTime(60_000);

beforeEach(() => {
  jest.useFakeTimers();
  closeSocket.mockClear();
});

test('the socket is closed if the server stops responding', () => {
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

test('the socket is closed if it never opens or never gets a response', () => {
  const { connecting, connected, ping } = createHeartbeat(closeSocket);
  connecting();
  passMinute();
  expect(closeSocket).toHaveBeenCalledTimes(1);
  connecting();
  connected();
  passMinute();
  // Still one, since opening the socket stopped the connection timer.
  expect(closeSocket).toHaveBeenCalledTimes(1);
  ping(false);
  passMinute();
  expect(closeSocket).toHaveBeenCalledTimes(2);
});

test('the socket stays open after two pings if the server never responds', () => {
  const { ping } = createHeartbeat(closeSocket);
  // The first two pings each run into the timeout; the other three start no timer, as no pong ever
  // came.
  for (let count = 0; count < 5; count++) {
    ping(false);
    passMinute();
  }
  expect(closeSocket).toHaveBeenCalledTimes(2);
});
