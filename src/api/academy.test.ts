import { setUpSignedInUser } from '../../test/actionCreators';
import { getArticles, getLinkMetadata, getOwnArticles, shareArticle } from './academy';

const { sandbox } = setUpSignedInUser();
const link = 'https://www.ashaplays.test/five-captains';

test('a link can be shared once per match, and again after a failed request', async () => {
  const { id } = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!;
  expect(await getLinkMetadata(link)).toMatchObject({ title: 'Five captains' });
  expect(await getLinkMetadata('nothing')).toBeNull();

  sandbox.interference.add({ path: '/user/article', status: 500, times: 4 });
  expect(await shareArticle(id, link, true)).toBe('unsent');
  expect(await getOwnArticles(id)).toBeUndefined();
  expect(await shareArticle(id, link, true)).toBe('shared');
  expect(await shareArticle(id, link, true)).toBe('refused');

  const own = (await getOwnArticles(id))!;
  expect(own.at(-1)).toMatchObject({ status: 'In review', json_data: { link } });
  sandbox.world.advance(60 * 60_000);
  expect(await getArticles(id)).toContainEqual(expect.objectContaining({ id: own.at(-1)!.id }));
  expect(await getOwnArticles()).toEqual([]);
});

test('a link without a response is "shared" only if it is new in the list', async () => {
  const { id } = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!;
  sandbox.interference.add({ path: '/user/article', method: 'POST', cut: true });
  expect(await shareArticle(id, link, true)).toBe('unsent');
  sandbox.interference.add({ path: '/user/article', method: 'POST', lost: true });
  expect(await shareArticle(id, link, true)).toBe('shared');
  sandbox.interference.add({ path: '/user/article', method: 'POST', status: 500 });
  expect(await shareArticle(id, link, true)).toBe('refused');
});

test('a link is invalid if the server cannot read its page', async () => {
  sandbox.interference.add({ path: '/user/article/link-metadata', status: 500 });
  expect(await getLinkMetadata(link)).toBeNull();
});
