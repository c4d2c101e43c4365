import type { Id } from '../../../core/records/id';
import { outsideHosts, webSite } from '../../../core/webSite';

/** The web pages expect the user's id at the very end of the URL. */
export const addUserId = (webUrl: string, userId: Id = ''): string =>
  `${webUrl}${webUrl.includes('?') ? '&' : '?'}user_id=${userId}`;

type StyleRule = [selector: string, style: Record<string, string>];

const hiddenStyle = { display: 'none' };
const darkBackground: StyleRule = ['body', { background: '#161F37' }];

/** Hides what the app's own header already shows. */
const withoutHeaderAndFooter: StyleRule[] = [
  ['.header', hiddenStyle],
  ['.footer', hiddenStyle],
  ['.static-page', { padding: '0 0 50px' }],
  ['.page_title', hiddenStyle],
];

/** Stops at the first missing element, so that pages of other websites are not changed. */
const createStylingScript = (rules: StyleRule[]): string => `{
  const applyRule = ([selector, style]) => {
    const element = document.querySelector(selector);
    return element && Object.assign(element.style, style);
  };
  ${JSON.stringify(rules)}.every(applyRule);
}
true;`;

export const contactStylingScript = createStylingScript([
  ...withoutHeaderAndFooter,
  ['.go-back', hiddenStyle],
  darkBackground,
]);

export const getStylingScript = (webUrl?: string): string =>
  createStylingScript(
    webUrl === `${webSite}/whats-new`
      ? [
          ['.title', hiddenStyle],
          ['.timeline', { top: '2rem' }],
        ]
      : [...withoutHeaderAndFooter, darkBackground],
  );

const walletApps = ['io.metamask', 'com.wallet.crypto.trustapp'];

/** Returns the URL to open outside the app, or undefined if the page loads inside. */
export function getExternalUrl(url: string): string | undefined {
  if (/^(https?|intent|market|ws):/i.test(url)) {
    const wallet = walletApps.find((id) => url.includes(id));
    if (wallet) return `market://details?id=${wallet}`;
    if (Object.values(outsideHosts).some((host) => url.includes(host))) return url;
  }
  return /^(https?|about):/i.test(url) ? undefined : url;
}
