import type { FlashListRef } from '@shopify/flash-list';
import { Image } from 'expo-image';
import { useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { sameId, type Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import { arrowUp } from '../../../imagesv2/standings/arrows';
import { useStableCallback } from '../../../ui/hooks/useStableCallback';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { List } from '../../../ui/layout/List';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { palette } from '../../../ui/theme/palette';
import { LoadingMore } from './LoadingMore';
import { Standing, StandingTitles } from './Standing';

export interface LeaderboardHandle {
  getFirstVisibleIndex: () => number;
}

interface LeagueLeaderboardProps {
  handle?: Ref<LeaderboardHandle>;
  /** Undefined until loaded. */
  rows?: readonly LeagueEntry[];
  userId?: Id;
  /** The last rank that wins a prize, or 0. */
  lastPaid: number;
  isCancelled?: boolean;
  /** True if all squads are loaded. */
  isComplete: boolean;
  isLoadingMore: boolean;
  header: ReactElement;
  loadMore: () => void;
  onScroll: () => void;
  onRefresh: () => unknown;
  onPress: (entry: LeagueEntry) => void;
  onPressAvatar: (entry: LeagueEntry) => void;
}

/** In points. Below this scroll position, the button "To the top" is shown. */
const SCROLL_UP_BUTTON_OFFSET = 40;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export function LeagueLeaderboard(props: LeagueLeaderboardProps) {
  const { handle, rows, userId, lastPaid, header } = props;
  const list = useRef<FlashListRef<LeagueEntry>>(null);
  const headerHeight = useRef(Infinity);
  const offset = useRef(0);
  const [hasScrollUpButton, setScrollUpButton] = useState(false);
  const [hasPassedTitles, setPassedTitles] = useState(false);
  const onPress = useStableCallback(props.onPress);
  const onPressAvatar = useStableCallback(props.onPressAvatar);
  useImperativeHandle(handle, () => ({
    getFirstVisibleIndex: () => list.current?.computeVisibleIndices?.().startIndex ?? 0,
  }));

  const onScroll = ({ nativeEvent: { contentOffset } }: ScrollEvent) => {
    offset.current = contentOffset.y;
    setScrollUpButton(contentOffset.y > SCROLL_UP_BUTTON_OFFSET);
    setPassedTitles(contentOffset.y > headerHeight.current);
    props.onScroll();
  };
  /**
   * Keeps the visible rows in place when the header above them grows. Browsers do this themselves.
   */
  const keepScrollPosition = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const grown = layout.height - headerHeight.current;
    if (Platform.OS !== 'web' && offset.current > headerHeight.current) {
      list.current?.scrollToOffset({ offset: offset.current + grown, animated: false });
    }
    headerHeight.current = layout.height;
  };
  return (
    <View style={styles.frame}>
      <List
        ref={list}
        data={rows}
        keyExtractor={({ id }, index) => String(id ?? `row ${index}`)}
        renderItem={({ item: entry, index }) => (
          <Standing
            entry={entry}
            isOwn={sameId(entry.user_id, userId)}
            isPaid={!!entry.rank && entry.rank <= lastPaid}
            isDark={index % 2 === 0}
            {...{ onPress, onPressAvatar }}
          />
        )}
        extraData={lastPaid}
        skeleton={<StandingSkeleton />}
        contentName="The standings"
        onScroll={onScroll}
        scrollEventThrottle={16}
        onEndReached={props.loadMore}
        onEndReachedThreshold={1.5}
        onRefresh={props.onRefresh}
        ListHeaderComponent={
          <>
            <View onLayout={keepScrollPosition}>{header}</View>
            <StandingTitles />
          </>
        }
        ListFooterComponent={
          <>
            {props.isLoadingMore && <LoadingMore />}
            {props.isComplete && props.isCancelled && (
              <Image
                source={require('../../../imagesv2/standings/cancelled_league.svg')}
                contentFit="contain"
                style={styles.cancelled}
              />
            )}
          </>
        }
        contentContainerStyle={styles.list}
      />
      {hasPassedTitles && (
        <View style={styles.titles}>
          <StandingTitles />
        </View>
      )}
      {hasScrollUpButton && (
        <Animated.View
          entering={FadeIn.duration(150)}
          exiting={FadeOut.duration(150)}
          style={styles.up}
        >
          <IconButton
            accessibilityLabel="To the top"
            width={45}
            height={45}
            bgColor={palette.primary}
            style={styles.round}
            onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
          >
            <Icon name={arrowUp} width={20} height={20} />
          </IconButton>
        </Animated.View>
      )}
    </View>
  );
}

const StandingSkeleton = () => (
  <View style={styles.shape}>
    <SkeletonBlock width={16} height={12} />
    <SkeletonBlock width={30} height={30} radius={15} />
    <View style={styles.name}>
      <SkeletonBlock width={120} height={12} />
    </View>
    <SkeletonBlock width={36} height={12} />
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // Room for the button "To the top", which would cover the points of the last row.
  list: { paddingBottom: 64 },
  cancelled: { height: 180, marginTop: 18, marginBottom: 24 },
  titles: { position: 'absolute', top: 0, left: 0, right: 0 },
  up: { position: 'absolute', right: 15, bottom: 10 },
  round: { borderRadius: 22.5 },
  shape: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  name: { flex: 1 },
});
