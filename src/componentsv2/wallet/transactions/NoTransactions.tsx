/*
 * Picks what to show in place of an empty list: a failed load gets a view with a retry, while one
 * that has not failed gets a plain empty state without a button.
 */
import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import { EmptyState } from '../../../ui/EmptyState';
import { NotLoaded } from '../../../ui/NotLoaded';

const wallet = {
  imageUrl: require('../../../imagesv2/tour/wallet.svg') as number,
  width: 174,
  height: 174,
};

export function NoTransactions({ onRetry }: { onRetry: () => unknown }) {
  const hasFailed = useSelector(({ userReducer }: RootState) => userReducer.haveTransactionsFailed);
  if (hasFailed) return <NotLoaded {...wallet} contentName="your transactions" onRetry={onRetry} />;
  return <EmptyState {...wallet} description="You Don't have any transactions" />;
}
