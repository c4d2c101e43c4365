/** Receives the views that React Native renders. Their sizes are estimates. */
import { checkCommand } from './nativeModules';
import { hasView } from './nativeSources';

/** React's internal node of a component or view. Events refer to it. */
export interface Fiber {
  /** A component, or the name of a native view. */
  type: unknown;
  memoizedProps?: Record<string, unknown> | null;
  return: Fiber | null;
}

export interface View {
  tag: number;
  kind: string;
  props: Record<string, unknown>;
  children: View[];
  fiber: Fiber;
}

const size = { width: 390, height: 844 };

/** Lists fill the screen. Their rows are small, so that all of them are rendered. */
const getFrame = ({ kind }: View) => ({
  x: 0,
  y: 0,
  width: size.width,
  height: /Scroll|Pager|Root/.test(kind) ? size.height : size.height / 40,
});

const getBox = (view: View) => Object.values(getFrame(view));

type EmitEvent = (fiber: Fiber, type: string, event: object) => void;
type Measured = (...numbers: number[]) => void;

export const getText = (view: View): string =>
  view.kind === 'RCTRawText' ? String(view.props.text) : view.children.map(getText).join('');

/** Returns the text by which a user finds the view: its label, its text or its placeholder. */
export function getLabel(view: View): string {
  const { accessibilityLabel, placeholder } = view.props;
  const text = view.kind === 'RCTText' ? getText(view) : '';
  return (accessibilityLabel ?? placeholder ?? text) as string;
}

const withProps = (view: View, props: View['props']): View => ({
  ...view,
  props: { ...view.props, ...props },
});

export class Screen {
  renderCount = 0;
  #roots: View[] = [];
  #measured = new Set<number>();
  #emitEvent: EmitEvent = () => {};

  constructor(
    readonly later: (work: () => void) => void,
    readonly refuse: (why: string) => void,
    readonly refuseView: (why: string, fiber: Fiber) => void,
  ) {}

  /** All visible views, from back to front. */
  views(from = this.#roots): View[] {
    return from.flatMap((view) =>
      view.props.display === 'none' ? [] : [view, ...this.views(view.children)],
    );
  }

  send(view: View, type: string, event: object): void {
    this.later(() => this.#emitEvent(view.fiber, type, { target: view.tag, ...event }));
  }

  /**
   * Both events are sent immediately, so that a slow machine does not turn it into a long press.
   */
  touch(view: View): void {
    const finger = { identifier: 0, target: view.tag, pageX: 1, pageY: 1 };
    const down = { ...finger, changedTouches: [finger], touches: [finger] };
    this.send(view, 'topTouchStart', down);
    this.send(view, 'topTouchEnd', { ...down, touches: [] });
  }

  #show(roots: View[]): void {
    this.renderCount++;
    this.#roots = roots;
    for (const view of this.views()) {
      if (!view.props.onLayout || this.#measured.has(view.tag)) continue;
      this.#measured.add(view.tag);
      this.send(view, 'topLayout', { layout: getFrame(view) });
    }
  }

  /** React Native's interface to native views, called Fabric. */
  readonly manager = {
    createNode: (
      tag: number,
      kind: string,
      _root: number,
      props: View['props'] | null,
      fiber: Fiber,
    ): View => {
      if (!hasView(kind)) {
        this.refuseView(`No Kotlin or Java source registers the view ${kind}.`, fiber);
      }
      // The worklets library recognizes native views by this key.
      const isNative = { REANIMATED_MAGIC_KEY: true };
      return { tag, kind, props: { ...props }, children: [], fiber, ...isNative };
    },
    cloneNodeWithNewChildren: (view: View): View => ({ ...view, children: [] }),
    cloneNodeWithNewProps: withProps,
    cloneNodeWithNewChildrenAndProps: (view: View, props: View['props']): View => ({
      ...withProps(view, props),
      children: [],
    }),
    appendChild: (parent: View, child: View) => {
      // Browsers show such text, but phones don't.
      if (child.kind === 'RCTRawText' && child.props.text && !parent.kind.includes('Text')) {
        this.refuseView(`Phones show no text outside of a Text: ${getText(child)}`, child.fiber);
      }
      parent.children.push(child);
      return parent;
    },
    createChildSet: () => [],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot: (_root: number, views: View[]) => this.#show(views),
    registerEventHandler: (emitEvent: EmitEvent) => void (this.#emitEvent = emitEvent),
    setNativeProps: (view: View, props: object) => void Object.assign(view.props, props),
    measure: (view: View, done: Measured) => done(...getBox(view), 0, 0),
    measureInWindow: (view: View, done: Measured) => done(...getBox(view)),
    measureLayout: (view: View, _other: View, _failed: unknown, done: Measured) =>
      done(...getBox(view)),
    getBoundingClientRect: getBox,
    dispatchCommand: ({ kind }: View, name: string, args: unknown[]) =>
      checkCommand(kind, name, args, this.refuse),
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 536870912,
  };
}
