import { createEmitter } from '../emitter';
import { createCodeReader } from './createCodeReader';

const messages = createEmitter<string>();
let listeners = 0;
const reader = createCodeReader((onMessage) => {
  const stop = messages.subscribe(onMessage);
  listeners += 1;
  return () => {
    listeners -= 1;
    stop();
  };
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an early code is read later, unexpected messages are ignored', () => {
  const read = jest.fn();
  messages.emit('from the bank');
  expect(listeners).toBe(0);

  reader.prepare();
  messages.emit('1234');
  const stop = reader.start(read);
  jest.advanceTimersByTime(120_000);
  messages.emit('5678');
  stop();
  expect(read.mock.calls).toEqual([['1234'], ['5678']]);
  expect(listeners).toBe(0);
});

test('listening stops after a minute if no screen reads the OTP', () => {
  const read = jest.fn();
  reader.prepare();
  messages.emit('1234');
  jest.advanceTimersByTime(60_000);
  expect(listeners).toBe(0);
  reader.start(read)();
  expect(read).not.toHaveBeenCalled();
});
