import * as t from '../../core/actionTypes';
import { store, type Action, type Dispatch, type Thunk } from '../../core/store';
import type { AppVersionFile } from '../../core/versionFile';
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

/** The maintenance flags of the hosted version file, for the Redux store. */
export const maintenanceAction = (flags: AppVersionFile): Action => ({
  type: t.SERVER_MAINTENANCE,
  serverMaintenances: flags.serverMaintenance ?? false,
  breakMaintenance: flags.breakMaintenance ?? false,
});

/**
 * Checks in the hosted version file whether the servers are closed for maintenance, and calls back
 * if they are open. With `direct`, it runs immediately instead of returning a thunk.
 */
export function onServiceMaintanenceCheck(onOpen: (() => void) | undefined, direct: true): void;
// This overload is last, since TypeScript derives the bound action creators from the last one.
export function onServiceMaintanenceCheck(onOpen?: () => void): Thunk<Promise<void>>;
export function onServiceMaintanenceCheck(
  onOpen?: () => void,
  direct = false,
): Thunk<Promise<void>> | void {
  if (!direct) return (dispatch) => checkMaintenance(dispatch, onOpen);
  void checkMaintenance(store.dispatch, onOpen);
}
