import {
  type FunctionComponent,
  memo,
  type PropsWithChildren,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { palette } from '../../ui/theme/palette';
import { Layer, Layers } from './Layer';
import type { Route } from './navigationReducer';
import type { StackName } from './routes';
import { getTransition, type Transition, transitionEasing } from './transitions';

/** The route that slides in or out. A closing route is already removed from the stack. */
interface RouteAnimation {
  route: Route;
  transition: Transition;
  isClosing: boolean;
}

interface ViewState {
  routes: readonly Route[];
  animation?: RouteAnimation;
}

/**
 * Starts an animation if another route is on top. If only params have changed, the current
 * animation continues.
 */
function getNextViewState(stack: StackName, view: ViewState, routes: readonly Route[]): ViewState {
  const previousTop = view.routes.at(-1);
  const top = routes.at(-1);
  if (!previousTop || !top) return { routes };
  if (previousTop.key === top.key) return { ...view, routes };

  const isClosing = view.routes.some(({ key }) => key === top.key);
  const route = isClosing ? previousTop : top;
  const transition = getTransition(stack, route);
  return {
    routes,
    animation: transition && { route, transition, isClosing },
  };
}

interface CardProps extends PropsWithChildren {
  /** Set while this card is animated. */
  animation?: RouteAnimation;
  onAnimationEnd: () => void;
}

function Card({ animation, onAnimationEnd, children }: CardProps) {
  // On tablets, the window is wider than the app.
  const size = { width: palette.windowWidth, height: useWindowDimensions().height };
  const [progress] = useState(() => new Animated.Value(animation ? 0 : 1));
  const handleEnd = useEffectEvent(onAnimationEnd);

  useLayoutEffect(() => {
    if (!animation) {
      // Another route may have covered the card during its animation.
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
      if (finished) handleEnd();
    });
    return () => timing.stop();
  }, [animation, progress]);

  return (
    <Animated.View
      pointerEvents={animation ? 'none' : 'auto'}
      style={[styles.card, animation?.transition.style(progress, size)]}
    >
      {children}
    </Animated.View>
  );
}

interface Props {
  stack: StackName;
  routes: readonly Route[];
  screen: FunctionComponent<{ route: Route }>;
}

/** Renders the top route of a stack. The others stay mounted, but hidden. */
export const StackView = memo(function StackView({ stack, routes, screen: Screen }: Props) {
  const [view, setView] = useState<ViewState>({ routes });
  if (view.routes !== routes) setView(getNextViewState(stack, view, routes));
  const { animation } = view;
  const clearAnimation = () =>
    setView((current) =>
      current.animation === animation ? { ...current, animation: undefined } : current,
    );

  const renderedRoutes = animation?.isClosing ? [...routes, animation.route] : routes;
  return (
    <Layers>
      {renderedRoutes.map((route, index) => {
        const depth = renderedRoutes.length - 1 - index;
        const display = animation && depth < 2 ? 'animating' : depth === 0 ? 'visible' : 'hidden';
        return (
          <Layer key={route.key} display={display}>
            <Card
              animation={animation?.route.key === route.key ? animation : undefined}
              onAnimationEnd={clearAnimation}
            >
              <Screen route={route} />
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
