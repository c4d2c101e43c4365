import { appStorage } from './storage';

/** What is stored as JSON under the key: null where there is nothing, undefined where it can't be read. */
export async function retrieveItem(key: string): Promise<unknown> {
  try {
    return JSON.parse((await appStorage.get(key)) ?? 'null');
  } catch {
    return undefined;
  }
}
