import { EmptyState } from '../../../ui/EmptyState';

export const NoTransactions = () => (
  <EmptyState
    imageUrl={require('../../../imagesv2/tour/wallet.svg')}
    width={174}
    height={174}
    description="You Don't have any transactions"
  />
);
