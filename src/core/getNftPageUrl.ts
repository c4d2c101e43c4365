import type { Id } from './records/id';
import { appStorage } from './storage/storage';
import { webSite } from './webSite';

/** The page needs the session token in its URL. Only https may transmit it. */
export async function getNftPageUrl(userId: Id): Promise<string> {
  const url = new URL(`${webSite}/nft-glimmo`);
  url.searchParams.set('user_id', String(userId));
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken && url.protocol === 'https:') {
    url.searchParams.set('accesstoken', accessToken);
  }
  return url.href;
}
