import { getAppUrls } from './getAppUrls';

const pay = 'pay?pa=zorvani@bank&am=100.00';
const page = 'https://bank.example/app?id=1';

test.each([
  ['upi://pay?pa=a', ['upi://pay?pa=a']],
  [`intent://${pay}#Intent;scheme=upi;package=com.bank;end`, [`upi://${pay}`]],
  [`intent:${pay}#Intent;scheme=bank;end`, [`bank:${pay}`]],
  [
    `intent://${pay}#Intent;scheme=upi;S.browser_fallback_url=${encodeURIComponent(page)};end;`,
    [`upi://${pay}`, page],
  ],
  [`intent://a#Intent;package=com.bank;S.browser_fallback_url=${page};end`, [page]],
  ['intent://a#Intent;scheme=upi;S.browser_fallback_url=javascript:alert(1);end', ['upi://a']],
  ['intent://a#Intent;scheme=upi;S.browser_fallback_url=%;end', ['upi://a']],
  ['intent:alert(1)#Intent;scheme=javascript;end', []],
  ['intent://a', []],
  ['JavaScript:alert(1)', []],
  ['file:///data/user/0/secret', []],
  ['', []],
])('for "%s", getAppUrls returns %j', (url, addresses) =>
  expect(getAppUrls(url)).toEqual(addresses),
);
