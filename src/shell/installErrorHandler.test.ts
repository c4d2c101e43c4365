import { crashLog } from '../../test/platform/crashLog';
import { crashReporter } from '../../test/platform/crashReporter';
import { installErrorHandler } from './installErrorHandler';

test('an error that nobody has caught is recorded, and does not end the app', () => {
  const end = jest.fn();
  let tell: (error: unknown, isFatal?: boolean) => void = end;
  let tellRejection = (_id: number, _error: unknown): void => {};
  Object.assign(globalThis, {
    __DEV__: false,
    ErrorUtils: { setGlobalHandler: (handler: typeof tell) => (tell = handler) },
    HermesInternal: {
      enablePromiseRejectionTracker: (options: { onUnhandled: typeof tellRejection }) => {
        tellRejection = options.onUnhandled;
      },
    },
  });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // With its first use the library puts itself in front.
  crashLog.log.mockImplementation(() => {
    tell = end;
  });

  installErrorHandler();
  tell('press', true);
  tellRejection(1, 'promise');
  for (const { recordError } of [crashLog, crashReporter]) {
    expect(recordError.mock.calls).toEqual([['press'], ['promise']]);
  }
  expect(end).not.toHaveBeenCalled();
});
