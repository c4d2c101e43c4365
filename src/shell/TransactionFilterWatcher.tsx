import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../api';
import { appStorage } from '../core/storage';
import type { RootState } from '../core/store';

/** The filters of the wallet's history, in the order of their bar. */
export const Filters: readonly string[] = [
  'All',
  'JoinedContest',
  'Won',
  'Deposited',
  'Bonus',
  'Withdrawal',
  'Refunded',
  'Glimmo',
  'TDS Deduction',
];

const PAGE_SIZE = 30;

/** At the start it is the last thing that anybody waits for. */
const START_DELAY = 1000;

/** Without a session there is no history, and the refusal would be taken for the end of one. */
async function reloadTransactions(): Promise<void> {
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken) await actions.RefreshTransactionList(0, PAGE_SIZE);
}

/** Draws nothing; loads the history anew whenever another filter is chosen, on whatever screen. */
export function TransactionFilterWatcher(): null {
  const transactionFilter = useSelector(
    (state: RootState) => state.commonReducer.transactionFilter,
  );
  const isStarted = useRef(false);
  useEffect(() => {
    // Screens that set a value of their own also load the list that belongs to it.
    if (!Filters.includes(transactionFilter)) return;
    actions.setIsShowTransitionFilter(false);
    const delay = isStarted.current ? 0 : START_DELAY;
    isStarted.current = true;
    const timer = setTimeout(() => void reloadTransactions().catch(() => {}), delay);
    return () => clearTimeout(timer);
  }, [transactionFilter]);
  return null;
}
