/*
 * Runs checkAndClearCache with a fixed date against a mocked cache size and an in-memory storage.
 * Each row sets the size and the stored date, then checks whether the cache was cleared and which
 * date is stored afterwards.
 */
import dayjs from 'dayjs';

import { ClearCacheModule } from '../../test/platform/nativeModules';
import { storage } from '../../test/platform/storage';
import { checkAndClearCache } from './checkAndClearCache';

const today = dayjs('2025-02-01');
/**
 * Today plus the two days of KEEP_DAYS, in the stored format DD-MM-YYYY.
 */
const inTwoDays = '03-02-2025';

// As plain strings, 31-01-2025 would sort after 01-02-2025; the "small and old" row passes only if
// the year is compared first. Without a size, even an overdue date changes nothing.
test.each([
  ['new', { size: 250, unit: 'MB' }, undefined, false, inTwoDays],
  ['small and recent', { size: 250, unit: 'MB' }, '02-02-2025', false, '02-02-2025'],
  ['small on the last day', { size: 250, unit: 'MB' }, '01-02-2025', false, '01-02-2025'],
  ['small and old', { size: '250', unit: 'MB' }, '31-01-2025', true, inTwoDays],
  ['large', { size: '301', unit: 'MB' }, '02-02-2025', true, inTwoDays],
  ['in gigabytes', { size: 1, unit: 'GB' }, '02-02-2025', true, inTwoDays],
  ['of unknown size', {}, '31-01-2025', false, '31-01-2025'],
])('a cache that is %s is cleared only if needed', async (_, size, stored, clears, next) => {
  ClearCacheModule.getAppCacheSize.mockResolvedValue(size);
  ClearCacheModule.clearAppCache.mockClear();
  storage.values.clear();
  if (stored) storage.values.set('cacheDate', stored);

  await checkAndClearCache(today);
  expect(ClearCacheModule.clearAppCache).toHaveBeenCalledTimes(clears ? 1 : 0);
  expect(storage.values.get('cacheDate')).toBe(next);
});
