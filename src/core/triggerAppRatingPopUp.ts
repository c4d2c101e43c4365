import { device } from '../platform/device';
import { storeReview } from '../platform/storeReview';
import { appStoreUrl, playStoreUrl } from './appStoreUrls';
import { isPlaystoreBuild } from './config';

const DELAY = 2000;

/** Asks for a rating a moment after something pleasant. Builds from the web site have no store to rate in. */
export function triggerAppRatingPopUp(fromStore = isPlaystoreBuild): void {
  const isIphone = device.os === 'ios';
  if (!fromStore && !isIphone) return;
  setTimeout(() => storeReview.request(isIphone ? appStoreUrl : playStoreUrl), DELAY);
}
