import { store } from '../core/store';

/** The club talk that the user is in or about to enter. Its code is loaded only where there is one. */
export async function loadRunningTalk(): Promise<typeof import('./clubTalk') | undefined> {
  const { joinSucceedAgora, loadingClubTalk } = store.getState().socialReducer;
  return joinSucceedAgora.length > 0 || loadingClubTalk ? import('./clubTalk') : undefined;
}
