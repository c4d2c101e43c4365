/*
 * Turns drags by touch or mouse into pull-to-refresh. `followPulls` listens on the DOM node and
 * reports each distance to `pulled`, which moves and fades in the spinner. At the end of a drag,
 * `release` resets the distance and calls `onRefresh` if the pull was long enough. The parent owns
 * `refreshing`, and while it is true the spinner stays at the trigger distance.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, View, type RefreshControlProps } from 'react-native';

/**
 * Measured on the spinner, which moves half as far as the finger: a drag of 128 pixels triggers a
 * refresh.
 */
const TRIGGER_DISTANCE = 64;
const MAX_DISTANCE = 96;
const SPINNER_SIZE = 40;

/** Pull-to-refresh for browsers, like React Native's `RefreshControl` on phones. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, colors, progressBackgroundColor, style, children } = props;
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  // The listeners are attached once, but an effect event still sees the latest `refreshing` and
  // `onRefresh`.
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= TRIGGER_DISTANCE && !refreshing) onRefresh?.();
  });

  useEffect(() => {
    const node = frame.current;
    // In browsers, the ref of a View holds its DOM element. The returned function removes the
    // listeners on unmount.
    if (node instanceof HTMLElement) return followPulls(node, setPulled, release);
  }, []);

  const distance = refreshing ? TRIGGER_DISTANCE : pulled;
  return (
    // React Native passes the scroll view's style to this element.
    <View ref={frame} style={[style, clipped]}>
      {children}
      <View
        style={{
          position: 'absolute',
          top: -SPINNER_SIZE,
          alignSelf: 'center',
          width: SPINNER_SIZE,
          height: SPINNER_SIZE,
          borderRadius: SPINNER_SIZE / 2,
          justifyContent: 'center',
          backgroundColor: progressBackgroundColor,
          opacity: distance / TRIGGER_DISTANCE,
          transform: [{ translateY: distance }],
          pointerEvents: 'none',
        }}
      >
        <ActivityIndicator animating={refreshing} hidesWhenStopped={false} color={colors?.[0]} />
      </View>
    </View>
  );
}

/**
 * Hides the spinner while it rests above the upper edge. It follows `style` in the array, so it
 * wins over the scroll view's own overflow.
 */
const clipped: object = { overflowX: 'hidden', overflowY: 'hidden' };

/** Reports how far the scroll area is being pulled down, and when it is released. */
function followPulls(
  node: HTMLElement,
  onPull: (distance: number) => void,
  onEnd: (distance: number) => void,
): () => void {
  // Set only during a gesture that can still become a pull. `move` and `end` ignore everything
  // else.
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  const begin = (target: EventTarget | null, x: number, y: number) => {
    distance = 0;
    start = isAtTop(target, node) ? { x, y } : undefined;
  };
  const move = (event: Event, x: number, y: number) => {
    if (!start) return;
    const down = y - start.y;
    // Before a pull has begun, the movement must be more downward than sideways. Up to 4 pixels
    // the gesture stays undecided: 3 across and 1 down waits, while 6 across and 2 down gives it
    // up.
    if (!distance && Math.abs(x - start.x) >= down) {
      if (Math.hypot(x - start.x, down) > 4) start = undefined;
      return;
    }
    // Keeps the browser from scrolling or selecting text during the pull.
    if (event.cancelable) event.preventDefault();
    distance = Math.min(Math.max(down / 2, 0), MAX_DISTANCE);
    onPull(distance);
  };
  const end = () => {
    if (start && distance) onEnd(distance);
    // A mouse also moves with no button pressed. Without this, such moves would continue the pull.
    start = undefined;
  };

  const abortController = new AbortController();
  // `preventDefault` has no effect in a passive listener. The shared signal removes all listeners
  // at once.
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    handle: (event: HTMLElementEventMap[Name]) => void,
  ) => node.addEventListener(name, handle, { passive: false, signal: abortController.signal });

  listen('touchstart', ({ target, touches: [touch] }) => {
    if (touch) begin(target, touch.clientX, touch.clientY);
  });
  listen('touchmove', (event) => {
    const touch = event.touches[0];
    if (touch) move(event, touch.clientX, touch.clientY);
  });
  listen('touchend', end);
  listen('touchcancel', end);
  listen('mousedown', ({ target, clientX, clientY }) => begin(target, clientX, clientY));
  listen('mousemove', (event) => move(event, event.clientX, event.clientY));
  listen('mouseup', end);
  listen('mouseleave', end);
  return () => abortController.abort();
}

/**
 * Looks at each element from the target up to the frame. If one is scrolled down, the drag should
 * scroll it back instead.
 */
function isAtTop(target: EventTarget | null, node: HTMLElement): boolean {
  let element = target instanceof Element ? target : null;
  while (element && element !== node) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}
