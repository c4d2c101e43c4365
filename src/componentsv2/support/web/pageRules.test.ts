import { addUserId, getExternalUrl } from './pageRules';

test.each([
  ['https://a.example/faq?source=app', 'https://a.example/faq?source=app&user_id=42'],
  ['https://a.example/whats-new', 'https://a.example/whats-new?user_id=42'],
  ['https://a.example/#top?x', 'https://a.example/#top?x&user_id=42'],
])('the user id is added to %s', (webUrl, address) => {
  expect(addUserId(webUrl, 42)).toBe(address);
});

const metaMask = 'market://details?id=io.metamask';

test.each([
  ['https://a.example/faq', undefined],
  ['about:blank', undefined],
  ['https://install.example/?app=io.metamask', metaMask],
  ['intent://wc#Intent;package=io.metamask;end', metaMask],
  [
    'https://a.example/com.wallet.crypto.trustapp',
    'market://details?id=com.wallet.crypto.trustapp',
  ],
  ['https://nft-market.zorvani.example/7', 'https://nft-market.zorvani.example/7'],
  ['tel:+911234', 'tel:+911234'],
  ['mailto:a@b.example?subject=io.metamask', 'mailto:a@b.example?subject=io.metamask'],
  ['market://details?id=com.zorvani.play', 'market://details?id=com.zorvani.play'],
])('for %s, the URL to open outside the app is %s', (url, outside) => {
  expect(getExternalUrl(url)).toBe(outside);
});
