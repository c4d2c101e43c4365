import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { backButton } from '../../platform/backButton';
import { palette } from '../../ui/palette';
import type { RootNavigator as Navigator } from '../NavigationService';
import { StackView } from './StackView';
import { followLinks } from './links';
import { MainTabNavigator } from './MainTabNavigator';
import {
  dispatchNavigation,
  getNavigationState,
  resetNavigation,
  rootNavigation,
  useNavigationState,
} from './navigator';
import { AuthScreen, RouteScreen } from './RouteScreen';
import { type NavigationState, getFocusedRoute } from './navigationReducer';
import { TapShield } from './TapShield';

interface Props {
  ref?: Ref<Navigator>;
  /** Called after every change, once its screen stands. */
  onNavigationStateChange?: (previous: NavigationState, current: NavigationState) => void;
  /** The product's web address; links below it open the app's screens. */
  uriPrefix: string;
}

/** The app's whole tree of screens. One stands for the life of the process. */
export function RootNavigator({ ref, onNavigationStateChange, uriPrefix }: Props) {
  useImperativeHandle(ref, () => rootNavigation, []);
  // Screens that have something to ask take the button themselves.
  useEffect(() => {
    const back = () =>
      dispatchNavigation({ type: 'back' }, [getFocusedRoute(getNavigationState())]);
    return backButton.subscribe(back);
  }, []);
  useEffect(() => followLinks(uriPrefix), [uriPrefix]);
  useEffect(() => resetNavigation, []);

  const place = useNavigationState();
  const reported = useRef(place);
  useEffect(() => {
    const previous = reported.current;
    reported.current = place;
    if (previous !== place) onNavigationStateChange?.(previous, place);
  }, [place, onNavigationStateChange]);

  return (
    <View style={styles.window}>
      <RootRoute key={place.rootRoute.key} place={place} />
      <TapShield key={`over ${getFocusedRoute(place).key}`} />
    </View>
  );
}

function RootRoute({ place }: { place: NavigationState }) {
  switch (place.rootRoute.name) {
    case 'App':
      return <MainTabNavigator place={place} />;
    case 'Auth':
      return <StackView stack="Auth" routes={place.stacks.Auth} screen={AuthScreen} />;
    case 'AuthLoading':
      return <RouteScreen route={place.rootRoute} wrapper="withAppScreen" />;
    case 'Survey':
      return <RouteScreen route={place.rootRoute} wrapper="withSurveyScreen" />;
  }
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: palette.background },
});
