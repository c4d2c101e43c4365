/** Checks native calls against the source code, and returns results from `nativeMocks.ts`. */
import type { NativeMocks } from './nativeMocks';
import { expoModules, modules, type Methods } from './nativeSources';

/** Packages look for these modules, but work without them. They don't exist on Android. */
const missingOnAndroid = new Set([
  'AccessibilityManager',
  'ActionSheetManager',
  'EXDevLauncher',
  'ExpoGo',
  'ExpoObserve',
  'FrameRateLogger',
  'KeyboardObserver',
  'LinkingManager',
  'ModalManager',
  'NativeUnimoduleProxy',
  'PlatformConstants.forceTouchAvailable',
  'PlatformLocalStorage',
  'PushNotificationManager',
  'RNBranch.getShortUrl',
  'RNBranchEventEmitter',
  'RNC_AsyncSQLiteDBStorage',
  'RNEdgeToEdge',
  'SegmentFetcher',
]);

/** JavaScript reads these properties from any object to find out its type. */
const isProbe = (key: string) => /^(__esModule|\$\$typeof|then|toJSON|prototype)$/.test(key);

const jsTypes: [RegExp, string][] = [
  [/^(String|CharSequence)\b/, 'string'],
  [/^(int|integer|long|float|double|number)\b/i, 'number'],
  [/^boolean\b/i, 'boolean'],
  [/^Callback\b/, 'function'],
  [/^Readable(Map|Array)\b/, 'object'],
];

function matchesType(value: unknown, wanted: string): boolean {
  if (value === null || value === undefined) return wanted.endsWith('?');
  const kind = jsTypes.find(([name]) => name.test(wanted))?.[1];
  return !kind || (typeof value === kind && Array.isArray(value) === wanted.includes('Array'));
}

const typeOf = (value: unknown): string =>
  value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value;

type Call = (...args: unknown[]) => unknown;
type Refuse = (why: string) => void;

/** Accepts only the declared types of arguments. `mayLeaveOut` makes the last ones optional. */
function createCheckedMethod(
  name: string,
  declared: string[][],
  refuse: Refuse,
  { answer: response, mayLeaveOut }: { answer?: unknown; mayLeaveOut?: boolean } = {},
): Call {
  const lists = declared.map((list) => list.filter((kind) => !kind.startsWith('Promise')));
  const returnsPromise = lists.some((list, index) => list.length < declared[index]!.length);
  return (...args) => {
    const isAccepted = lists.some(
      (list) =>
        (args.length === list.length || (mayLeaveOut && args.length < list.length)) &&
        list.every((kind, index) => matchesType(args[index], kind)),
    );
    if (!isAccepted) {
      refuse(`${name} takes (${lists[0]!.join(', ')}), and not (${args.map(typeOf).join(', ')}).`);
    }
    if (typeof response === 'function') return response(...args) as unknown;
    return returnsPromise ? Promise.resolve(null) : undefined;
  };
}

/** The first argument is the view. React Native's own views don't declare their methods. */
export function checkCommand(kind: string, name: string, args: unknown[], refuse: Refuse): void {
  if (/^(RCT|Android)/.test(kind)) return;
  const declared = modules.get(kind)?.get(name);
  if (declared) createCheckedMethod(`${kind}.${name}`, declared, refuse)({}, ...args);
  else refuse(`No Kotlin or Java source registers ${kind}.${name}.`);
}

/** Creates the globals in which React Native and Expo look for native modules. */
export function createNativeModules(natives: NativeMocks, refuse: Refuse) {
  const missing = (name: string, what = '') => {
    if (!missingOnAndroid.has(name)) refuse(`No Kotlin or Java source registers ${what}${name}.`);
  };

  function createModule(name: string, methods: Methods, isExpo: boolean): object {
    const mocks: Record<string, unknown> = {
      addListener: () => ({ remove() {} }),
      removeListeners() {},
      getConstants: () => ({}),
      // Objects of Expo's classes have this method.
      release() {},
      ...natives[name],
    };
    for (const [method, declared] of methods) {
      const response = mocks[method];
      if (isExpo && /^[A-Z]/.test(method)) {
        // A class. Its objects have the methods of all classes in the module.
        mocks[method] = Object.assign(function Shared() {}, { prototype: mocks });
      } else if (response === undefined || typeof response === 'function') {
        const how = { answer: response, mayLeaveOut: isExpo };
        mocks[method] = createCheckedMethod(`${name}.${method}`, declared, refuse, how);
      }
    }
    // Only methods must exist, not constants. In Expo modules, only names with "Async" are
    // certainly methods.
    const isMethod = isExpo ? /Async$/ : /^[a-z]/;
    const get = (_: object, key: string | symbol) => {
      if (typeof key !== 'string' || key in mocks) return mocks[key as string];
      if (isMethod.test(key) && !isProbe(key)) missing(`${name}.${key}`);
      return undefined;
    };
    // Some packages list the methods of the prototype.
    return Object.create(new Proxy(mocks, { get })) as object;
  }

  function createModuleProxy(all: Map<string, Methods>): object {
    const cache = new Map<string, object | undefined>();
    const get = (_: object, name: string | symbol) => {
      if (typeof name !== 'string' || isProbe(name)) return undefined;
      if (!cache.has(name)) {
        const methods = all.get(name);
        // React Native's modules in C++ have no Kotlin or Java code, so they are only mocked.
        const isPlain = name.endsWith('Cxx');
        if (!methods && !isPlain) missing(name, 'the native module ');
        cache.set(name, methods ? createModule(name, methods, all === expoModules) : natives[name]);
      }
      return cache.get(name);
    };
    return new Proxy({}, { get });
  }

  class Shared {}
  return {
    nativeModuleProxy: createModuleProxy(modules),
    expo: {
      EventEmitter: Shared,
      NativeModule: Shared,
      SharedObject: Shared,
      SharedRef: Shared,
      modules: createModuleProxy(expoModules),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  };
}
