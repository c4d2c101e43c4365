import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

export function runAppInPage(name: string, App: ComponentType): void {
  // As on a phone, where nobody selects labels and pictures.
  document.body.style.userSelect = 'none';
  AppRegistry.registerComponent(name, () => App);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
