import { attribution } from '../../test/platform/attribution';
import { links } from '../../test/platform/links';
import { storage } from '../../test/platform/storage';
import { getInitialLink } from '../core/storage/initialLink';
import { store } from '../core/store';
import { captureReferrals, parseReferralCode, storeInstallSource } from './attribution';

const webSite = 'https://play.example/';

test.each([
  ['?referral=ABC12&x=1', 'ABC12'],
  ['?x=1&referral=A%20B#top', 'A%20B'],
  ['?referral=first&referral=last', 'last'],
  ['?referral=', undefined],
  ['?myreferral=ABC12', undefined],
  ['', undefined],
])('the referral code of the link %s is %s', (query, referral) => {
  expect(parseReferralCode(webSite + query)).toBe(referral);
});

test('a link with thousands of "&" does not block the app', () => {
  const start = performance.now();
  expect(parseReferralCode(`${webSite}?${'&'.repeat(130_000)}`)).toBeUndefined();
  expect(performance.now() - start).toBeLessThan(1000);
});

test('a later link replaces the referral code of the first one', async () => {
  links.getInitialUrl.mockResolvedValueOnce(`${webSite}?referral=Ravi`);
  captureReferrals();
  await new Promise(setImmediate);
  expect(store.getState().userReducer.referral).toBe('Ravi');
  links.open(`${webSite}?referral=Asha`);
  links.open(webSite);
  expect(store.getState().userReducer.referral).toBe('Asha');
});

test('the referral code survives a restart during the sign-up', async () => {
  links.getInitialUrl.mockResolvedValueOnce(`${webSite}?referral=Mira`);
  await getInitialLink();
  captureReferrals();
  await new Promise(setImmediate);
  expect(store.getState().userReducer.referral).toBe('Mira');
});

test('only tracked links are stored as the source of the install', async () => {
  const source = { '+clicked_branch_link': true, '~channel': 'mail' };
  attribution.getLatestReferringParams.mockResolvedValueOnce({ '~channel': 'store' });
  await storeInstallSource();
  expect(storage.values.has('userSource')).toBe(false);
  attribution.getLatestReferringParams.mockResolvedValueOnce(source);
  await storeInstallSource();
  expect(JSON.parse(storage.values.get('userSource') ?? '')).toEqual(source);
});
