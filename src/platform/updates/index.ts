import * as ExpoUpdates from 'expo-updates';
import { notifications } from '../notifications';
import { voice } from '../voice';
import { createRestartControl } from './createRestartControl';
import type { Updates } from './types';

async function reload(): Promise<void> {
  // The native engine would continue after the restart: others would still hear the user, who could
  // not leave the voice room.
  await voice.getEngine()?.destroy();
  // So would its notification, and the buttons would do nothing.
  await notifications.stopForegroundService().catch(() => {});
  await ExpoUpdates.reloadAsync();
}

const { hold, allow, restart } = createRestartControl(() => void reload().catch(() => {}));

/** The request includes the deployment key from app.config.ts. */
const checkForUpdate = async (): Promise<ExpoUpdates.UpdateCheckResult | null> =>
  ExpoUpdates.isEnabled ? ExpoUpdates.checkForUpdateAsync() : null;

function getDescription(manifest: ExpoUpdates.Manifest): string {
  const metadata = 'metadata' in manifest ? manifest.metadata : undefined;
  const description =
    metadata && 'description' in metadata ? (metadata.description as unknown) : undefined;
  return typeof description === 'string' ? description : '';
}

export const updates: Updates = {
  async check() {
    const update = await checkForUpdate();
    return update?.isAvailable ? { description: getDescription(update.manifest) } : null;
  },
  async sync({ onStatus, onProgress, onVersionMismatch }) {
    // The library reports a ratio, not bytes.
    const progress = ExpoUpdates.addUpdatesStateChangeListener(({ context }) => {
      const ratio = context.downloadProgress;
      if (ratio) onProgress?.({ receivedBytes: Math.round(ratio * 100), totalBytes: 100 });
    });
    try {
      onStatus?.('checking');
      const update = await checkForUpdate();
      if (!update?.isAvailable) {
        const { UPDATE_REJECTED_BY_SELECTION_POLICY } =
          ExpoUpdates.UpdateCheckResultNotAvailableReason;
        if (update?.reason === UPDATE_REJECTED_BY_SELECTION_POLICY) onVersionMismatch?.();
        onStatus?.('upToDate');
        return;
      }
      onStatus?.('downloading');
      await ExpoUpdates.fetchUpdateAsync();
      onStatus?.('installing');
      onStatus?.('installed');
    } catch (error) {
      onStatus?.('failed');
      throw error;
    } finally {
      progress.remove();
    }
  },
  holdRestarts: hold,
  allowRestarts: allow,
  restart,
  // The library detects updates that fail to start, and returns to the last good one.
  wrap: (root) => root,
};
