import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { BaseNavigationContainer, DarkTheme, LinkingContext } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { useReducedMotion } from 'react-native-reanimated';

import { backButton } from '../../platform/backButton';
import { AppStatusBar } from '../AppStatusBar';
import type { RootNavigator as Navigator } from '../NavigationService';
import { followLinks } from './links';
import { container, currentPlace, draw, moves, perform, startOver, usePlace } from './navigator';
import { SignInEntry, StartEntry, SurveyEntry, TabEntry } from './RouteEntry';
import { type StackName, stackRoutes, tabs } from './routes';
import { type Place, focusedEntry } from './rules';
import { TabBar } from './TabBar';
import { still, transitions } from './transitions';
import { windowState } from './windowState';

const Stack = createStackNavigator();
const Tabs = createBottomTabNavigator();

function EntryStack({ name }: { name: StackName }) {
  const lessMotion = useReducedMotion();
  return (
    <Stack.Navigator screenOptions={lessMotion ? still : transitions[name]}>
      {stackRoutes[name].map((route) => (
        <Stack.Screen
          key={route}
          name={route}
          component={name === 'Auth' ? SignInEntry : TabEntry}
        />
      ))}
    </Stack.Navigator>
  );
}

const SignIn = () => <EntryStack name="Auth" />;

const renderTabBar = () => <TabBar />;

function StatusBarOfEntry() {
  const place = usePlace();
  return (
    <AppStatusBar
      visible={place.tab === 'Others' && focusedEntry(place).name === 'StaticWebView'}
    />
  );
}

const MainTabNavigator = () => (
  <>
    <StatusBarOfEntry />
    <Tabs.Navigator screenOptions={{ headerShown: false }} tabBar={renderTabBar}>
      {tabs.map((name) => (
        <Tabs.Screen key={name} name={name}>
          {() => <EntryStack name={name} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  </>
);

const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: '#0e1527' } };
const noLinking = { options: undefined };

interface Props {
  ref?: Ref<Navigator>;
  /** Called after every change, once its screen stands. */
  onNavigationStateChange?: (previous: Place, current: Place) => void;
  /** The product's web address; links below it open the app's screens. */
  uriPrefix: string;
}

/** The app's whole tree of screens. One stands for the life of the process. */
export function RootNavigator({ ref, onNavigationStateChange, uriPrefix }: Props) {
  useImperativeHandle(ref, () => moves, []);
  useEffect(() => backButton.subscribe(() => perform({ type: 'back' })), []);
  useEffect(() => followLinks(uriPrefix), [uriPrefix]);
  useEffect(() => startOver, []);

  const place = usePlace();
  const reported = useRef(place);
  useEffect(() => {
    const previous = reported.current;
    reported.current = place;
    if (previous !== place) onNavigationStateChange?.(previous, place);
  }, [place, onNavigationStateChange]);

  return (
    <LinkingContext.Provider value={noLinking}>
      <BaseNavigationContainer
        ref={container}
        initialState={windowState(currentPlace())}
        onReady={draw}
        theme={theme}
      >
        <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Stack.Screen name="AuthLoading" component={StartEntry} />
          <Stack.Screen name="Auth" component={SignIn} />
          <Stack.Screen name="Survey" component={SurveyEntry} />
          <Stack.Screen name="App" component={MainTabNavigator} />
        </Stack.Navigator>
      </BaseNavigationContainer>
    </LinkingContext.Provider>
  );
}
