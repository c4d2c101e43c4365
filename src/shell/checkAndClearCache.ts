import dayjs from 'dayjs';

import { appStorage, storeData } from '../core/storage/storage';
import { ClearCacheModule } from '../platform/nativeModules';

const DATE_FORMAT = 'DD-MM-YYYY';
const KEEP_DAYS = 2;

/** Puts the year first, so that strings sort like dates. */
const toSortableDate = (date: string): string => date.split('-').reverse().join('-');

/** Clears cached images and responses if they exceed 300 MB, or two days after the last time. */
export async function checkAndClearCache(now = dayjs()): Promise<void> {
  const nextDate = now.add(KEEP_DAYS, 'day').format(DATE_FORMAT);
  const { size, unit } = await ClearCacheModule.getAppCacheSize();
  let cacheDate = await appStorage.get('cacheDate');
  if (!cacheDate) {
    cacheDate = nextDate;
    await storeData('cacheDate', cacheDate);
  }
  if (!size || !unit) return;

  const isLarge = unit === 'GB' || (unit === 'MB' && Number(size) > 300);
  const isOld = toSortableDate(now.format(DATE_FORMAT)) > toSortableDate(cacheDate);
  if (!isLarge && !isOld) return;
  await ClearCacheModule.clearAppCache();
  await storeData('cacheDate', nextDate);
}
