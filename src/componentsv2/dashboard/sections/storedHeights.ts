import { createContext } from 'react';

import { getAsyncStorageItem, storeData } from '../../../core/storage/storage';

/** By the `name` of each `ReservedSpace`. */
export type Heights = Partial<Record<string, number>>;

/** The heights of the sections on the last visit. */
export const StoredHeightsContext = createContext<Heights>({});

const STORAGE_KEY = 'dashboardPlaces';

/** For the first visit: the sections that most users have. */
const defaultHeights: Heights = { myMatches: 166, offers: 128, season: 100 };
let latest = defaultHeights;

export async function readHeights(): Promise<Heights> {
  latest = { ...defaultHeights, ...(await getAsyncStorageItem<Heights>(STORAGE_KEY)) };
  return latest;
}

export function storeHeight(name: string, height: number): void {
  if ((latest[name] ?? 0) === height) return;
  latest = { ...latest, [name]: height };
  void storeData(STORAGE_KEY, JSON.stringify(latest));
}
