import { links } from '../platform/links';

/** A short link that opens the app with the inviting user's referral code. */
export const InviteLink = (referralCode: string): Promise<string> =>
  links.shorten({
    link: `https://zorvani.example?referral=${referralCode}`,
    domain: 'https://link.zorvani.example',
    androidPackage: 'com.zorvani.play',
    campaign: 'banner',
  });
