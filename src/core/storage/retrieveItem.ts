import { appStorage } from './storage';

/** Returns the stored JSON value, null if there is none, and undefined if it is invalid. */
export async function retrieveItem(key: string): Promise<unknown> {
  try {
    return JSON.parse((await appStorage.get(key)) ?? 'null');
  } catch {
    return undefined;
  }
}
