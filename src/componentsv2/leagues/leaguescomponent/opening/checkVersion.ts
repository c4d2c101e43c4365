import type { Actions } from '../../../../api';
import { getRecentVersionFile } from '../../../../api/hostedFiles/versionFile';
import { callAllEvents } from '../../../../core/analytics';
import { isPlaystoreBuild } from '../../../../core/config';
import type { Id } from '../../../../core/records/id';
import { isOutdated, updateNotice } from '../../../../core/versionFile';
import type { Navigation } from '../../../../shell/NavigationService';

interface VersionCheckOptions {
  actions: Pick<Actions, 'setSelectionCriteriaCricket'>;
  navigation: Pick<Navigation, 'navigate'>;
  /** For analytics. */
  userId?: Id;
}

/** Stores the current rules for cricket squads. Outdated builds open the update screen. */
export async function checkVersion(options: VersionCheckOptions): Promise<void> {
  const { actions, navigation, userId } = options;
  const file = await getRecentVersionFile();
  if (!file) return;
  actions.setSelectionCriteriaCricket(file.new_cricket_squad_selection_criteria ?? true);

  const hasAppVersion = isPlaystoreBuild || file.app !== undefined;
  if (!hasAppVersion || !isOutdated(file)) return;
  callAllEvents('dashboard_app_update', userId);
  navigation.navigate('AppUpdate', updateNotice(file));
}
