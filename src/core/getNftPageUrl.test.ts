import { getNftPageUrl } from './getNftPageUrl';
import { storeData } from './storage/storage';

const site = { webSite: '' };
jest.mock('./webSite', () => ({
  get webSite() {
    return site.webSite;
  },
}));

test.each([
  ['https://play.example', 'https://play.example/nft-glimmo?user_id=7&accesstoken=a%26b'],
  ['http://play.example', 'http://play.example/nft-glimmo?user_id=7'],
])(
  'the URL of the page on %s contains the session token only with https',
  async (address, page) => {
    site.webSite = address;
    await storeData('accesstoken', 'a&b');
    expect(await getNftPageUrl(7)).toBe(page);
  },
);
