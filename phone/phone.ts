/**
 * A phone without a screen and without Android: the release's bundle runs on it in Node. What is played:
 *
 * - `natives.ts` answers the app's native calls: storage, network, payments. A method that is missing there
 *   answers nothing. Where the app needs more, add what its Kotlin or Java source would say.
 * - `screen.ts` holds the views that React makes, without pictures and with guessed sizes.
 * - `engine.ts` is what the phone's engine has besides the language.
 *
 * Each native call is held against the Kotlin and Java sources of the packages (`registered.ts`, `calls.ts`).
 * One that they would refuse is a fault, and so is an error that the app throws, logs, or catches and reports.
 * The first fault ends the walk: `android.test.ts` does what people do, and a further step is added like those
 * that are there; `routes.test.ts` opens every screen.
 */
import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { setTimeout as wait } from 'node:timers/promises';
import vm from 'node:vm';
import { builtFor } from '../e2e/servedApp';
import type { RouteName } from '../src/shell/navigation/params';
import { nativeModules } from './calls';
import { createGlobals, unlearn } from './engine';
import { createNatives, type Frame, type Kept, type Shown } from './natives';
import { hasView } from './registered';
import { nameOf, Screen, type Place, type View } from './screen';

export const bundle = '.cache/android/index.js';

type Module = Record<string, (...args: unknown[]) => void>;
type Name = string | RegExp;

interface Navigator {
  navigateByName: (name: RouteName, params?: object) => void;
  isFocused: () => boolean;
  state: { routeName: string };
}

/** Gives an error the places in the sources, without the loading of modules. */
function nameSources(error: Error): Error {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  const lines = error.stack?.split('\n').flatMap((line) => {
    const [place, row, column] = /\.cache.android.index\.js:(\d+):(\d+)/.exec(line) ?? [];
    if (!place) return /\/phone\/|node:internal/.test(line) ? [] : line;
    const entry = map.findEntry(Number(row) - 1, Number(column) - 1);
    // What the compiler has added comes from nowhere.
    if (!('originalSource' in entry) || !entry.originalSource) return line;
    const { originalSource, originalLine, originalColumn } = entry;
    if (originalSource.includes('metro-runtime')) return [];
    return line.replace(place, `${originalSource}:${originalLine + 1}:${originalColumn + 1}`);
  });
  error.stack = lines?.join('\n');
  return error;
}

export class Phone {
  /** Orders whose checkout has been opened. */
  readonly orders: string[] = [];
  readonly notifications: Shown[] = [];
  readonly #kept: Kept;
  readonly #callable = new Map<string, () => Module>();
  readonly #screen: Screen;
  readonly #app: vm.Context;
  readonly #files: number;
  #fault: Error | undefined;
  #isOn = true;

  /** With what another phone has kept, the app starts as after it was closed. */
  constructor(address: string, before?: Phone) {
    this.#kept = before ? before.#kept : { storage: new Map(), secrets: new Map() };
    const globals = createGlobals(this.#run, this.#fail);
    const later = globals.setTimeout;
    this.#screen = new Screen(later, this.#fail, this.#refuseView);
    const natives = createNatives({
      kept: this.#kept,
      screen: this.#screen,
      orders: this.orders,
      notifications: this.notifications,
      later,
      emit: this.emit,
      report: this.#report,
    });
    this.#app = vm.createContext({
      ...globals,
      ...nativeModules(natives, this.#fail),
      nativeFabricUIManager: this.#screen.manager,
      __nativeComponentRegistry__hasComponent: hasView,
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, load: () => Module) =>
        this.#callable.set(name, load),
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    });
    // What runs on other threads: calls give objects that can be handed on.
    const unseen = `new Proxy({}, { get: (_, name) => () => name.startsWith('get') ? false : {} })`;
    const script = readFileSync(bundle, 'utf8').replaceAll(builtFor, address);
    this.#files = script.match(/^__d\(/gm)!.length;
    // Before the test runner, which takes the error as it then is.
    process.prependListener('unhandledRejection', this.#fail);
    this.#run(() => {
      vm.runInContext(unlearn, this.#app);
      vm.runInContext(`__workletsModuleProxy = __reanimatedModuleProxy = ${unseen}`, this.#app);
      vm.runInContext(script, this.#app, { filename: bundle });
    });
  }

  /** What is wrong, in words or as an error. */
  readonly #fail = (what: unknown, ...more: unknown[]): void => {
    const isError = typeof what === 'object' && what !== null && 'stack' in what;
    this.#fault ??= nameSources(isError ? (what as Error) : new Error([what, ...more].join(' ')));
  };

