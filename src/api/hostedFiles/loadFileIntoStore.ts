import type { Action, Thunk } from '../../core/store';
import { fetchHostedFile } from '../http/client';
import type { HasKnownFieldTypes } from '../http/fieldTypes';
import { thunk } from '../http/request';

/**
 * Creates a thunk that loads a hosted file into the Redux store. If that fails, it returns false,
 * and the Redux store keeps the old file.
 */
export const loadFileIntoStore = <T extends HasKnownFieldTypes<T>>(
  url: string,
  toAction: (file: T) => Action,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const file = await fetchHostedFile<T>(url);
    if (file) dispatch(toAction(file));
    return !!file;
  });
