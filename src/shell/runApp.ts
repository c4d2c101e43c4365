import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

import { installErrorHandler } from './installErrorHandler';

/** Android starts the registered component. */
export function runApp(name: string, load: () => ComponentType): void {
  const App = load();
  AppRegistry.registerComponent(name, () => App);
  // After loading, since the app must still close if it cannot be loaded.
  installErrorHandler();
}
