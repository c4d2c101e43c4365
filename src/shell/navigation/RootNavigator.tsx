import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { backButton } from '../../platform/backButton';
import { palette } from '../../ui/theme/palette';
import type { RootNavigator as Navigator } from '../NavigationService';
import { followLinks } from './links';
import { MainTabNavigator } from './MainTabNavigator';
import { type NavigationState, getFocusedRoute } from './navigationReducer';
import {
  dispatchNavigation,
  getNavigationState,
  resetNavigation,
  rootNavigation,
  useNavigationState,
} from './navigator';
import { AuthScreen, RouteScreen } from './RouteScreen';
import { StackView } from './StackView';
import { TapShield } from './TapShield';

interface Props {
  ref?: Ref<Navigator>;
  onNavigationStateChange?: (previous: NavigationState, current: NavigationState) => void;
  /** The URL of the web site. Links that start with it open screens. */
  uriPrefix: string;
}

/** There is one for the whole life of the app. */
export function RootNavigator({ ref, onNavigationStateChange, uriPrefix }: Props) {
  useImperativeHandle(ref, () => rootNavigation, []);
  // Screens with unsaved changes subscribe to the back button themselves.
  useEffect(() => {
    const handleBackButton = () =>
      dispatchNavigation({ type: 'back' }, [getFocusedRoute(getNavigationState())]);
    return backButton.subscribe(handleBackButton);
  }, []);
  useEffect(() => followLinks(uriPrefix), [uriPrefix]);
  useEffect(() => resetNavigation, []);

  const state = useNavigationState();
  const reportedState = useRef(state);
  useEffect(() => {
    const previous = reportedState.current;
    reportedState.current = state;
    if (previous !== state) onNavigationStateChange?.(previous, state);
  }, [state, onNavigationStateChange]);

  return (
    <View style={styles.window}>
      <RootRoute key={state.rootRoute.key} state={state} />
      <TapShield key={`over ${getFocusedRoute(state).key}`} />
    </View>
  );
}

function RootRoute({ state }: { state: NavigationState }) {
  switch (state.rootRoute.name) {
    case 'App':
      return <MainTabNavigator state={state} />;
    case 'Auth':
      return <StackView stack="Auth" routes={state.stacks.Auth} screen={AuthScreen} />;
    case 'AuthLoading':
      return <RouteScreen route={state.rootRoute} wrapper="withAppScreen" />;
    case 'Survey':
      return <RouteScreen route={state.rootRoute} wrapper="withSurveyScreen" />;
  }
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: palette.background },
});
