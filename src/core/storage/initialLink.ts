import { links } from '../../platform/links';
import { appStorage, getAsyncStorageItem, storeData } from './storage';

const STORAGE_KEY = 'firstLink';

export interface OpenedLink {
  url: string;
  openedAt: number;
}

export async function storeInitialLink(url: string): Promise<OpenedLink> {
  const link = { url, openedAt: Date.now() };
  await storeData(STORAGE_KEY, JSON.stringify(link));
  return link;
}

/**
 * Returns the link that has opened the app, or the last one that the home screen has not handled
 * yet. Android may close the app while the user copies a code from another one, and does not pass
 * the link again.
 */
export async function getInitialLink(): Promise<OpenedLink | null> {
  const initialUrl = await links.getInitialUrl();
  if (initialUrl) return storeInitialLink(initialUrl);
  const { url, openedAt = 0 } = (await getAsyncStorageItem<OpenedLink>(STORAGE_KEY)) ?? {};
  return url ? { url, openedAt } : null;
}

export const clearInitialLink = (): Promise<void> => appStorage.remove([STORAGE_KEY]);
