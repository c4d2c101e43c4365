/**
 * Runs the release bundle of the Android app in Node, without Android. These parts are simulated:
 *
 * - `nativeMocks.ts` contains the results of native calls, such as storage, network and payments.
 * - `screen.ts` contains the views that React creates. Their sizes are estimates.
 * - `engine.ts` contains the globals of the phone's JavaScript engine.
 *
 * A test fails at the first error: one that the app throws, logs, or catches and reports, or a
 * native call that the Kotlin or Java code of the packages would refuse (see `nativeSources.ts` and
 * `nativeModules.ts`).
 *
 * `android.test.ts` walks through the app like a user, and `routes.test.ts` opens every screen. To
 * test another step, add it to `android.test.ts`.
 */
import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { setTimeout as wait } from 'node:timers/promises';
import vm from 'node:vm';
import { placeholderUrl } from '../e2e/serveApp';
import type { RouteName } from '../src/shell/navigation/params';
import { createNativeModules } from './nativeModules';
import { createGlobals, removeNodeFeatures } from './engine';
import {
  createNativeMocks,
  type ShownNotification,
  type StackFrame,
  type StoredData,
} from './nativeMocks';
import { hasView } from './nativeSources';
import { getLabel, Screen, type Fiber, type View } from './screen';

export const bundle = '.cache/android/index.js';

type Module = Record<string, (...args: unknown[]) => void>;
type Name = string | RegExp;

interface Navigator {
  navigateByName: (name: RouteName, params?: object) => void;
  isFocused: () => boolean;
  state: { routeName: string };
}

/** Replaces the bundle's positions in the stack with those of the source files. */
function nameSources(error: Error): Error {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  const lines = error.stack?.split('\n').flatMap((line) => {
    const [place, row, column] = /\.cache.android.index\.js:(\d+):(\d+)/.exec(line) ?? [];
    if (!place) return /\/phone\/|node:internal/.test(line) ? [] : line;
    const entry = map.findEntry(Number(row) - 1, Number(column) - 1);
    // Code that was added by the compiler has no source.
    if (!('originalSource' in entry) || !entry.originalSource) return line;
    const { originalSource, originalLine, originalColumn } = entry;
    if (originalSource.includes('metro-runtime')) return [];
    return line.replace(place, `${originalSource}:${originalLine + 1}:${originalColumn + 1}`);
  });
  error.stack = lines?.join('\n');
  return error;
}

export class Phone {
  /** The orders whose checkout was opened. */
  readonly orders: string[] = [];
  readonly notifications: ShownNotification[] = [];
  readonly #storedData: StoredData;
  readonly #callable = new Map<string, () => Module>();
  readonly #screen: Screen;
  readonly #app: vm.Context;
  readonly #files: number;
  #fault: Error | undefined;
  #isRunning = true;

  /** With a previous phone, the app starts with the data that is stored there. */
  constructor(address: string, before?: Phone) {
    this.#storedData = before ? before.#storedData : { storage: new Map(), secrets: new Map() };
    const globals = createGlobals(this.#run, this.#fail);
    const later = globals.setTimeout;
    this.#screen = new Screen(later, this.#fail, this.#failAtView);
    const natives = createNativeMocks({
      storedData: this.#storedData,
      screen: this.#screen,
      orders: this.orders,
      notifications: this.notifications,
      later,
      emit: this.emit,
      report: this.#report,
    });
    this.#app = vm.createContext({
      ...globals,
      ...createNativeModules(natives, this.#fail),
      nativeFabricUIManager: this.#screen.manager,
      __nativeComponentRegistry__hasComponent: hasView,
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, load: () => Module) =>
        this.#callable.set(name, load),
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    });
    // Modules that run on other threads. Their methods return objects that can be passed on.
    const emptyModule = `new Proxy({}, { get: (_, name) => () => name.startsWith('get') ? false : {} })`;
    const script = readFileSync(bundle, 'utf8').replaceAll(placeholderUrl, address);
    this.#files = script.match(/^__d\(/gm)!.length;
    // Must run before the handler of the test runner, which would read the error's stack unchanged.
    process.prependListener('unhandledRejection', this.#fail);
    this.#run(() => {
      vm.runInContext(removeNodeFeatures, this.#app);
      vm.runInContext(
        `__workletsModuleProxy = __reanimatedModuleProxy = ${emptyModule}`,
        this.#app,
      );
      vm.runInContext(script, this.#app, { filename: bundle });
    });
  }

