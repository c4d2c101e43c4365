/*
 * Replaces the native side of React Native's Fabric renderer with plain objects. Rendering builds
 * a tree through `fabricManager`, which keeps the completed tree in `views` and the renderer's
 * event handler in `send`. `swipe` finds a view in that tree and passes touch events to the
 * handler, so `renderOnce` has to run first.
 */
import type { ReactElement } from 'react';

/**
 * Renders with the phone's renderer instead of the test renderer, and simulates touches. Only this
 * way do views compete for a touch as they do on a phone. Import this file before the components.
 */

jest.resetModules();
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/Modal/Modal');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');
jest.unmock('react-native/Libraries/ReactNative/RendererProxy');
jest.unmock('react-native/Libraries/Text/Text');
jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: { linkRootNode: () => ({}), measure: () => {}, setNativeProps: () => {} },
}));

interface RenderedView {
  tag: number;
  props: { text?: string; accessibilityLabel?: string } | null;
  /** Identifies the view in events. */
  handle: unknown;
  children: readonly RenderedView[];
}
type Send = (handle: unknown, type: string, event: object) => void;

let views: readonly RenderedView[] = [];
let send: Send = () => {};

const fabricManager = {
  createNode: (
    tag: number,
    _name: string,
    _root: number,
    props: RenderedView['props'],
    handle: unknown,
  ) => ({
    tag,
    props,
    handle,
    children: [],
  }),
  // Copies the array of children, since `appendChild` changes it in place and would otherwise
  // alter the tree already in `views`.
  cloneNode: (view: RenderedView) => ({ ...view, children: [...view.children] }),
  cloneNodeWithNewChildren: (view: RenderedView, children: readonly RenderedView[] = []) => ({
    ...view,
    children,
  }),
  cloneNodeWithNewProps: (view: RenderedView, props: object) => ({
    ...view,
    props: { ...view.props, ...props },
    children: [...view.children],
  }),
  cloneNodeWithNewChildrenAndProps: (
    view: RenderedView,
    children: readonly RenderedView[],
    props: object,
  ) => ({
    ...view,
    props: { ...view.props, ...props },
    children,
  }),
  createChildSet: () => [],
  appendChild(parent: { children: RenderedView[] }, child: RenderedView) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (set: RenderedView[], child: RenderedView) => void set.push(child),
  completeRoot(_root: number, set: readonly RenderedView[]) {
    views = set;
  },
  registerEventHandler(handler: Send) {
    send = handler;
  },
  unstable_DefaultEventPriority: 32,
  unstable_getCurrentEventPriority: () => 32,
};
Object.assign(globalThis, {
  nativeFabricUIManager: new Proxy<Record<string, unknown>>(fabricManager, {
    // Functions not defined above become no-ops, so the renderer can call them without failing.
    get: (known, name) => known[String(name)] ?? (() => {}),
  }),
});

// With `native: false`, view configs come from JavaScript, as there is no native side to ask.
jest
  .requireActual<{ setRuntimeConfigProvider: (provider: () => object) => void }>(
    'react-native/Libraries/NativeComponent/NativeComponentRegistry',
  )
  .setRuntimeConfigProvider(() => ({ native: false, strict: false, verify: false }));

/**
 * Requires the renderer only here because it reads `nativeFabricUIManager` while loading, so the
 * global must be set by then.
 */
export function renderOnce(element: ReactElement): void {
  const { default: renderer } = jest.requireActual<{
    default: { render: (element: ReactElement, root: number, done: null, isNew: boolean) => void };
  }>('react-native/Libraries/Renderer/shims/ReactFabric');
  renderer.render(element, 1, null, false);
}

const flatten = (some: readonly RenderedView[]): readonly RenderedView[] =>
  some.flatMap((view) => [view, ...flatten(view.children)]);

/** Touches a text or a labelled view, moves the finger along the path, and lifts it. */
export function swipe(label: string, path: readonly (readonly [x: number, y: number])[]): void {
  // A text is held by a child of the view that shows it, so the parent is the match. Parents come
  // before their children, and the first match wins.
  const view = flatten(views).find(({ props, children }) =>
    [props?.accessibilityLabel, ...children.map((child) => child.props?.text)].includes(label),
  );
  if (!view) throw new Error(`Nothing is called ${label}`);
  let timestamp = 1000;
  const touch = (type: string, [x, y]: readonly [x: number, y: number]) => {
    // Gestures need time to pass between events. A path of two points gives 1016, 1032, 1048 and
    // 1064.
    timestamp += 16;
    // Points are offsets from the start at (200, 200), not from the previous point: [0, -50] gives
    // `pageY` 150.
    const finger = { identifier: 0, target: view.tag, pageX: 200 + x, pageY: 200 + y, timestamp };
    // `touches` lists the fingers still down, so it is empty once the finger lifts.
    const event = {
      ...finger,
      changedTouches: [finger],
      touches: type === 'topTouchEnd' ? [] : [finger],
    };
    send(view.handle, type, event);
  };
  touch('topTouchStart', [0, 0]);
  for (const point of path) touch('topTouchMove', point);
  // Lifts at the last point. An empty path makes this a tap.
  touch('topTouchEnd', path.at(-1) ?? [0, 0]);
}
