/**
 * Results of native methods. A method that is missing here returns undefined or null. If the app
 * needs a result, add what the method's Kotlin or Java code would return.
 */
import WebSocket from 'ws';
import type { Screen } from './screen';

/** Methods and constants, by module name. */
export type NativeMocks = Record<string, Record<string, unknown>>;

export interface ShownNotification {
  title?: string;
  body?: string;
}

/** What stays on the phone when the app is closed. */
export interface StoredData {
  storage: Map<string, string>;
  secrets: Map<string, string>;
}

/** A stack frame as the crash log reports it. `file` also contains the line. */
export interface StackFrame {
  fn: string;
  file: string;
}

interface Phone {
  storedData: StoredData;
  screen: Screen;
  /** The orders of opened checkouts, and the notifications that were shown. */
  orders: string[];
  notifications: ShownNotification[];
  /** Runs native work after the caller has finished, as on a phone. */
  later: (work: () => void) => void;
  emit: (event: string, payload: unknown) => void;
  report: (message: string, places: StackFrame[]) => void;
}

type Callback = (...response: unknown[]) => void;

export function createNativeMocks({
  storedData,
  screen,
  orders,
  notifications,
  later,
  emit,
  report,
}: Phone): NativeMocks {
  const sockets = new Map<number, WebSocket>();
  const display = { width: 1080, height: 2340, scale: 2.75, fontScale: 1, densityDpi: 440 };
  const frame = { x: 0, y: 0, width: 390, height: 844 };

  async function request(
    id: number,
    method: string,
    url: string,
    headers: [string, string][],
    body?: string,
  ) {
    const emitResponse = (event: string, ...payload: unknown[]) => emit(event, [id, ...payload]);
    try {
      const response = await fetch(url, {
        method,
        headers,
        body: method === 'GET' ? undefined : body,
      });
      emitResponse(
        'didReceiveNetworkResponse',
        response.status,
        Object.fromEntries(response.headers),
        url,
      );
      emitResponse('didReceiveNetworkData', await response.text());
      emitResponse('didCompleteNetworkResponse', null, false);
    } catch (error) {
      emitResponse('didCompleteNetworkResponse', String(error), false);
    }
  }

  return {
    // React Native
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (done: Callback) => later(() => done({ app_state: 'active' })),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: { windowPhysicalPixels: display, screenPhysicalPixels: display },
        isEdgeToEdge: true,
      }),
    },
    I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en_IN' }) },
    IntentAndroid: { getInitialURL: async () => null },
    NativeAnimatedModule: {
      startAnimatingNode(
        _id: number,
        _node: number,
        options: { toValue?: number; iterations?: number },
        done: Callback,
      ) {
        if (options.iterations !== -1)
          later(() => done({ finished: true, value: options.toValue ?? 0 }));
      },
    },
    NativeDOMCxx: { ...screen.manager, linkRootNode() {} },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work: Callback) =>
        later(() => work({ didTimeout: false, timeRemaining: () => 40 })),
    },
    NativeMicrotasksCxx: { queueMicrotask: (work: Callback) => void Promise.resolve().then(work) },
    NativePerformanceCxx: {
      now: () => performance.now(),
      getSupportedPerformanceEntryTypes: () => [],
    },
    // Undefined keeps React Native's defaults.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => undefined }),
    Networking: {
      sendRequest: (
        method: string,
        url: string,
        id: number,
        headers: [string, string][],
        data: { string?: string },
      ) => void request(id, method, url, headers, data.string),
    },
    PermissionsAndroid: {
      checkPermission: async () => true,
      requestPermission: async () => 'granted',
      requestMultiplePermissions: async (names: string[]) =>
        Object.fromEntries(names.map((name) => [name, 'granted'])),
    },
    PlatformConstants: {
      getConstants: () => ({
        Version: 34,
        Release: '14',
        reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      }),
    },
    // React Native has a module for it, but not on Android.
    SegmentFetcher: {},
    SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
    StatusBarManager: { getConstants: () => ({ HEIGHT: 24 }) },
    WebSocketModule: {
      connect(url: string, protocols: string[] | null, options: { headers?: object }, id: number) {
        const socket = new WebSocket(url, protocols ?? [], { headers: { ...options.headers } });
        sockets.set(id, socket);
        socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
        socket.on('message', (data: Buffer) =>
          emit('websocketMessage', { id, type: 'text', data: data.toString() }),
        );
        socket.on('close', (code) => emit('websocketClosed', { id, code }));
        socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
      },
      send: (text: string, id: number) => sockets.get(id)?.send(text),
      close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
    },

    // Packages
    CashfreePgApi: {
      doPayment: (options: string) =>
        void orders.push(/"order_?id":"(.+?)"/i.exec(options)?.[1] ?? options),
    },
    ExpoApplication: { androidId: 'dd96dec43fb81c97' },
    ExpoFontLoader: { getLoadedFonts: () => ['ProductSans-Regular', 'ProductSans-Bold'] },
    ExpoLocation: {
      getProviderStatusAsync: async () => ({
        locationServicesEnabled: true,
        gpsAvailable: true,
        networkAvailable: true,
      }),
      getCurrentPositionAsync: async () => ({
        coords: { latitude: 12.97, longitude: 77.59 },
        timestamp: Date.now(),
      }),
    },
    ExpoNetwork: {
      getNetworkStateAsync: async () => ({
        type: 'WIFI',
        isConnected: true,
        isInternetReachable: true,
      }),
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => storedData.secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) =>
        void storedData.secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void storedData.secrets.delete(key),
    },
    NativeModulesProxy: { exportedMethods: {}, modulesConstants: {}, viewManagersMetadata: {} },
    // Errors that the app has caught and reported.
    NativeRNFBTurboCrashlytics: {
      recordErrorPromise: async (error: { message: string; frames: StackFrame[] }) =>
        report(error.message, error.frames),
    },
    NativeRNFBTurboApp: {
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [
          { appConfig: { name: '[DEFAULT]' }, options: { messagingSenderId: '2' } },
        ],
        FIREBASE_RAW_JSON: '{}',
      }),
    },
    NotifeeApiModule: {
      displayNotification: async (shown: ShownNotification) => void notifications.push(shown),
    },
    // Every download succeeds, but nothing is stored.
    ReactNativeBlobUtil: {
      getConstants: () => ({ CacheDir: '/cache', PictureDir: '/pictures' }),
      fetchBlob: (
        {
          path = '',
          addAndroidDownloads,
        }: { path?: string; addAndroidDownloads?: { path: string } },
        _task: string,
        _method: string,
        _url: string,
        _headers: object,
        _body: string | undefined,
        done: Callback,
      ) => later(() => done(null, 'path', addAndroidDownloads?.path ?? path, { status: 200 })),
      cp: (_from: string, _to: string, done: Callback) => later(() => done(null)),
      unlink: (_path: string, done: Callback) => later(() => done(null)),
    },
    RNCAsyncStorage: {
      multiGet: (keys: string[], done: Callback) =>
        later(() =>
          done(
            null,
            keys.map((key) => [key, storedData.storage.get(key) ?? null]),
          ),
        ),
      multiSet(pairs: [string, string][], done: Callback) {
        for (const [key, value] of pairs) storedData.storage.set(key, value);
        later(() => done(null));
      },
      multiRemove(keys: string[], done: Callback) {
        for (const key of keys) storedData.storage.delete(key);
        later(() => done(null));
      },
    },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: { frame, insets: { top: 24, bottom: 16, left: 0, right: 0 } },
      }),
    },
    ZorvaniPlatform: {
      isOwnApk: async () => true,
      // Nothing may wait for it.
      clearWebData: () => new Promise(() => {}),
    },
  };
}
