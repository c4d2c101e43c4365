/*
 * Shows a player's recent matches in a bottom sheet and lets the user add or remove that player.
 * The first list in the history feeds both the form charts above the cards and the cards
 * themselves. Which breakups are open is kept here rather than in the cards, so it outlives a
 * change of player. The footer buttons report to the parent, which owns the selection and the open
 * state of the sheet.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { List } from '../../../ui/layout/List';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { FormCharts, Title } from './FormCharts';
import { RecentMatchCard } from './RecentMatchCard';
import { StatsHeader } from './StatsHeader';

export interface PlayerStatsSheetProps {
  /** Must stay set while the sheet closes. */
  player?: Player;
  isOpen: boolean;
  sportId: Id;
  /** Contains at most one list, with this player's recent matches. Undefined until loaded. */
  playerStats?: PlayerStatsHistory;
  /**
   * Decides the label and colour of the footer button and which event is logged.
   */
  isSelected: boolean;
  /**
   * Called for adding as well as removing, with only the player, so the parent must work out which
   * one applies.
   */
  handleSelectPlayer: (player: Player) => void;
  /**
   * Also passed to the sheet itself. Only the close button clears the open breakups before calling
   * it.
   */
  onClose: () => void;
}

/**
 * Created once, so the sheet gets the same array on every render.
 */
const heights = [palette.windowHeight - 150];

export function PlayerStatsSheet(props: PlayerStatsSheetProps) {
  const { player = {}, isOpen, sportId, isSelected, handleSelectPlayer, onClose } = props;
  // Undefined means that the history is still loading, and an empty list means that there are no
  // matches. The fallback applies only once `playerStats` is set, which keeps the two apart.
  const matches = props.playerStats && (props.playerStats[0] ?? []);
  /** Indexes of the matches with an open breakup. */
  const [expandArr, setExpandArr] = useState<readonly number[]>([]);
  // The updater reads the latest state, so the callback needs no dependencies and keeps its
  // identity. The memoised cards rely on that to skip renders. With 0 and 2 open, toggling 2
  // leaves 0.
  const toggle = useCallback(
    (position: number) =>
      setExpandArr((open) =>
        open.includes(position) ? open.filter((each) => each !== position) : [...open, position],
      ),
    [],
  );

  const close = () => {
    setExpandArr([]);
    onClose();
  };
  // `isSelected` is the value from the render in which the button was pressed. The event therefore
  // names the action the user chose, even if the parent has already changed the selection.
  const select = () => {
    handleSelectPlayer(player);
    onClose();
    callAllEvents(isSelected ? 'Player_stats_RemovePlayer' : 'Player_stats_AddPlayer');
  };

  // The list is keyed by the player's id, so another player gets a freshly mounted list.
  // `expandArr` is passed as `extraData` because the matches themselves do not change when a
  // breakup opens.
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={heights}
      topImage={<TeamLogo uri={player.team_logo} size={60} style={styles.crest} />}
      header={<StatsHeader {...{ player, sportId }} />}
      footer={
        <View style={styles.footer}>
          <View style={styles.button}>
            <Button
              quaternary
              label="close"
              textTransform="uppercase"
              onPress={close}
              style={styles.narrow}
            />
          </View>
          <View style={styles.button}>
            <Button primary onPress={select} style={[styles.narrow, isSelected && styles.remove]}>
              <TextView btnLight={!isSelected} btnDark={isSelected} textTransform="uppercase">
                {isSelected ? 'Remove Player' : 'Add Player'}
              </TextView>
            </Button>
          </View>
        </View>
      }
    >
      <List
        key={player.id}
        data={matches}
        extraData={expandArr}
        keyExtractor={(_, position) => String(position)}
        ListHeaderComponent={
          matches?.[0] ? (
            <>
              {matches[0].playerForm && <FormCharts playerForm={matches[0].playerForm} />}
              <Title>Recent match Points</Title>
            </>
          ) : undefined
        }
        renderItem={({ item, index }) => (
          <RecentMatchCard
            match={item}
            sportId={sportId}
            position={index}
            isOpen={expandArr.includes(index)}
            onToggle={toggle}
          />
        )}
        empty={
          <EmptyState
            imageUrl={require('../../../imagesv2/dashboard/stats.svg')}
            width={120}
            height={120}
            description="This player has no data. Check again this player in next match."
          />
        }
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  crest: { alignSelf: 'flex-start', marginTop: 10, marginLeft: 16 },
  footer: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
  },
  button: { flex: 1 },
  narrow: { paddingHorizontal: 8 },
  remove: { backgroundColor: '#FF4001' },
});
