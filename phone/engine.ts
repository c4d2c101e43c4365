/** What the phone's engine has besides the language itself: timers, a console, and the order of React's work. */

type Work = (...args: unknown[]) => unknown;

interface Task {
  callback: Work | null;
}

const now = () => performance.now();
const silent = () => {};

/** What Node's engine has and the phone's lacks. */
export const unlearn = 'delete Array.prototype.toSorted; delete globalThis.FinalizationRegistry;';

/** `run` does work of the app, and `fail` takes what it logs as an error. */
export function createGlobals(run: (work: () => unknown) => void, fail: Work) {
  const later = (work: Work, ms = 0, ...args: unknown[]) =>
    Number(setTimeout(() => run(() => work(...args)), ms));
  const schedule = (_priority: number, callback: Work): Task => {
    const task: Task = { callback };
    const work = () => {
      const rest = task.callback?.(false);
      task.callback = typeof rest === 'function' ? (rest as Work) : null;
      if (task.callback) later(work);
    };
    later(work);
    return task;
  };
  // Some of the errors that the app has caught are told as warnings.
  const warn = (what?: { stack?: string }) => what?.stack && fail(what);
  return {
    TextEncoder,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker: silent },
    console: { error: fail, warn, info: silent, log: silent, debug: silent, trace: silent },
    performance: { now },
    nativePerformanceNow: now,
    setTimeout: later,
    setInterval: (work: Work, ms = 0, ...args: unknown[]) =>
      Number(setInterval(() => run(() => work(...args)), ms)),
    requestAnimationFrame: (work: Work) => later(() => work(now()), 16),
    clearTimeout,
    clearInterval: clearTimeout,
    cancelAnimationFrame: clearTimeout,
    nativeRuntimeScheduler: {
      unstable_scheduleCallback: schedule,
      unstable_cancelCallback: (task: Task) => void (task.callback = null),
      unstable_shouldYield: () => false,
      unstable_requestPaint: silent,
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
