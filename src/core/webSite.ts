import { isSandboxed, servers } from './config';

/** The product's web site. Links below it open the app's screens. The sandbox has one beside its APIs. */
export const webSite = isSandboxed
  ? new URL('site', servers.user.url).href
  : process.env.EXPO_PUBLIC_WEB_SITE || 'https://www.zorvani.example';

/** A page of it that knows that the app shows it. */
export const inAppPageUrl = (path: string): string => `${webSite}/${path}?source=app`;

/** Where a message or a link leads that names such a page. */
export const webPageRoute = (title: string, path: string) => ({
  screen: 'StaticWebView',
  // `from` is said outright, since the page may take the place of a game's that is open.
  params: { title, webUrl: inAppPageUrl(path), from: '' },
});

/** Where the product is followed, in the order in which the pages are shown. */
export const socialPages = {
  facebook: process.env.EXPO_PUBLIC_FACEBOOK_PAGE || `${webSite}/facebook`,
  instagram: process.env.EXPO_PUBLIC_INSTAGRAM_PAGE || `${webSite}/instagram`,
  twitter: process.env.EXPO_PUBLIC_TWITTER_PAGE || `${webSite}/twitter`,
  youtube: process.env.EXPO_PUBLIC_YOUTUBE_PAGE || `${webSite}/youtube`,
  discord: process.env.EXPO_PUBLIC_DISCORD_PAGE || `${webSite}/discord`,
};

/** Tells those who bring players what came of it. Gets the session in its addresses: https only. */
export const affiliateHost = isSandboxed
  ? new URL('affiliate', servers.user.url).href
  : process.env.EXPO_PUBLIC_AFFILIATE_HOST || 'https://affiliate.zorvani.example';

/** Hosts whose pages the phone opens, in the apps that are made for them. */
export const outsideHosts = {
  nftMarket: process.env.EXPO_PUBLIC_NFT_MARKET_HOST || 'nft-market.zorvani.example',
  walletHelp: process.env.EXPO_PUBLIC_WALLET_HELP_HOST || 'wallet-help.zorvani.example',
  walletLinks: process.env.EXPO_PUBLIC_WALLET_LINK_HOST || 'wallet-links.zorvani.example',
};

/** The page on which users talk with the support. */
export const supportChatPage = process.env.EXPO_PUBLIC_SUPPORT_CHAT_PAGE || `${webSite}/chat`;

/** Pages of networks that take what users share. */
export const sharePages = {
  facebook: isSandboxed
    ? new URL('networks/facebook/sharer/sharer.php', servers.user.url).href
    : 'https://www.facebook.com/sharer/sharer.php',
  twitter: isSandboxed
    ? new URL('networks/twitter/intent/tweet', servers.user.url).href
    : 'https://twitter.com/intent/tweet',
};
