import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import {
  type ComponentProps,
  type ReactElement,
  type ReactNode,
  type Ref,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { ActivityIndicator, View } from 'react-native';

import { uniqueBy } from '../../core/lists';
import { usePending } from '../hooks/usePending';
import { useRefreshControl, type Refreshable } from '../hooks/useRefreshControl';
import { LoadingText } from '../LoadingText';
import { SkeletonBlock } from '../SkeletonBlock';
import { Delayed } from './Delayed';

type ReplacedProps =
  | 'keyExtractor'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'onEndReached'
  | 'onRefresh'
  | 'refreshControl'
  | 'refreshing';

interface ListProps<Item> extends Omit<FlashListProps<Item>, ReplacedProps>, Refreshable {
  ref?: Ref<FlashListRef<Item>>;
  /** Undefined or null until loaded. */
  data: readonly Item[] | null | undefined;
  /**
   * Changes of this function are ignored. Rows with the same key are rendered once, with the latest
   * data.
   */
  keyExtractor: (item: Item, index: number) => string;
  /** Loads the next page. Omit it on the last page. */
  onEndReached?: () => unknown;
  empty?: ReactElement;
  /** Rendered several times while the rows are loading. */
  skeleton?: ReactNode;
  /** The subject of the message that is shown if loading fails: "The players". */
  contentName?: string;
  ListFooterComponent?: ReactElement;
}

/**
 * A virtualized list. FlashList reuses row components for other items. Rows with their own state,
 * or with images that are not from `src/ui`, need a `key` in `renderItem`.
 */
export function List<Item>({
  data: latestData,
  keyExtractor,
  onRefresh,
  onEndReached,
  empty,
  skeleton = <SkeletonRow />,
  contentName,
  ListFooterComponent,
  contentContainerStyle,
  ...rest
}: ListProps<Item>) {
  const refreshControl = useRefreshControl({ onRefresh });
  const [isLoadingMore, loadMore] = usePending(onEndReached);
  const data = useRows(latestData, keyExtractor);

  return (
    <FlashList
      showsVerticalScrollIndicator={false}
      maintainVisibleContentPosition={noScrollAnchor}
      keyboardShouldPersistTaps="handled"
      drawDistance={DRAW_DISTANCE}
      overrideProps={firstBatch}
      CellRendererComponent={Cell}
      {...rest}
      data={data}
      keyExtractor={keyExtractor}
      refreshControl={refreshControl}
      onEndReached={onEndReached && loadMore}
      contentContainerStyle={[{ flexGrow: 1 }, contentContainerStyle]}
      ListEmptyComponent={data ? empty : <Skeleton contentName={contentName}>{skeleton}</Skeleton>}
      ListFooterComponent={
        <>
          {/* Usually the request finds quickly that there is no further page. */}
          {isLoadingMore && (
            <Delayed waitBeforeShow={500}>
              <ActivityIndicator color="#fff" style={{ padding: 16 }} />
            </Delayed>
          )}
          {ListFooterComponent}
        </>
      }
    />
  );
}

type Rows<Item> = ListProps<Item>['data'];

/** Removes rows only while the list is visible: a hidden FlashList would throw. */
function useRows<Item>(data: Rows<Item>, keyExtractor: ListProps<Item>['keyExtractor']) {
  const [getKey] = useState(() => keyExtractor);
  const rows = useMemo(() => data && uniqueBy(data, getKey), [data, getKey]);
  const [shown, setShown] = useState(rows);
  if (shown !== rows && (rows?.length ?? 0) >= (shown?.length ?? 0)) setShown(rows);
  // React runs effects only while the list is visible.
  // oxlint-disable-next-line react/set-state-in-effect
  useLayoutEffect(() => setShown(rows), [rows]);
  return shown;
}

export type CellProps = ComponentProps<typeof View> & { index: number };

/**
 * The container of a row. FlashList throws if it receives the size of a row that it has already
 * removed.
 */
export const Cell = ({ onLayout, ...view }: CellProps) => (
  <View
    {...view}
    onLayout={(event) => {
      try {
        onLayout?.(event);
      } catch {
        // The remaining rows have been measured.
      }
    }}
  />
);

/**
 * In points. Rows are rendered this far outside the visible area. 250 is FlashList's default on
 * phones, and half of its default in browsers.
 */
const DRAW_DISTANCE = 250;

/** Renders the first screen in one step. By default, FlashList starts with two rows. */
const firstBatch = { initialDrawBatchSize: 12 };

/** Replaced rows start at the top. Lists that grow at both ends override this. */
const noScrollAnchor = { disabled: true };

const skeletonRows = Array.from({ length: 8 }, (_, index) => index);

/** Waits 200 ms, since most responses are faster. */
const Skeleton = ({ contentName, children }: { contentName?: string; children: ReactNode }) => (
  <Delayed waitBeforeShow={200}>
    <LoadingText contentName={contentName} light align="center" style={{ padding: 16 }} />
    {skeletonRows.map((row) => (
      <View key={row}>{children}</View>
    ))}
  </Delayed>
);

const SkeletonRow = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
    <SkeletonBlock width={40} height={40} radius={20} />
    <View style={{ gap: 8 }}>
      <SkeletonBlock width={140} height={12} />
      <SkeletonBlock width={80} height={10} />
    </View>
  </View>
);
