import { webSite } from '../core/webSite';
import { links } from '../platform/links';

const linkDomain = process.env.EXPO_PUBLIC_LINK_DOMAIN || 'https://link.zorvani.example';

/** A short link that opens the app, or its page in the store, with the inviting user's referral code. */
export const InviteLink = (referralCode: string): Promise<string> =>
  links.shorten({
    link: `${webSite}?referral=${referralCode}`,
    domain: linkDomain,
    androidPackage: 'com.zorvani.play',
    campaign: 'banner',
  });
