import { getAsyncStorageItem, storeFlag } from './storage';

const KEY = 'isDepositTaxed';

/** Stores whether deposits are taxed, for app starts at which the servers don't respond. */
export const storeTaxFlag = (isTaxed: boolean): void => storeFlag(KEY, isTaxed);

export const readTaxFlag = async (): Promise<boolean | undefined> =>
  (await getAsyncStorageItem<{ value: boolean }>(KEY))?.value;
