import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The phone's activity starts the registered component by itself. */
export function runApp(name: string, load: () => ComponentType): void {
  const App = load();
  AppRegistry.registerComponent(name, () => App);
}
