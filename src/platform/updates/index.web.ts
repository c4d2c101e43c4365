import { fetchWithTimeout } from '../fetchWithTimeout';
import { sandboxUrl } from '../sandbox';
import { createRestartControl } from './createRestartControl';
import { downloadPage } from './downloadPage';
import type { ScriptPackage, Updates } from './types';

const INSTALLED = 'updates.installed';

const { hold, allow, restart } = createRestartControl(() => window.location.reload());

async function checkForUpdate(key: string): Promise<ScriptPackage | null> {
  if (!sandboxUrl) return null;
  const response = await fetchWithTimeout(`${sandboxUrl}/updates?key=${encodeURIComponent(key)}`);
  if (response.status === 204) return null;
  if (!response.ok) throw new Error(`The update service answered ${response.status}`);
  const { description } = (await response.json()) as ScriptPackage;
  return localStorage.getItem(INSTALLED) === description ? null : { description };
}

/** The sandbox announces an update. Its content is the page that the server currently delivers. */
export const updates: Updates = {
  check: checkForUpdate,
  async sync({ key, onStatus, onProgress }) {
    try {
      onStatus?.('checking');
      const update = await checkForUpdate(key);
      if (!update) {
        onStatus?.('upToDate');
        return;
      }
      onStatus?.('downloading');
      await downloadPage((receivedBytes, totalBytes) =>
        onProgress?.({ receivedBytes, totalBytes }),
      );
      onStatus?.('installing');
      localStorage.setItem(INSTALLED, update.description);
      onStatus?.('installed');
    } catch (error) {
      onStatus?.('failed');
      throw error;
    }
  },
  holdRestarts: hold,
  allowRestarts: allow,
  restart,
  wrap: (root) => root,
};
