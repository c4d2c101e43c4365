import { store } from '../../core/store';

/** Imports the code of the voice room only if the user is in one, or about to enter one. */
export async function loadRunningTalk(): Promise<typeof import('.') | undefined> {
  const { joinSucceedAgora, loadingClubTalk } = store.getState().socialReducer;
  return joinSucceedAgora.length > 0 || loadingClubTalk ? import('.') : undefined;
}
