import type { Action, Task } from '../core/store';
import { hostedFile } from './http/client';
import type { Readable } from './http/numberNames';
import { task } from './http/request';

/** A creator that stores a hosted file, and says whether it has come. One that has not leaves all as it was. */
export const storeFile = <T extends Readable<T>>(
  address: string,
  toAction: (file: T) => Action,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const file = await hostedFile<T>(address);
    if (file) dispatch(toAction(file));
    return !!file;
  });
