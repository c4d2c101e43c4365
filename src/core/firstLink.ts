import { links } from '../platform/links';
import { appStorage, storeData } from './storage';

const KEPT = 'firstLink';

export const keepLink = (link: string): Promise<void> => storeData(KEPT, link);

/**
 * The link that has brought the user, up until he is in. Who signs up fetches codes from other apps, and a
 * phone that frees this one meanwhile does not hand the link over again.
 */
export async function firstLink(): Promise<string | null> {
  const link = await links.initial();
  if (link) await keepLink(link);
  return link ?? appStorage.get(KEPT);
}

export const forgetLink = (): Promise<void> => appStorage.remove([KEPT]);
