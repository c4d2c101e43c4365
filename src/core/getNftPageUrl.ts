import type { Id } from './records/id';
import { appStorage } from './storage';
import { webSite } from './webSite';

/** The page reads the session from its own address, which must not travel in the clear. */
export async function getNftPageUrl(userId: Id): Promise<string> {
  const address = new URL(`${webSite}/nft-glimmo`);
  address.searchParams.set('user_id', String(userId));
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken && address.protocol === 'https:') {
    address.searchParams.set('accesstoken', accessToken);
  }
  return address.href;
}
