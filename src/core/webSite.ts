import { isSandboxed, servers } from './config';

/**
 * The public web site. Links to its pages can open the app's screens. The sandbox has its own copy.
 */
export const webSite = isSandboxed
  ? new URL('site', servers.user.url).href
  : process.env.EXPO_PUBLIC_WEB_SITE || 'https://www.zorvani.example';

/** The URL of a page that is shown inside the app. */
export const inAppPageUrl = (path: string): string => `${webSite}/${path}?source=app`;

/** The route that shows a page of the web site in the app. */
export const webPageRoute = (title: string, path: string) => ({
  screen: 'StaticWebView',
  // Resets `from`, since the page may replace an open web game.
  params: { title, webUrl: inAppPageUrl(path), from: '' },
});

/** The app's pages on social networks, in the order in which they are shown. */
export const socialPages = {
  facebook: process.env.EXPO_PUBLIC_FACEBOOK_PAGE || `${webSite}/facebook`,
  instagram: process.env.EXPO_PUBLIC_INSTAGRAM_PAGE || `${webSite}/instagram`,
  twitter: process.env.EXPO_PUBLIC_TWITTER_PAGE || `${webSite}/twitter`,
  youtube: process.env.EXPO_PUBLIC_YOUTUBE_PAGE || `${webSite}/youtube`,
  discord: process.env.EXPO_PUBLIC_DISCORD_PAGE || `${webSite}/discord`,
};

/** The dashboard for affiliates. Its URL contains the session token, so it must use https. */
export const affiliateHost = isSandboxed
  ? new URL('affiliate', servers.user.url).href
  : process.env.EXPO_PUBLIC_AFFILIATE_HOST || 'https://affiliate.zorvani.example';

/** The phone opens pages of these hosts in the apps that belong to them. */
export const outsideHosts = {
  nftMarket: process.env.EXPO_PUBLIC_NFT_MARKET_HOST || 'nft-market.zorvani.example',
  walletHelp: process.env.EXPO_PUBLIC_WALLET_HELP_HOST || 'wallet-help.zorvani.example',
  walletLinks: process.env.EXPO_PUBLIC_WALLET_LINK_HOST || 'wallet-links.zorvani.example',
};

export const supportChatPage = process.env.EXPO_PUBLIC_SUPPORT_CHAT_PAGE || `${webSite}/chat`;

export const sharePages = {
  facebook: isSandboxed
    ? new URL('networks/facebook/sharer/sharer.php', servers.user.url).href
    : 'https://www.facebook.com/sharer/sharer.php',
  twitter: isSandboxed
    ? new URL('networks/twitter/intent/tweet', servers.user.url).href
    : 'https://twitter.com/intent/tweet',
};
