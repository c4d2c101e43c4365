/** The globals that the phone's JavaScript engine, Hermes, and React Native provide. */

type Callback = (...args: unknown[]) => unknown;

interface Task {
  callback: Callback | null;
}

const now = () => performance.now();
const noop = () => {};

/** Removes what Node has and Hermes lacks. */
export const removeNodeFeatures =
  'delete Array.prototype.toSorted; delete globalThis.FinalizationRegistry;';

/** `run` runs code of the app, and `fail` receives the errors that the app logs. */
export function createGlobals(run: (work: () => unknown) => void, fail: Callback) {
  const runLater = (work: Callback, ms = 0, ...args: unknown[]) =>
    Number(setTimeout(() => run(() => work(...args)), ms));
  const schedule = (_priority: number, callback: Callback): Task => {
    const task: Task = { callback };
    const work = () => {
      const rest = task.callback?.(false);
      task.callback = typeof rest === 'function' ? (rest as Callback) : null;
      if (task.callback) runLater(work);
    };
    runLater(work);
    return task;
  };
  // The app logs some caught errors as warnings.
  const warn = (what?: { stack?: string }) => what?.stack && fail(what);
  return {
    TextEncoder,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: noop },
    console: { error: fail, warn, info: noop, log: noop, debug: noop, trace: noop, assert: noop },
    performance: { now },
    nativePerformanceNow: now,
    setTimeout: runLater,
    setInterval: (work: Callback, ms = 0, ...args: unknown[]) =>
      Number(setInterval(() => run(() => work(...args)), ms)),
    requestAnimationFrame: (work: Callback) => runLater(() => work(now()), 16),
    clearTimeout,
    clearInterval: clearTimeout,
    cancelAnimationFrame: clearTimeout,
    nativeRuntimeScheduler: {
      unstable_scheduleCallback: schedule,
      unstable_cancelCallback: (task: Task) => void (task.callback = null),
      unstable_shouldYield: () => false,
      unstable_requestPaint: noop,
      unstable_now: now,
      unstable_getCurrentPriorityLevel: () => 3,
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
    },
  };
}
