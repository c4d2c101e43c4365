import { useEffect, useState } from 'react';

import { failureToast } from '../../api/toast';
import { isProductionBuild } from '../../core/config';
import { store } from '../../core/store';
import { updates } from '../../platform/updates';
import { whenSaved } from '../navigation/navigator';
import { downloadScriptUpdate, findScriptUpdate, type OtaPackageDescription } from './scriptUpdate';

/** In ms. Closes the progress screen if the download makes no progress for this long. */
const DOWNLOAD_TIMEOUT = 30_000;

interface ScriptUpdate {
  /** Asks the user to install the update. */
  updateAvailable: boolean;
  updateDescription?: OtaPackageDescription;
  /** Shows the progress screen. */
  modalVisible: boolean;
  /** The update is installed and needs a restart. */
  rebootButtonVisible: boolean;
  receivedBytes: number;
  totalBytes: number;
}

const initialState: ScriptUpdate = {
  updateAvailable: false,
  modalVisible: false,
  rebootButtonVisible: false,
  receivedBytes: 0,
  totalBytes: 0,
};

export function useScriptUpdate() {
  const [state, setState] = useState(initialState);
  const updateState = (part: Partial<ScriptUpdate>) =>
    setState((current) => ({ ...current, ...part }));
  const { modalVisible, rebootButtonVisible, receivedBytes } = state;

  useEffect(() => {
    if (!isProductionBuild) return;
    findScriptUpdate().then(
      (updateDescription) =>
        updateDescription &&
        whenSaved(() => updateState({ updateAvailable: true, updateDescription })),
      () => {},
    );
  }, []);

  function cancelDownload(): void {
    updateState({ modalVisible: false });
    const text = "You can keep playing. We'll try again when you next open the app.";
    store.dispatch(failureToast('Update not downloaded', text));
  }

  useEffect(() => {
    if (!modalVisible || rebootButtonVisible) return;
    const timer = setTimeout(cancelDownload, DOWNLOAD_TIMEOUT);
    return () => clearTimeout(timer);
  }, [modalVisible, rebootButtonVisible, receivedBytes]);

  async function showAppUpdateProgress(): Promise<void> {
    updateState({ updateAvailable: false });
    const onStatus = (status: string) => {
      if (status === 'downloading') updateState({ modalVisible: true });
      // If the progress screen has closed in the meantime, the update waits for the next start.
      if (status === 'installed') {
        setState((current) => ({ ...current, rebootButtonVisible: current.modalVisible }));
      }
    };
    await downloadScriptUpdate({ onStatus, onProgress: updateState }).catch(cancelDownload);
  }

  function restart(): void {
    updateState({ modalVisible: false });
    updates.allowRestarts();
    updates.restart();
  }

  // An installed update shows 100%, even if the last progress event is missing.
  const share = state.totalBytes > 0 ? receivedBytes / state.totalBytes : 0;
  return { ...state, percent: rebootButtonVisible ? 1 : share, showAppUpdateProgress, restart };
}
