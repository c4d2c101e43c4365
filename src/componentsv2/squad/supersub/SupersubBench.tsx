/*
 * Lets the user choose one supersub from the players left out of the squad, and saves the squad
 * with that choice. The sections of `rules` decide which lists from the navigation params form the
 * bench and how they are titled. A press on a row runs `toggle`, which updates a ref, the state
 * and the previous screen's callback together; the button then sends the squad with the chosen id.
 * A long press opens the statistics sheet, which can toggle the same choice.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { SocialScreenProps } from '../../../shell/wrappers';
import { Button } from '../../../ui/Button';
import { SquadMark } from '../../../ui/game/SquadMark';
import { Icon } from '../../../ui/Icon';
import { BackButton } from '../../../ui/layout/BackButton';
import { Body, Header, Left, Right } from '../../../ui/layout/Header';
import { Screen } from '../../../ui/layout/Screen';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { SupersubIntroSheet } from '../captain/SupersubIntroSheet';
import { useFirstVisit } from '../captain/useFirstVisit';
import { MatchStartedNotice } from '../picking/MatchStartedNotice';
import { PickSquadHeader } from '../picking/PickSquadHeader';
import { type SortedPlayers, type SortKey, sortPlayers } from '../picking/sortPlayers';
import { SortTitle } from '../picking/SortTitle';
import { StepFooter } from '../picking/StepFooter';
import { tableStyles } from '../picking/tableStyles';
import type { SuperSubParams } from '../saving/superSubParams';
import { useSendSquad } from '../saving/useSendSquad';
import { PlayerStatsSheet } from '../stats/PlayerStatsSheet';
import { usePlayerStats } from '../stats/usePlayerStats';
import { BenchRow } from './BenchRow';
import { type BenchRules, getInitialSuperSub } from './benchRules';

interface SupersubBenchProps extends SocialScreenProps<SuperSubParams> {
  rules: BenchRules;
}

/**
 * Ranks players in the lineup (1) before the others (2); handed to `sortPlayers` with each sort.
 */
const getLineupPriority = ({ is_playing: isPlaying }: Player) => (isPlaying ? 1 : 2);

