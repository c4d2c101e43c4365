import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack';
import { Easing } from 'react-native';

import type { StackName } from './routes';

const curve = Easing.bezier(0.445, 0.05, 0.55, 0.95);

/** 0 when the entry is one step above what is shown, 1 from the moment it is shown itself. */
type Progress = Parameters<StackCardStyleInterpolator>[0]['current']['progress'];

const from = (distance: number, progress: Progress) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });

const animated = (
  duration: number,
  cardStyleInterpolator: StackCardStyleInterpolator,
): StackNavigationOptions => {
  const spec = { animation: 'timing', config: { duration, easing: curve } } as const;
  return {
    ...plain,
    animation: 'default',
    transitionSpec: { open: spec, close: spec },
    cardStyleInterpolator,
  };
};

const plain: StackNavigationOptions = { headerShown: false };

const inPlace: StackNavigationOptions = { ...plain, animation: 'none' };

const rise = animated(300, ({ current, layouts }) => ({
  cardStyle: { transform: [{ translateY: from(layouts.screen.height, current.progress) }] },
}));

const riseAndFadeIn = animated(500, ({ current, layouts }) => ({
  cardStyle: {
    opacity: current.progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0.2, 1] }),
    transform: [{ translateY: from(layouts.screen.height, current.progress) }],
  },
}));

const slideIn = animated(500, ({ current, layouts }) => ({
  cardStyle: { transform: [{ translateX: from(layouts.screen.width, current.progress) }] },
}));

/** An entry moves as its own param `transition` says. */
interface Moving {
  route: { params?: object };
}

const transitionOf = ({ route }: Moving): unknown =>
  route.params && 'transition' in route.params ? route.params.transition : undefined;

const inTabs = (moving: Moving): StackNavigationOptions =>
  transitionOf(moving) === 'bottomTransition' ? rise : inPlace;

function inSignIn(moving: Moving): StackNavigationOptions {
  const transition = transitionOf(moving) ?? 'default';
  if (transition === 'bottomTransition') return riseAndFadeIn;
  return transition === 'default' ? slideIn : inPlace;
}

export const transitions: Record<StackName, StackNavigationOptions | typeof inTabs> = {
  Auth: inSignIn,
  Matches: inTabs,
  History: inTabs,
  Alerts: plain,
  WalletMain: inTabs,
  Others: inTabs,
};

/** For everybody who has asked the phone for less motion. */
export const still = inPlace;
