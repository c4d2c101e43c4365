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

import { uniqueBy } from '../core/lists';
import { Delayed } from './Delayed';
import { LoadingText } from './LoadingText';
import { SkeletonBlock } from './SkeletonBlock';
import { usePending } from './usePending';
import { useRefreshControl, type Refreshable } from './useRefreshControl';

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
  /** Missing until it has been loaded. */
  data: readonly Item[] | null | undefined;
  /** The first one counts. A row whose key comes again is drawn once, as it came last. */
  keyExtractor: (item: Item, index: number) => string;
  /** Loads the next page. Left out when there is none. */
  onEndReached?: () => unknown;
  /** Shown when there are no rows. */
  empty?: ReactElement;
  /** The shape of one row while the rows are loading. */
  skeleton?: ReactNode;
  /** What is said not to load when that takes long: "The players". */
  contentName?: string;
  ListFooterComponent?: ReactElement;
}

/**
 * Rows of any number. A row that scrolls out is drawn again with other data: one that keeps state of its
 * own, or shows pictures without the kit, gets a `key` in `renderItem`.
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
          {/* Mostly there is no further page, which is soon known. */}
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

/** Rows go only while the list is in view: one that is put aside would still ask for them, and throw. */
function useRows<Item>(data: Rows<Item>, keyExtractor: ListProps<Item>['keyExtractor']) {
  const [getKey] = useState(() => keyExtractor);
  const rows = useMemo(() => data && uniqueBy(data, getKey), [data, getKey]);
  const [shown, setShown] = useState(rows);
  if (shown !== rows && (rows?.length ?? 0) >= (shown?.length ?? 0)) setShown(rows);
  // Effects run only in view.
  // oxlint-disable-next-line react/set-state-in-effect
  useLayoutEffect(() => setShown(rows), [rows]);
  return shown;
}

export type CellProps = ComponentProps<typeof View> & { index: number };

/** The ground of a row. Its size may be told when the list has let go of it already, and throws then. */
export const Cell = ({ onLayout, ...view }: CellProps) => (
  <View
    {...view}
    onLayout={(event) => {
      try {
        onLayout?.(event);
      } catch {
        // The rows that are left have been measured.
      }
    }}
  />
);

/** How far rows are drawn before they are seen: on phones the usual, in browsers half of it. */
const DRAW_DISTANCE = 250;

/** All rows of the first picture, which otherwise come two by two. */
const firstBatch = { initialDrawBatchSize: 12 };

/** Rows that are replaced begin at the top. Lists whose rows grow at both ends ask for the opposite. */
const noScrollAnchor = { disabled: true };

const skeletonRows = Array.from({ length: 8 }, (_, index) => index);

/** Not before 200 ms, since most answers are there by then. */
const Skeleton = ({ contentName, children }: { contentName?: string; children: ReactNode }) => (
  <Delayed waitBeforeShow={200}>
    <LoadingText contentName={contentName} light align="center" style={{ padding: 16 }} />
    {skeletonRows.map((row) => (
      <View key={row}>{children}</View>
    ))}
  </Delayed>
);

/** A face, a name and what stands under it. */
const SkeletonRow = () => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
    <SkeletonBlock width={40} height={40} radius={20} />
    <View style={{ gap: 8 }}>
      <SkeletonBlock width={140} height={12} />
      <SkeletonBlock width={80} height={10} />
    </View>
  </View>
);
