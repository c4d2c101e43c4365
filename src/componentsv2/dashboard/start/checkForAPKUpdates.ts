import { actions } from '../../../api';
import { maintenanceAction } from '../../../api/hostedFiles/maintenance';
import { getRecentVersionFile } from '../../../api/hostedFiles/versionFile';
import { callAllEvents } from '../../../core/analytics';
import { store } from '../../../core/store';
import { isOutdated, updateNotice } from '../../../core/versionFile';
import { NavigationService } from '../../../shell/NavigationService';

/** Applies the version file: maintenance, the rules for cricket squads, and forced updates. */
export async function checkForAPKUpdates(): Promise<void> {
  const file = await getRecentVersionFile();
  if (!file) return;
  store.dispatch(maintenanceAction(file));
  actions.setSelectionCriteriaCricket(file.new_cricket_squad_selection_criteria ?? true);
  if (!isOutdated(file)) return;
  callAllEvents('dashboard_app_update', store.getState().userReducer.userData.user_id);
  NavigationService.navigate('AppUpdate', updateNotice(file));
}
