import { createContext } from 'react';

import { getAsyncStorageItem, storeData } from '../../../core/storage';

/** By the names of their places. */
export type Heights = Partial<Record<string, number>>;

/** How high each part of the dashboard was that may be missing, when the user was last here. */
export const StoredHeightsContext = createContext<Heights>({});

const STORAGE_KEY = 'dashboardPlaces';

/** What most users find on their first visit. */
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
