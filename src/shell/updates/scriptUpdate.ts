import { getRecentVersionFile } from '../../api/hostedFiles/versionFile';
import { callAllEvents } from '../../core/analytics';
import { appVersion } from '../../core/config';
import { deploymentKey } from '../../core/deploymentKey';
import { store } from '../../core/store';
import { asString } from '../../core/validation/textChecks';
import { isOutdatedDownload } from '../../core/versionFile';
import { device } from '../../platform/device';
import { updates } from '../../platform/updates';
import type { Sync, SyncStatus } from '../../platform/updates/types';

/** The text that is attached to a script update when it is released. */
export interface OtaPackageDescription {
  /** "v" and the app's version. */
  version?: string;
  /** Installed without asking the user. */
  silentUpdate?: boolean;
  release_note?: string;
}

function readDescription(text: string): OtaPackageDescription {
  try {
    const description: Record<string, unknown> = Object(JSON.parse(text));
    const { version, silentUpdate, release_note } = description;
    return {
      version: asString(version),
      silentUpdate: silentUpdate === true,
      release_note: asString(release_note),
    };
  } catch {
    return {};
  }
}

const events: Partial<Record<SyncStatus, string>> = {
  checking: 'codepush_checking_for_update',
  downloading: 'codepush_downloading_package',
  awaitingUser: 'codepush_awaiting_user_action',
  installing: 'codepush_installing_update',
  upToDate: 'codepush_uptodate',
  installed: 'codepush_update_installed',
};

/** Downloads the latest script update. It becomes active with the next start of the app. */
export async function downloadScriptUpdate({
  onStatus,
  ...listeners
}: Omit<Sync, 'key'> = {}): Promise<void> {
  const { user_id, id } = store.getState().userReducer.userData;
  updates.holdRestarts();
  await updates.sync({
    key: deploymentKey,
    onStatus(status) {
      const event = events[status];
      if (event) callAllEvents(event, user_id || id);
      onStatus?.(status);
    },
    ...listeners,
  });
}

/**
 * Checks for a script update. Downloads silent updates immediately, and returns the others so that
 * the user can decide. Script updates need the latest native build, so outdated builds get none.
 */
export async function findScriptUpdate(): Promise<OtaPackageDescription | undefined> {
  const update = await updates.check(deploymentKey);
  if (!update) return undefined;
  const description = readDescription(update.description);
  if (device.os === 'android' && description.version === `v${appVersion}`) return undefined;

  const file = await getRecentVersionFile();
  if (file && isOutdatedDownload(file)) return undefined;
  if (description.silentUpdate !== true) return description;
  await downloadScriptUpdate();
  return undefined;
}
