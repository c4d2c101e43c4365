import { RefreshControl } from '../layout/RefreshControl';
import { palette } from '../theme/palette';
import { usePending } from './usePending';

export interface Refreshable {
  /** Called when the user pulls down. The spinner is shown until the returned promise settles. */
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
