import type { Id } from '../core/records/id';
import type { UserData } from '../core/records/user';
import type { WalletBalance } from '../core/records/wallet';
import type { RootState } from '../core/store';
import { accountBalance } from '../core/store/balances';

/**
 * For what may change while it is asked about. Answers can be late and out of order, and one from before a
 * change would undo it: only what was asked for later than what is known is news.
 *
 *     const lookAtSquads = looks();
 *
 *     const isNews = lookAtSquads();
 *     const answer = await getList<Squad>(…);
 *     if (answer.ok && isNews(matchId)) dispatch(…);
 *
 * What changes something tells more than every look before it: `lookAtSquads()(matchId)`.
 */
export function looks(): () => (about?: Id) => boolean {
  let latest = 0;
  /** The look that told what is known of each. */
  const known = new Map<string, number>();
  return () => {
    const look = ++latest;
    return (about = '') => {
      const name = String(about);
      if (look < (known.get(name) ?? 0)) return false;
      known.set(name, look);
      return true;
    };
  };
}

/** A league that can be joined: the next squad must not be told a price from before the last one's entry. */
export const lookAtLeague = looks();
export const lookAtWallet = looks();
export const lookAtProfile = looks();

/**
 * Looks at the signed-in user. Gives how the wallet and the profile stand after an answer: one that is no
 * news only adds what is not known yet.
 */
export function lookAtUser(getState: () => RootState) {
  const isNewWallet = lookAtWallet();
  const isNewProfile = lookAtProfile();
  return {
    // An amount that an answer leaves out is none, and not unknown.
    walletAfter: (answer: WalletBalance): WalletBalance => ({
      ...accountBalance(answer),
      ...(!isNewWallet() && getState().userReducer.walletBalance),
    }),
    profileAfter: <Profile extends UserData>(answer: Profile): Profile =>
      isNewProfile() ? answer : { ...answer, ...getState().userReducer.userData },
  };
}
