import type { FlashListRef } from '@shopify/flash-list';
import { memo, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { type Id, sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { useHasLittleHeight } from '../../../ui/hooks/useHasLittleHeight';
import { List } from '../../../ui/layout/List';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { getRoleHeadline } from '../rules/getRoleHeadline';
import type { SquadRole } from '../rules/sportRules';
import { useSquad } from '../selection/SquadContext';
import { LineupBadge } from './LineupBadge';
import { LineupsDisclaimer } from './LineupsDisclaimer';
import { LineupsInfoModal } from './LineupsInfoModal';
import { PlayerRow, type PlayerRowProps } from './PlayerRow';
import { RoleTourHints } from './RoleTourHints';
import type { SortKey, SortType } from './sortPlayers';
import { SortTitle } from './SortTitle';
import { tableStyles } from './tableStyles';

interface PlayerRoleListProps extends Omit<
  PlayerRowProps,
  'player' | 'isBeforeLineup' | 'isHighlighted'
> {
  squadRole: SquadRole;
  /** The players of this role. Undefined until loaded. */
  players?: readonly Player[];
  /** The list opens at this player. */
  initialPlayerId?: Id;
  sortType?: SortType;
  handleSort: (key: SortKey) => void;
  /** Number of players in the announced lineups, and in those of the last match. */
  lineupcount: number;
  previousPlayedCount: number;
  /** The lineup badge slides in from the right. */
  showAnim: boolean;
  /** Highlights the top row. */
  playerStatTooltip: boolean;
  isTour: boolean;
  /** True once the user has opened another role. */
  indexChanged: boolean;
}

/** Rows above the initial player stay visible, since they may be replacements. */
const ROWS_ABOVE = 2;

/** A pick re-renders only its own row. */
export const PlayerRoleList = memo(function PlayerRoleList(props: PlayerRoleListProps) {
  const { squadRole, players, sortType, handleSort, lineupcount, isTour } = props;
  const { handlePlayerBreakup, isPoorBroadcastMatch, mySquads, playerStats } = props;
  const [showLineUpModal, setLineUpModal] = useState(false);
  const rules = useSquad((squad) => squad.rules);
  const isBeforeLineup = lineupcount === 0;
  const isLow = useHasLittleHeight();
  const [first] = players ?? [];
  const initialRow = players?.findIndex(({ id }) => sameId(id, props.initialPlayerId)) ?? 0;
  const topRow = Math.max(0, initialRow - ROWS_ABOVE);
  const highlightedPlayer = props.playerStatTooltip ? players?.[topRow] : undefined;

  const showStats = useCallback(
    (player: Player) => {
      if (isTour) return;
      handlePlayerBreakup(player);
      callAllEvents('PickSquad_longpress');
    },
    [isTour, handlePlayerBreakup],
  );
  const renderItem = useCallback(
    ({ item }: { item: Player }) => (
      <PlayerRow
        {...{ isBeforeLineup, isPoorBroadcastMatch, mySquads, playerStats }}
        player={item}
        handlePlayerBreakup={showStats}
        isHighlighted={item === highlightedPlayer}
      />
    ),
    [isBeforeLineup, isPoorBroadcastMatch, mySquads, playerStats, showStats, highlightedPlayer],
  );
  const list = useRef<FlashListRef<Player>>(null);
  const scrollToTopRow = () => {
    if (topRow === 0) return;
    list.current?.scrollToOffset({ offset: topRow * tableStyles.row.height, animated: false });
  };
  const openInfo = () => setLineUpModal(true);
  const sorting = { sortType, onSort: handleSort };

  return (
    <RoleTourHints {...{ squadRole, isTour }} indexChanged={props.indexChanged}>
      {!isLow && (
        <View style={styles.headline}>
          <TextView h3 truncate fontSize={headlineSize} accessibilityRole="header">
            {getRoleHeadline(squadRole, rules)}
          </TextView>
          {players && (
            <LineupBadge
              {...{ lineupcount, isPoorBroadcastMatch }}
              previousPlayedCount={props.previousPlayedCount}
              sport={rules.sport}
              showAnim={props.showAnim}
              openLineUpModal={openInfo}
            />
          )}
        </View>
      )}
      <View style={tableStyles.titles}>
        <SortTitle {...sorting} column="team_short_name" style={styles.team}>
          Team
        </SortTitle>
        <SortTitle {...sorting} column="name" style={styles.player}>
          Player
        </SortTitle>
        {first?.player_stats_available && (
          <SortTitle {...sorting} column="picked_by" label="Sort by picks" style={styles.form} />
        )}
        <SortTitle {...sorting} column="event_total_points" style={styles.points}>
          Pts
        </SortTitle>
        <SortTitle {...sorting} column="event_player_credit" style={styles.credits}>
          Cr
        </SortTitle>
      </View>
      <List
        ref={list}
        onLoad={scrollToTopRow}
        data={players}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
        skeleton={<RowSkeleton />}
        contentName="The players"
        contentContainerStyle={styles.end}
        ListFooterComponent={
          <LineupsDisclaimer
            showsLegend={rules.sport === 'kabaddi' && !isBeforeLineup}
            openLineUpModal={openInfo}
          />
        }
      />
      <LineupsInfoModal
        visible={showLineUpModal}
        rules={rules}
        cancelAction={() => setLineUpModal(false)}
      />
    </RoleTourHints>
  );
});

/** On small phones, the longest headline must fit beside the lineup badge. */
const headlineSize = palette.windowWidth < 375 ? 14 : 16;

const RowSkeleton = () => (
  <View style={[tableStyles.row, styles.shape]}>
    <SkeletonBlock width={32} height={32} radius={8} />
    <SkeletonBlock width={140} height={12} />
  </View>
);

const styles = StyleSheet.create({
  headline: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 16,
  },
  team: { width: 44 },
  player: { flex: 1 },
  form: { width: 72 },
  points: { width: 40, justifyContent: 'flex-end' },
  credits: { width: 44, justifyContent: 'flex-end' },
  // Keeps the last rows above the "Proceed" button.
  end: { paddingBottom: 112 },
  shape: { flexDirection: 'row', alignItems: 'center' },
});
