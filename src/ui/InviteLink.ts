import { webSite } from '../core/webSite';
import { links } from '../platform/links';

const linkDomain = process.env.EXPO_PUBLIC_LINK_DOMAIN || 'https://link.zorvani.example';

/**
 * A short link that opens the app, or its page in the store, with the inviting user's referral code. Where none
 * can be had just now, it is the web site's own.
 */
export function InviteLink(referralCode: string): Promise<string> {
  const link = `${webSite}?referral=${referralCode}`;
  const request = { domain: linkDomain, androidPackage: 'com.zorvani.play', campaign: 'banner' };
  return links.shorten({ link, ...request }).catch(() => link);
}
