import * as t from '../core/actionTypes';
import { store, type Action, type Dispatch, type Thunk } from '../core/store';
import type { AppVersionFile } from '../core/versionFile';
import { fetchVersionFileOrThrow } from './versionFile';

async function checkMaintenance(dispatch: Dispatch, onOpen?: () => void): Promise<void> {
  let flags: AppVersionFile | undefined;
  try {
    flags = await fetchVersionFileOrThrow();
  } catch {
    dispatch({ type: t.SERVER_MAINTENANCE, unableToFetch: true });
    return;
  }
  if (!flags) return;
  if (!flags.serverMaintenance) onOpen?.();
  dispatch(maintenanceAction(flags));
}

/** What the hosted version file says of the servers, for the store. */
export const maintenanceAction = (flags: AppVersionFile): Action => ({
  type: t.SERVER_MAINTENANCE,
  serverMaintenances: flags.serverMaintenance ?? false,
  breakMaintenance: flags.breakMaintenance ?? false,
});

/**
 * Reads in the hosted version file whether the servers are closed, and calls back when they are
 * open. Screens run it when they open; with `direct` it runs at once, on the store itself.
 */
export function onServiceMaintanenceCheck(onOpen: (() => void) | undefined, direct: true): void;
// Last, since the bound creators take their types from the last one.
export function onServiceMaintanenceCheck(onOpen?: () => void): Thunk<Promise<void>>;
export function onServiceMaintanenceCheck(
  onOpen?: () => void,
  direct = false,
): Thunk<Promise<void>> | void {
  if (!direct) return (dispatch) => checkMaintenance(dispatch, onOpen);
  void checkMaintenance(store.dispatch, onOpen);
}
