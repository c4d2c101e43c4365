import { getRecentVersionFile } from '../../api/versionFile';
import { callAllEvents } from '../../core/analytics';
import { appVersion } from '../../core/config';
import { deploymentKey } from '../../core/deploymentKey';
import { store } from '../../core/store';
import { asString } from '../../core/textChecks';
import { isOutdatedDownload } from '../../core/versionFile';
import { device } from '../../platform/device';
import { updates } from '../../platform/updates';
import type { Sync, SyncStatus } from '../../platform/updates/types';

/** What is written on a script package when it is released. */
export interface OtaPackageDescription {
  /** "v" and the version of the app that it holds. */
  version?: string;
  /** Applied without asking the user. */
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

/** Fetches the newest package. It takes over when the app is next started, and not before. */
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
 * Looks for a newer package: fetches a silent one, answers one that the user is to be asked about.
 * Packages are made for the native build in use; an older one gets that first.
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
