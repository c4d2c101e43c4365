import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

import { installErrorHandler } from './installErrorHandler';

/** The phone's activity starts the registered component by itself. */
export function runApp(name: string, load: () => ComponentType): void {
  const App = load();
  AppRegistry.registerComponent(name, () => App);
  // Not earlier: an app that cannot even be loaded has to end.
  installErrorHandler();
}
