import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

const pressableRoles =
  ':is([role=checkbox], [role=radio], [role=switch], [role=tab], [role=combobox], [role=menuitem])';

/** In browsers, only buttons react to the space bar. On other elements, it scrolls the page. */
function pressWithSpaceBar(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(pressableRoles)) return;
  event.preventDefault();
  if (!repeat) target.click();
}

export function runAppInPage(name: string, App: ComponentType): void {
  // As on phones, where labels and images cannot be selected.
  document.body.style.userSelect = 'none';
  document.addEventListener('keydown', pressWithSpaceBar);
  AppRegistry.registerComponent(name, () => App);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
