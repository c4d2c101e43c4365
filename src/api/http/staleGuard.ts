import type { Id } from '../../core/records/id';
import type { UserData } from '../../core/records/user';
import type { WalletBalance } from '../../core/records/wallet';
import type { RootState } from '../../core/store';
import { toAccountBalance } from '../../core/store/balances';

/**
 * For data that may change while it is loaded. Responses can arrive late or in another order, and
 * an old one would undo a change. Only a response whose request is newer than the known data is
 * fresh:
 *
 *     const squadStaleGuard = createStaleGuard();
 *
 *     const isFresh = squadStaleGuard.begin();
 *     const response = await getList<Squad>(…);
 *     if (response.ok && isFresh(matchId)) dispatch(…);
 *
 * After the user has changed something, `squadStaleGuard.markChanged(matchId)` makes all earlier
 * requests stale.
 */
export function createStaleGuard() {
  let lastRequest = 0;
  /** For each id, the latest request whose response was used. */
  const latestRequests = new Map<string, number>();
  const begin = () => {
    const request = ++lastRequest;
    return (id: Id = ''): boolean => {
      const key = String(id);
      if (request < (latestRequests.get(key) ?? 0)) return false;
      latestRequests.set(key, request);
      return true;
    };
  };
  return { begin, markChanged: (id?: Id): void => void begin()(id) };
}

/**
 * For leagues that the user can join: after an entry, an old response would show a wrong price for
 * the next squad.
 */
export const leagueStaleGuard = createStaleGuard();
export const squadStaleGuard = createStaleGuard();
export const walletStaleGuard = createStaleGuard();
export const profileStaleGuard = createStaleGuard();

/**
 * For requests that return data of the signed-in user. The returned functions merge a response into
 * the stored wallet or profile. A stale response only adds missing fields.
 */
export function createUserDataGuard(getState: () => RootState) {
  const isWalletFresh = walletStaleGuard.begin();
  const isProfileFresh = profileStaleGuard.begin();
  return {
    // An amount that is missing in a response is 0, not unknown.
    mergeWallet: (response: WalletBalance): WalletBalance => ({
      ...toAccountBalance(response),
      ...(!isWalletFresh() && getState().userReducer.walletBalance),
    }),
    mergeProfile: <Profile extends UserData>(response: Profile): Profile =>
      isProfileFresh() ? response : { ...response, ...getState().userReducer.userData },
  };
}
