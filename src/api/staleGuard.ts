import type { Id } from '../core/records/id';
import type { UserData } from '../core/records/user';
import type { WalletBalance } from '../core/records/wallet';
import type { RootState } from '../core/store';
import { toAccountBalance } from '../core/store/balances';

/**
 * For what may change while it is asked about. Answers can be late and out of order, and one from before a
 * change would undo it: only what was asked for later than what is known is news.
 *
 *     const squadStaleGuard = createStaleGuard();
 *
 *     const isFresh = squadStaleGuard.begin();
 *     const answer = await getList<Squad>(…);
 *     if (answer.ok && isFresh(matchId)) dispatch(…);
 *
 * Who has changed something, and so knows more than all who have asked, says it: `squadStaleGuard.markChanged(matchId)`.
 */
export function createStaleGuard() {
  let lastRequest = 0;
  /** The question that told what is known of each. */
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

/** A league that can be joined: the next squad must not be told a price from before the last one's entry. */
export const leagueStaleGuard = createStaleGuard();
export const squadStaleGuard = createStaleGuard();
export const walletStaleGuard = createStaleGuard();
export const profileStaleGuard = createStaleGuard();

/**
 * For questions about the signed-in user. Gives how the wallet and the profile stand after an answer: one
 * that is no news only adds what is not known yet.
 */
export function createUserDataGuard(getState: () => RootState) {
  const isWalletFresh = walletStaleGuard.begin();
  const isProfileFresh = profileStaleGuard.begin();
  return {
    // An amount that an answer leaves out is none, and not unknown.
    mergeWallet: (response: WalletBalance): WalletBalance => ({
      ...toAccountBalance(response),
      ...(!isWalletFresh() && getState().userReducer.walletBalance),
    }),
    mergeProfile: <Profile extends UserData>(response: Profile): Profile =>
      isProfileFresh() ? response : { ...response, ...getState().userReducer.userData },
  };
}
