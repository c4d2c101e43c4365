import { device } from '../platform/device';
import { storeReview } from '../platform/storeReview';
import { appStoreUrl, playStoreUrl } from './appStoreUrls';
import { isPlaystoreBuild } from './config';

const DELAY = 2000;

/**
 * Asks for a rating in the app store, after a short delay. Builds from the web site have no store.
 */
export function triggerAppRatingPopUp(fromStore = isPlaystoreBuild): void {
  const isIphone = device.os === 'ios';
  if (!fromStore && !isIphone) return;
  setTimeout(() => storeReview.request(isIphone ? appStoreUrl : playStoreUrl), DELAY);
}
