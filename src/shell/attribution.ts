/** Finds out how the user came to the app: through a friend's link, or a campaign. */
import * as t from '../core/actionTypes';
import { getInitialLink } from '../core/storage/initialLink';
import { storeData } from '../core/storage/storage';
import { store } from '../core/store';
import { attribution } from '../platform/attribution';
import { links } from '../platform/links';

/**
 * Returns the code as it is in the link, still URL-encoded. If the parameter is repeated, the last
 * one is used.
 */
export function parseReferralCode(link: string): string | undefined {
  const parameters = [...link.matchAll(/[?&]([^?&=#]+)=([^&#]*)/g)];
  return parameters.filter(([, name]) => name === 'referral').at(-1)?.[2] || undefined;
}

function storeReferral(link?: string): void {
  const referral = link && parseReferralCode(link);
  if (referral) store.dispatch({ type: t.REFERRAL, referral });
}

/**
 * Stores the referral code of the link that opened the app, and of all later links, for the
 * sign-up.
 */
export function captureReferrals(): void {
  links.subscribe(storeReferral);
  getInitialLink().then(
    (link) => storeReferral(link?.url),
    () => {},
  );
}

/** Stores the campaign data of a tracked link. Home reports it. */
export async function storeInstallSource(): Promise<void> {
  attribution.subscribe(() => {});
  const source = await attribution.getLatestReferringParams();
  if (source['+clicked_branch_link'] === true) {
    await storeData('userSource', JSON.stringify(source));
  }
}
