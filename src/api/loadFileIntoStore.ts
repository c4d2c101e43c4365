import type { Action, Thunk } from '../core/store';
import { fetchHostedFile } from './http/client';
import type { HasKnownFieldTypes } from './http/fieldTypes';
import { thunk } from './http/request';

/** A creator that stores a hosted file, and says whether it has come. One that has not leaves all as it was. */
export const loadFileIntoStore = <T extends HasKnownFieldTypes<T>>(
  address: string,
  toAction: (file: T) => Action,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const file = await fetchHostedFile<T>(address);
    if (file) dispatch(toAction(file));
    return !!file;
  });
