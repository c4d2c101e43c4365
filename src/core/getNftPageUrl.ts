import type { Id } from './records/id';
import { appStorage } from './storage';
import { webSite } from './webSite';

/** The page needs the session token in its URL. Only https may transmit it. */
export async function getNftPageUrl(userId: Id): Promise<string> {
  const address = new URL(`${webSite}/nft-glimmo`);
  address.searchParams.set('user_id', String(userId));
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken && address.protocol === 'https:') {
    address.searchParams.set('accesstoken', accessToken);
  }
  return address.href;
}