export function SupersubBench(props: SupersubBenchProps) {
  const { rules, navigation, actions, leaguesReducer, userReducer, commonReducer } = props;
  const { params = {} } = navigation.state;
  const { matchId = '', squadName = '', squadData, allNonSelectedPlayers: lists } = params;
  const playerStats = usePlayerStats(matchId, actions);
  const match = leaguesReducer.matchData[matchId];
  const isPoorBroadcastMatch = !!match?.is_unconfirmed_xi;

  // Joins the lists in section order; a missing list adds nothing. The sections show these same
  // players, so the initial choice and the sorting cover exactly what is on screen.
  const bench = useMemo(
    () => rules.sections.flatMap(({ list }) => lists?.[list] ?? []),
    [rules, lists],
  );
  // The initializer runs on the first render only. Later changes to the params or the stored
  // squads don't overwrite what the user has chosen.
  const [superSub, setSuperSub] = useState(() =>
    getInitialSuperSub(params, leaguesReducer.squadsByMatchId[matchId]?.squads, bench),
  );
  // Mirrors the state so that callbacks can read the latest choice without waiting for a render.
  // Every change has to update both.
  const superSubRef = useRef(superSub);
  const { onSuperSubChange } = params;
  // Selects the player if nothing is chosen and clears the choice if the same player is pressed
  // again. With 4 chosen, pressing 4 gives undefined, while pressing 6 changes nothing. Reading
  // the ref instead of the state keeps this function the same across choices, so the memoized rows
  // don't all render again.
  const toggle = useCallback(
    (player: Player) => {
      const chosenId = superSubRef.current;
      // The others are disabled, but only after the next render.
      if (chosenId !== undefined && !sameId(chosenId, player.id)) return;
      const next = chosenId === undefined ? player : undefined;
      // Written before the state: a second press that arrives before the next render must already
      // see this choice.
      superSubRef.current = next?.id;
      setSuperSub(next?.id);
      // Tells the opener of the screen about the choice; undefined means that it was cleared.
      onSuperSubChange?.(next);
    },
    [onSuperSubChange],
  );

  // Undefined until a title is pressed. Until then the sections show the lists in the order in
  // which they arrived.
  const [sorted, setSorted] = useState<SortedPlayers>();
  // Always starts from the whole bench and passes on the current sort type, from which
  // `sortPlayers` works out the next one.
  const sort = (key: SortKey) =>
    setSorted((current) => sortPlayers(bench, key, current?.sortType, getLineupPriority));

  // Remains set when the sheet closes, because closing only resets the flag in the store. The
  // sheet needs both the flag and a player to be open.
  const [statsPlayer, setStatsPlayer] = useState<Player>();
  const showStats = useCallback(
    (player: Player) => {
      actions.playerStatsBreakup(true);
      setStatsPlayer(player);
      callAllEvents('PickSquad_longpress');
    },
    [actions],
  );

  // The intro sheet has two triggers: the first visit (start state 1) and the help button (start
  // state 3). If both apply, the first visit wins.
  const [isFirstTime, endFirstTime] = useFirstVisit(rules.introSeenKey, true);
  const [isHelpOpen, setHelpOpen] = useState(false);

  const { isSending, sendSquad } = useSendSquad(
    {
      matchId,
      sportId: rules.sportId,
      leagueCode: params.league_id,
      isEdit: params.isEdit,
      userTeamId: params.userTeamId,
      type: params.type,
      userId: userReducer.userData.id,
      onSaved: params.onSaved,
    },
    { navigation, actions },
  );
  // Sends a copy of the squad data with the supersub added, so the params stay unchanged.
  const save = () => {
    if (!squadData || superSub === undefined) return;
    const body = { ...squadData, super_sub_player_id: superSub };
    // `superSub` is the choice at the time of the press, whereas the ref holds the current one.
    // The callback therefore tells whether the user has changed the choice since sending.
    void sendSquad(body, () => superSubRef.current === superSub);
  };

  const header = (
    <Header>
      <Left>
        <BackButton onPress={navigation.goBack} />
      </Left>
      <Body>
        <PickSquadHeader
          {...{ squadName, matchId }}
          // The match may be postponed while the screen is open.
          matchDate={match?.date ?? params.matchDate}
        />
      </Body>
      <Right />
    </Header>
  );

  // Each section adds two children to the scroll view, its title and then its rows. The sticky
  // titles are therefore at the even indices: 0, 2 and 4 for three sections. Another child per
  // section would require a change to `stickyHeaderIndices`.
  return (
    <Screen header={header}>
      <View style={styles.heading}>
        <TextView h3 accessibilityRole="header">
          Pick 1 Supersub
        </TextView>
        <SquadMark role="superSub" size={20} />
        <Pressable accessibilityRole="button" onPress={() => setHelpOpen(true)} style={styles.help}>
          <Icon name={miscIcons.quesitonMask} fillColor={palette.help} width={18} height={18} />
          <TextView smallBold style={styles.yellow}>
            How it works?
          </TextView>
        </Pressable>
      </View>
      <View style={tableStyles.titles}>
        <TextView extraSmall width={40} opacity={0.6}>
          Team
        </TextView>
        <TextView extraSmall opacity={0.6} style={tableStyles.name}>
          Player
        </TextView>
        <SortTitle
          column="event_total_points"
          sortType={sorted?.sortType}
          onSort={sort}
          style={styles.points}
        >
          Pts
        </SortTitle>
      </View>
      <Scroll stickyHeaderIndices={rules.sections.map((_, index) => 2 * index)}>
        {rules.sections.flatMap(({ title, role, tag, list }) => [
          <View key={title} style={styles.section}>
            <TextView extraSmallBold opacity={0.8} textTransform="uppercase">
              {title}
            </TextView>
          </View>,
          <View key={tag}>
            {(sorted ? sorted.byRole[role] : lists?.[list])?.map((player) => (
              <BenchRow
                key={player.id}
                {...{ player, tag, isPoorBroadcastMatch, playerStats }}
                isChosen={sameId(player.id, superSub)}
                disabled={superSub !== undefined && !sameId(player.id, superSub)}
                showsLastMatch={rules.sportType === 'cricket'}
                onPress={toggle}
                onLongPress={showStats}
              />
            ))}
          </View>,
        ])}
      </Scroll>
      <StepFooter
        hint={
          rules.sportType === 'cricket' &&
          userReducer.tooltipCoachMarkStatus &&
          superSub !== undefined &&
          'Nice! Now save your squad'
        }
      >
        <Button
          primary
          enablethrottle
          loading={isSending}
          disabled={superSub === undefined}
          label="save squad"
          textTransform="uppercase"
          onPress={save}
        />
      </StepFooter>
      <PlayerStatsSheet
        player={statsPlayer}
        isOpen={commonReducer.playerStatsShow && !!statsPlayer}
        sportId={rules.sportId}
        playerStats={playerStats?.filter(([first]) => sameId(first?.player_id, statsPlayer?.id))}
        isSelected={sameId(statsPlayer?.id, superSub)}
        handleSelectPlayer={toggle}
        onClose={() => actions.playerStatsBreakup(false)}
      />
      <SupersubIntroSheet
        subStartState={(isFirstTime && 1) || (isHelpOpen && 3) || undefined}
        sportType={rules.sportType}
        onClosed={() => {
          // Both triggers are reset, whichever one opened the sheet; otherwise the remaining one
          // would keep a start state set.
          endFirstTime();
          setHelpOpen(false);
        }}
      />
      <MatchStartedNotice {...{ matchId, match }} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  heading: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 4,
  },
  help: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginLeft: 'auto',
    paddingHorizontal: 12,
  },
  yellow: { color: palette.help },
  points: { width: 40, justifyContent: 'flex-end', marginRight: 48 },
  section: {
    height: 25,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: palette.lightforeground,
  },
});
