import {
  type FunctionComponent,
  memo,
  type PropsWithChildren,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { palette } from '../../ui/palette';
import { Layer, Layers } from './Layer';
import type { Route } from './navigationReducer';
import type { StackName } from './routes';
import { getTransition, type Transition, transitionEasing } from './transitions';

/** The one entry that is on its way: coming in on top, or going although the stack has dropped it. */
interface RouteAnimation {
  route: Route;
  transition: Transition;
  isClosing: boolean;
}

interface ViewState {
  routes: readonly Route[];
  animation?: RouteAnimation;
}

/** What moves when the stack changes; whatever is on its way goes on when only params have changed. */
function getNextViewState(
  stack: StackName,
  before: ViewState,
  entries: readonly Route[],
): ViewState {
  const old = before.routes.at(-1);
  const top = entries.at(-1);
  if (!old || !top) return { routes: entries };
  if (old.key === top.key) return { ...before, routes: entries };

  const leaves = before.routes.some(({ key }) => key === top.key);
  const entry = leaves ? old : top;
  const transition = getTransition(stack, entry);
  return {
    routes: entries,
    animation: transition && { route: entry, transition, isClosing: leaves },
  };
}

interface CardProps extends PropsWithChildren {
  /** Given while this very card is on its way. */
  animation?: RouteAnimation;
  onAnimationEnd: () => void;
}

function Card({ animation, onAnimationEnd, children }: CardProps) {
  const window = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(animation ? 0 : 1));
  const settled = useEffectEvent(onAnimationEnd);

  useLayoutEffect(() => {
    if (!animation) {
      // Another entry may have covered it before it had quite arrived.
      progress.setValue(1);
      return;
    }
    const { transition, isClosing } = animation;
    const timing = Animated.timing(progress, {
      toValue: isClosing ? 0 : 1,
      duration: transition.duration,
      easing: transitionEasing,
      useNativeDriver: Platform.OS !== 'web',
    });
    timing.start(({ finished }) => {
      if (finished) settled();
    });
    return () => timing.stop();
  }, [animation, progress]);

  return (
    <Animated.View
      pointerEvents={animation ? 'none' : 'auto'}
      style={[styles.card, animation?.transition.style(progress, window)]}
    >
      {children}
    </Animated.View>
  );
}

interface Props {
  stack: StackName;
  routes: readonly Route[];
  screen: FunctionComponent<{ entry: Route }>;
}

/** Draws one stack: the top entry, and below it, hidden but alive, all the others. */
export const StackView = memo(function EntryStack({ stack, routes, screen: Screen }: Props) {
  const [drawn, setDrawn] = useState<ViewState>({ routes });
  if (drawn.routes !== routes) setDrawn(getNextViewState(stack, drawn, routes));
  const { animation } = drawn;
  const settle = () =>
    setDrawn((now) => (now.animation === animation ? { ...now, animation: undefined } : now));

  const all = animation?.isClosing ? [...routes, animation.route] : routes;
  return (
    <Layers>
      {all.map((entry, index) => {
        const depth = all.length - 1 - index;
        const display = animation && depth < 2 ? 'moving' : depth === 0 ? 'still' : 'hidden';
        return (
          <Layer key={entry.key} display={display}>
            <Card
              animation={animation?.route.key === entry.key ? animation : undefined}
              onAnimationEnd={settle}
            >
              <Screen entry={entry} />
            </Card>
          </Layer>
        );
      })}
    </Layers>
  );
});

const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: palette.background },
});
