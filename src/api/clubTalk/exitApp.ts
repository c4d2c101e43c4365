import { app } from '../../platform/app';
import { endRunningTalk } from './loadRunningTalk';

/**
 * Leaves the voice room and the app. Android only moves the app to the background, where others
 * would still hear the user.
 */
export function exitApp(): void {
  void endRunningTalk();
  app.exit();
}
