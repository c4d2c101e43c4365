import { RefreshControl } from './RefreshControl';
import { palette } from './palette';
import { usePending } from './usePending';

export interface Refreshable {
  /** Pulling down calls it. The spinner turns until the promise that it returns has settled. */
  onRefresh?: () => unknown;
}

export function useRefreshControl({ onRefresh }: Refreshable) {
  const [isRefreshing, refresh] = usePending(onRefresh);
  if (!onRefresh) return undefined;
  return (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={refresh}
      colors={['#fff']}
      tintColor="#fff"
      progressBackgroundColor={palette.emptyState}
    />
  );
}
