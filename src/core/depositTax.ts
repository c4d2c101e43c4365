import { getAsyncStorageItem, storeFlag } from './storage';

const KEY = 'isDepositTaxed';

/** Keeps what the servers say about the tax on deposits, for a start at which they say nothing. */
export const storeTaxFlag = (isTaxed: boolean): void => storeFlag(KEY, isTaxed);

export const readTaxFlag = async (): Promise<boolean | undefined> =>
  (await getAsyncStorageItem<{ value: boolean }>(KEY))?.value;
