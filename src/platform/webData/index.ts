import { ignoreErrors } from '../ignoreErrors';
import { getZorvaniPlatform } from '../zorvaniPlatform';

/**
 * Removes the cookies and the stored data of web pages. Requests of the app share the cookies.
 * Returns immediately. Fails without notice while the phone's web view is being updated.
 */
export const clearWebData = (): void => ignoreErrors(() => getZorvaniPlatform().clearWebData());