  /** Accepts a message or an error. */
  readonly #fail = (error: unknown, ...more: unknown[]): void => {
    const isError = typeof error === 'object' && error !== null && 'stack' in error;
    this.#fault ??= nameSources(isError ? (error as Error) : new Error([error, ...more].join(' ')));
  };

  readonly #report = (message: string, places: StackFrame[]): void => {
    const lines = places.map(({ fn, file }) => `    at ${fn} (${file})`);
    this.#fail(Object.assign(new Error(message), { stack: [message, ...lines].join('\n') }));
  };

  /** Reports an error with the component stack of a view. */
  readonly #failAtView = (why: string, from: Fiber): void => {
    if (this.#fault) return;
    const script = readFileSync(bundle, 'utf8');
    const places: StackFrame[] = [];
    for (let fiber = from.return; fiber; fiber = fiber.return) {
      if (typeof fiber.type !== 'function') continue;
      const before = script.slice(0, script.indexOf(String(fiber.type))).split('\n');
      const file = `${bundle}:${before.length}:${before.at(-1)!.length + 1}`;
      places.push({ fn: fiber.type.name, file });
    }
    this.#report(why, places);
  };

  readonly #run = (work: () => unknown): void => {
    if (!this.#isRunning) return;
    try {
      work();
    } catch (error) {
      this.#fail(error);
    }
  };

  /** Runs all modules of the bundle, even those that were not needed yet. */
  loadAllModules(): void {
    // Its polyfill can only be loaded by using it.
    vm.runInContext('structuredClone', this.#app);
    const load = this.#app.__r as (file: number) => unknown;
    for (let file = 0; file < this.#files; file++) this.#run(() => load(file));
  }

  /** Calls a module that the app has registered for native code. */
  call = (module: string, method: string, ...args: unknown[]): void =>
    this.#run(() => {
      const load = this.#callable.get(module);
      load?.()[method]?.(...args);
    });

  emit = (event: string, payload: unknown): void =>
    this.call('RCTDeviceEventEmitter', 'emit', event, payload);

  /** Starts the app like a tap on its icon. */
  open(): void {
    const plan = { rootTag: 11, initialProps: {}, fabric: true };
    this.#run(() => this.#app.RN$AppRegistry.runApplication('Zorvani', plan, 1));
  }

  /** Closes the app. Throws if there was an error. */
  close(): void {
    this.#isRunning = false;
    if (this.#fault) throw this.#fault;
  }

  /** Returns the last view whose label matches. */
  #find(name: Name, kind = ''): View | undefined {
    const matches = (one: string) => (typeof name === 'string' ? one === name : name.test(one));
    return this.#screen
      .views()
      .findLast((view) => view.kind.includes(kind) && matches(getLabel(view)));
  }

  /**
   * Waits until `find` returns a value. Throws if there was an error in the app, or after a minute.
   */
  async waitUntil<Found>(label: Name, find: () => Found | undefined): Promise<Found> {
    for (const end = Date.now() + 60_000; Date.now() < end; await wait(50)) {
      const found = find();
      if (this.#fault) throw this.#fault;
      if (found !== undefined) return found;
    }
    const shown = this.#screen.views().map(getLabel).filter(Boolean);
    throw new Error(`${label} does not come. There is: ${shown.slice(-80).join(' | ')}`);
  }

  waitFor = (name: Name): Promise<View> => this.waitUntil(name, () => this.#find(name));

  async press(name: Name): Promise<void> {
    this.#screen.touch(await this.waitFor(name));
  }

  /** Repeats the press until `find` returns a value, since the app may ignore early taps. */
  async pressUntil<Found>(label: Name, find: () => Found | undefined, name: Name): Promise<Found> {
    let isFound = false;
    const found = this.waitUntil(label, find).finally(() => (isFound = true));
    while (!isFound) {
      if (this.#find(name)) await this.press(name);
      await Promise.race([found, wait(1000)]);
    }
    return found;
  }

  pressUntilVisible = (next: Name, name: Name): Promise<View> =>
    this.pressUntil(next, () => this.#find(next), name);

  async type(name: Name, text: string): Promise<void> {
    const field = await this.waitUntil(name, () => this.#find(name, 'TextInput'));
    this.#screen.send(field, 'topChange', { text, eventCount: 1 });
  }

  /** The `navigation` props of the screens. */
  *#navigators(): Generator<Navigator> {
    for (const view of this.#screen.views()) {
      for (let fiber: Fiber | null = view.fiber; fiber; fiber = fiber.return) {
        const navigation = fiber.memoizedProps?.navigation as Navigator | undefined;
        if (navigation) yield navigation;
      }
    }
  }

  openRoute(route: RouteName, params?: object): void {
    const [navigation] = this.#navigators();
    this.#run(() => navigation?.navigateByName(route, params));
  }

  /** Also leaves a screen with unsaved changes, and waits until the new screen stops rendering. */
  async openRouteAndWait(route: RouteName, params?: object): Promise<void> {
    const isInView = (one: Navigator) => one.state.routeName === route && one.isFocused();
    const find = () => [...this.#navigators()].find(isInView);
    this.openRoute(route, params);
    await this.pressUntil(route, find, /^(YES, GO BACK|NO THANKS)$/);
    // Some screens never stop rendering, so there is a limit.
    for (
      let checks = 0, stableChecks = 0;
      checks < 40 && stableChecks < 6;
      checks++, stableChecks++
    ) {
      const { renderCount } = this.#screen;
      await wait(50);
      if (this.#fault) throw this.#fault;
      if (this.#screen.renderCount > renderCount) stableChecks = 0;
    }
  }
}
