/** Where a user comes from: the friend whose link opened the app, the campaign that led to the install. */
import * as t from '../core/actionTypes';
import { getInitialLink } from '../core/initialLink';
import { appStorage } from '../core/storage';
import { store } from '../core/store';
import { attribution } from '../platform/attribution';
import { links } from '../platform/links';

/** The friend's code as it stands in a link. Where a name comes twice, the later one counts. */
export function parseReferralCode(link: string): string | undefined {
  const parameters = [...link.matchAll(/[?&]([^=#]+)=([^&#]*)/g)];
  return parameters.filter(([, name]) => name === 'referral').at(-1)?.[2] || undefined;
}

function storeReferral(link?: string): void {
  const referral = link && parseReferralCode(link);
  if (referral) store.dispatch({ type: t.REFERRAL, referral });
}

/** Keeps the code of every link from now on, and of the one that opened the app, for the sign-up. */
export function captureReferrals(): void {
  links.subscribe(storeReferral);
  getInitialLink().then(
    (link) => storeReferral(link?.url),
    () => {},
  );
}

/** Keeps what the attribution service knows of a tracked link, for the dashboard to report. */
export async function storeInstallSource(): Promise<void> {
  attribution.subscribe(() => {});
  const source = await attribution.getLatestReferringParams();
  if (source['+clicked_branch_link'] === true) {
    await appStorage.set('userSource', JSON.stringify(source));
  }
}
