import type { Id } from '../../../core/records/id';
import { outsideHosts, webSite } from '../../../core/webSite';

/** Every page learns who looks at it, at the very end of its address. */
export const addressFor = (webUrl: string, userId: Id = ''): string =>
  `${webUrl}${webUrl.includes('?') ? '&' : '?'}user_id=${userId}`;

type Step = [selector: string, style: Record<string, string>];

const hidden = { display: 'none' };
const ground: Step = ['body', { background: '#161F37' }];

/** What the app's header has already is taken off the product's pages. */
const plain: Step[] = [
  ['.header', hidden],
  ['.footer', hidden],
  ['.static-page', { padding: '0 0 50px' }],
  ['.page_title', hidden],
];

/** It stops at the first part that a page lacks, so that foreign pages stay as they are. */
const styling = (steps: Step[]): string => `{
  const wears = ([selector, style]) => {
    const part = document.querySelector(selector);
    return part && Object.assign(part.style, style);
  };
  ${JSON.stringify(steps)}.every(wears);
}
true;`;

export const contactStyling = styling([...plain, ['.go-back', hidden], ground]);

export const stylingOf = (webUrl?: string): string =>
  styling(
    webUrl === `${webSite}/whats-new`
      ? [
          ['.title', hidden],
          ['.timeline', { top: '2rem' }],
        ]
      : [...plain, ground],
  );

const walletApps = ['io.metamask', 'com.wallet.crypto.trustapp'];

/** What the phone opens in the place of an address that does not load in the app. */
export function opensOutside(url: string): string | undefined {
  if (/^(https?|intent|market|ws):/i.test(url)) {
    const wallet = walletApps.find((id) => url.includes(id));
    if (wallet) return `market://details?id=${wallet}`;
    if (Object.values(outsideHosts).some((host) => url.includes(host))) return url;
  }
  return /^(https?|about):/i.test(url) ? undefined : url;
}
