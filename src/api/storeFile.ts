import type { Action, Task } from '../core/store';
import { hostedFile } from './http/client';
import type { Readable } from './http/numberNames';
import { task } from './http/request';

/** A creator that stores a hosted file. One that does not come leaves everything as it was. */
export const storeFile = <T extends Readable<T>>(
  address: string,
  toAction: (file: T) => Action,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const file = await hostedFile<T>(address);
    if (file) dispatch(toAction(file));
  });
