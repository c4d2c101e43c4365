import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

const pressableRoles =
  ':is([role=checkbox], [role=radio], [role=switch], [role=tab], [role=combobox], [role=menuitem])';

/** By themselves only buttons answer to the space bar; with anything else it scrolls the page. */
function pressWithSpaceBar(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(pressableRoles)) return;
  event.preventDefault();
  if (!repeat) target.click();
}

export function runAppInPage(name: string, App: ComponentType): void {
  // As on a phone, where nobody selects labels and pictures.
  document.body.style.userSelect = 'none';
  document.addEventListener('keydown', pressWithSpaceBar);
  AppRegistry.registerComponent(name, () => App);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
