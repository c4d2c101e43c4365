import { notifications } from './index.web';

class FakeNotification {
  static permission = 'granted';
  static shown: FakeNotification[] = [];
  onclick?: () => void;
  onclose?: () => void;

  constructor(
    readonly title: string,
    readonly options: { body?: string; tag: string },
  ) {
    const replaced = FakeNotification.shown.findIndex((each) => each.options.tag === options.tag);
    if (replaced >= 0) FakeNotification.shown[replaced]?.close();
    FakeNotification.shown.push(this);
  }

  close() {
    FakeNotification.shown = FakeNotification.shown.filter((each) => each !== this);
    setTimeout(() => this.onclose?.());
  }
}

const document = { visibilityState: 'visible' };
const window = { Notification: FakeNotification, focus: jest.fn() };
Object.assign(globalThis, { document, window, Notification: FakeNotification });

const foregroundHandler = jest.fn();
const backgroundHandler = jest.fn(async () => {});
const settle = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  jest.clearAllMocks();
  document.visibilityState = 'visible';
});

notifications.subscribe(foregroundHandler);
notifications.setBackgroundHandler(backgroundHandler);

const createChat = (text: string) => ({
  id: '17',
  title: 'Asha',
  channel: '3',
  opensApp: true,
  data: { text },
  conversation: {
    person: { name: 'You' },
    messages: [{ text, timestamp: 0, person: { name: 'Asha' } }],
  },
});

test('a new message replaces the previous one, and a tap returns its data', async () => {
  await notifications.show(createChat('Hi'));
  await notifications.show(createChat('Join?'));
  await settle();
  expect(FakeNotification.shown.map(({ options }) => options.body)).toEqual(['Asha: Join?']);
  expect(foregroundHandler).not.toHaveBeenCalled();

  document.visibilityState = 'hidden';
  FakeNotification.shown[0]?.onclick?.();
  await settle();
  const detail = { notification: { id: '17', data: { text: 'Join?' } }, pressId: 'default' };
  expect(backgroundHandler.mock.calls).toEqual([[{ type: 'press', detail }]]);
  expect(window.focus).toHaveBeenCalled();
  expect(foregroundHandler).not.toHaveBeenCalled();
});

test('only notifications that the user closes are reported as dismissed', async () => {
  await notifications.show(createChat('Hi'));
  await notifications.cancelAll();
  await settle();
  expect(FakeNotification.shown).toEqual([]);
  expect(foregroundHandler).not.toHaveBeenCalled();

  await notifications.show(createChat('Hi'));
  FakeNotification.shown[0]?.close();
  await settle();
  expect(foregroundHandler).toHaveBeenCalledWith(expect.objectContaining({ type: 'dismissed' }));
});
