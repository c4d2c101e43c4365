/*
 * Replaces the global hooks for errors and promise rejections with fakes that capture the
 * installed handlers, then calls these handlers as the platform would. Both crash services must
 * receive each error, and endApp stands for the default handler that closes the app.
 */
import { crashLog } from '../../test/platform/crashLog';
import { crashReporter } from '../../test/platform/crashReporter';
import { installErrorHandler } from './installErrorHandler';

test('uncaught errors are recorded and do not close the app', () => {
  const endApp = jest.fn();
  let reportError: (error: unknown, isFatal?: boolean) => void = endApp;
  let reportRejection = (_id: number, _error: unknown): void => {};
  // With __DEV__ true, installErrorHandler would return before it installs anything.
  Object.assign(globalThis, {
    __DEV__: false,
    ErrorUtils: { setGlobalHandler: (handler: typeof reportError) => (reportError = handler) },
    HermesInternal: {
      enablePromiseRejectionTracker: (options: { onUnhandled: typeof reportRejection }) => {
        reportRejection = options.onUnhandled;
      },
    },
  });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // On its first use, the library installs its own handler.
  crashLog.log.mockImplementation(() => {
    // Undoes any handler set before the first log call, so the test fails if installErrorHandler
    // sets its own too early.
    reportError = endApp;
  });

  installErrorHandler();
  reportError('press', true);
  reportRejection(1, 'promise');
  for (const { recordError } of [crashLog, crashReporter]) {
    expect(recordError.mock.calls).toEqual([['press'], ['promise']]);
  }
  expect(endApp).not.toHaveBeenCalled();
});