  readonly #report = (message: string, places: Frame[]): void => {
    const lines = places.map(({ fn, file }) => `    at ${fn} (${file})`);
    this.#fail(Object.assign(new Error(message), { stack: [message, ...lines].join('\n') }));
  };

  /** Names the components around a view. */
  readonly #refuseView = (why: string, from: Place): void => {
    if (this.#fault) return;
    const script = readFileSync(bundle, 'utf8');
    const places: Frame[] = [];
    for (let place = from.return; place; place = place.return) {
      if (typeof place.type !== 'function') continue;
      const before = script.slice(0, script.indexOf(String(place.type))).split('\n');
      const file = `${bundle}:${before.length}:${before.at(-1)!.length + 1}`;
      places.push({ fn: place.type.name, file });
    }
    this.#report(why, places);
  };

  readonly #run = (work: () => unknown): void => {
    if (!this.#isOn) return;
    try {
      work();
    } catch (error) {
      this.#fail(error);
    }
  };

  /** Runs each file of the script, also those that nobody has needed yet. */
  loadAll(): void {
    // Its file can only be loaded by its use.
    vm.runInContext('structuredClone', this.#app);
    const load = this.#app.__r as (file: number) => unknown;
    for (let file = 0; file < this.#files; file++) this.#run(() => load(file));
  }

  /** Calls what the app has registered for the phone. */
  call = (module: string, method: string, ...args: unknown[]): void =>
    this.#run(() => {
      const load = this.#callable.get(module);
      load?.()[method]?.(...args);
    });

  emit = (event: string, payload: unknown): void =>
    this.call('RCTDeviceEventEmitter', 'emit', event, payload);

  /** A tap on the app's icon. */
  open(): void {
    const plan = { rootTag: 11, initialProps: {}, fabric: true };
    this.#run(() => this.#app.RN$AppRegistry.runApplication('Zorvani', plan, 1));
  }

  /** Ends the app, unless it has shown a fault. */
  close(): void {
    this.#isOn = false;
    if (this.#fault) throw this.#fault;
  }

  /** The newest view of this name, or with a name like this. */
  #find(name: Name, kind = ''): View | undefined {
    const isMeant = (one: string) => (typeof name === 'string' ? one === name : name.test(one));
    return this.#screen
      .views()
      .findLast((view) => view.kind.includes(kind) && isMeant(nameOf(view)));
  }

  /** Waits for what the app does next. */
  async until<Found>(what: Name, look: () => Found | undefined): Promise<Found> {
    for (const end = Date.now() + 60_000; Date.now() < end; await wait(50)) {
      const found = look();
      if (this.#fault) throw this.#fault;
      if (found !== undefined) return found;
    }
    const shown = this.#screen.views().map(nameOf).filter(Boolean);
    throw new Error(`${what} does not come. There is: ${shown.slice(-80).join(' | ')}`);
  }

  see = (name: Name): Promise<View> => this.until(name, () => this.#find(name));

  async press(name: Name): Promise<void> {
    this.#screen.touch(await this.see(name));
  }

  /** Presses until the next thing is there, as people do when nothing seems to happen. */
  async pressUntil<Found>(what: Name, look: () => Found | undefined, name: Name): Promise<Found> {
    let isThere = false;
    const seen = this.until(what, look).finally(() => (isThere = true));
    while (!isThere) {
      if (this.#find(name)) await this.press(name);
      await Promise.race([seen, wait(1000)]);
    }
    return seen;
  }

  pressFor = (next: Name, name: Name): Promise<View> =>
    this.pressUntil(next, () => this.#find(next), name);

  async type(name: Name, text: string): Promise<void> {
    const field = await this.until(name, () => this.#find(name, 'TextInput'));
    this.#screen.send(field, 'topChange', { text, eventCount: 1 });
  }

  /** The navigation objects that React has handed to the screens. */
  *#navigators(): Generator<Navigator> {
    for (const view of this.#screen.views()) {
      for (let place: Place | null = view.place; place; place = place.return) {
        const navigation = place.memoizedProps?.navigation as Navigator | undefined;
        if (navigation) yield navigation;
      }
    }
  }

  /** Opens a screen. */
  go(route: RouteName, params?: object): void {
    const [navigation] = this.#navigators();
    this.#run(() => navigation?.navigateByName(route, params));
  }

  /** The same, whatever is unsaved on the one before, until it has drawn what it loads. */
  async visit(route: RouteName, params?: object): Promise<void> {
    const isInView = (one: Navigator) => one.state.routeName === route && one.isFocused();
    const look = () => [...this.#navigators()].find(isInView);
    this.go(route, params);
    await this.pressUntil(route, look, /^(YES, GO BACK|NO THANKS)$/);
    // Some never rest.
    for (let looks = 0, calm = 0; looks < 40 && calm < 6; looks++, calm++) {
      const { drawn } = this.#screen;
      await wait(50);
      if (this.#fault) throw this.#fault;
      if (this.#screen.drawn > drawn) calm = 0;
    }
  }
}
