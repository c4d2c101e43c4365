import { store } from '../../core/store';

/** Imports the code of the voice room only if the user is in one, or about to enter one. */
export async function loadRunningTalk(): Promise<typeof import('.') | undefined> {
  const { joinSucceedAgora, loadingClubTalk } = store.getState().socialReducer;
  return joinSucceedAgora.length > 0 || loadingClubTalk ? import('.') : undefined;
}

/** Leaves the voice room if the user is in one. Logs and shows nothing. */
export const endRunningTalk = async (): Promise<void> =>
  (await loadRunningTalk())?.endClubTalk({ silent: true });
