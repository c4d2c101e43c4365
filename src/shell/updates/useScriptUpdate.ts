import { useEffect, useState } from 'react';

import { failureToast } from '../../api/toast';
import { isProductionBuild } from '../../core/config';
import { store } from '../../core/store';
import { updates } from '../../platform/updates';
import { downloadScriptUpdate, findScriptUpdate, type OtaPackageDescription } from './scriptUpdate';

/** A download that has stood still for so long gives the screen back. */
const DOWNLOAD_TIMEOUT = 30_000;

interface ScriptUpdate {
  /** The user is asked about the package. */
  updateAvailable: boolean;
  updateDescription?: OtaPackageDescription;
  /** The progress screen covers the app. */
  modalVisible: boolean;
  /** The package is installed and waits for a restart. */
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
  const updateState = (part: Partial<ScriptUpdate>) => setState((now) => ({ ...now, ...part }));
  const { modalVisible, rebootButtonVisible, receivedBytes } = state;

  useEffect(() => {
    if (!isProductionBuild) return;
    findScriptUpdate().then(
      (updateDescription) =>
        updateDescription && updateState({ updateAvailable: true, updateDescription }),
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
      // A user who was let go on playing meanwhile gets the package with the next start.
      if (status === 'installed') {
        setState((now) => ({ ...now, rebootButtonVisible: now.modalVisible }));
      }
    };
    await downloadScriptUpdate({ onStatus, onProgress: updateState }).catch(cancelDownload);
  }

  function restart(): void {
    updateState({ modalVisible: false });
    updates.allowRestarts();
    updates.restart();
  }

  // Installed is installed, whatever was told of the bytes.
  const share = state.totalBytes > 0 ? receivedBytes / state.totalBytes : 0;
  return { ...state, percent: rebootButtonVisible ? 1 : share, showAppUpdateProgress, restart };
}
