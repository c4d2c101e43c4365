import { webSite } from '../../core/webSite';
import { links } from '../../platform/links';

const linkDomain = process.env.EXPO_PUBLIC_LINK_DOMAIN || 'https://link.zorvani.example';

/**
 * Returns a short link with the user's referral code. It opens the app or its page in the Play
 * Store. If it cannot be created, the link opens the web site.
 */
export function InviteLink(referralCode: string): Promise<string> {
  const link = `${webSite}?referral=${referralCode}`;
  const request = { domain: linkDomain, androidPackage: 'com.zorvani.play', campaign: 'banner' };
  return links.shorten({ link, ...request }).catch(() => link);
}
