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

test('a code that comes before its screen is read there, and no message that nobody waits for', () => {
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

test('who signs in without the code is not asked about messages for ever', () => {
  const read = jest.fn();
  reader.prepare();
  messages.emit('1234');
  jest.advanceTimersByTime(60_000);
  expect(listeners).toBe(0);
  reader.start(read)();
  expect(read).not.toHaveBeenCalled();
});
