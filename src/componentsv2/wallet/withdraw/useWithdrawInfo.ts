import { useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import type { RootState } from '../../../core/store';
import { emptyBalance } from '../../../core/store/userReducer';
import { emptyAccount } from '../../../core/store/withdrawReducer';
import { useLoad } from '../../../ui/hooks/useLoad';
import { usePending } from '../../../ui/hooks/usePending';
import { useWaitWithTimeout } from '../../../ui/hooks/useWaitWithTimeout';

/**
 * Loads the balance, the accounts and the tax for a withdrawal. `missing` names what could not be
 * loaded. Winnings and payouts change the `available` amount, and also the tax.
 */
export function useWithdrawInfo(available: number) {
  const hasProfile = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const isWalletLoaded = useSelector((state: RootState) => state.userReducer.walletInfoLoaded);
  const isBalanceMissing = useSelector(
    (state: RootState) => state.userReducer.walletBalance === emptyBalance,
  );
  const areAccountsMissing = useSelector(
    (state: RootState) => state.withdrawReducer.paymentList.bank === emptyAccount,
  );
  const [haveAccountsEnded, setAccountsEnded] = useState(false);
  const [hasInfoFailed, setInfoFailed] = useState(false);

  const loadAccounts = () => actions.fetchPaymentList().finally(() => setAccountsEnded(true));
  const loadInfo = async () => {
    const isLoaded = await actions.getWithdrawInfo();
    setInfoFailed(!isLoaded);
    return isLoaded;
  };
  useLoad([loadInfo, loadAccounts], { deps: [available] });
  const load = () => Promise.all([loadInfo(), loadAccounts()]);
  const [isReloading, reload] = usePending(load);
  // The profile contains the minimum withdrawal. After the timeout, the default is used.
  const isMinimumLoading = useWaitWithTimeout(!hasProfile && !hasInfoFailed);

  const missingAccounts = areAccountsMissing ? ('your accounts' as const) : undefined;
  const missing = isBalanceMissing ? ('your balance' as const) : missingAccounts;
  const isFirstLoad = !haveAccountsEnded || (isBalanceMissing && !isWalletLoaded);
  const isLoading = isFirstLoad || isMinimumLoading || (!!missing && isReloading);
  return { isLoading, missing, load, reload };
}
