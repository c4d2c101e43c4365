/*
 * Requests the club ranking of a match, turns the response into a `ClubBoard`, and shows it as a
 * podium with rows beneath. The request is repeated when the match, `reload` or the time of the
 * league points changes, but not while the stored match data says the match is upcoming. Podium
 * and rows report presses to `open`, which chooses between a comparison and the club's details.
 * The prompt for users without a club depends on the store alone, so it can appear with or without
 * a ranking.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { ClubStanding } from '../../../api/clubs';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import type { Id } from '../../../core/records/id';
import { store, type RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { getClubDuel, toClubBoard, type ClubBoard } from './clubBoard';
import { ClubPodium } from './ClubPodium';
import { ClubRows } from './ClubRows';
import { ClubRulesSheet } from './ClubRulesSheet';
import { NoClubCard } from './NoClubCard';

interface ClubLeaderboardCardProps {
  matchid: Id;
  /** Each change of the value reloads the clubs. */
  reload?: boolean;
  navigation: Pick<Navigation, 'navigate'>;
  actions: Pick<Actions, 'getClubleader'>;
}

/**
 * The sheet stays `visible` for this long after a cancel.
 */
const CLOSE_ANIMATION_MS = 300;
/**
 * One shared object, so resetting a board that is already empty causes no state change.
 */
const emptyBoard: ClubBoard = { clubs: [] };

/** Ranks the clubs whose members play in the match. */
export const ClubLeaderboardCard = memo(function ClubLeaderboardCard(
  props: ClubLeaderboardCardProps,
) {
  const { matchid, reload = false, navigation, actions } = props;
  const [board, setBoard] = useState(emptyBoard);
  const [isExplained, setExplained] = useState(false);
  // Waits for `userClubLoaded`, since an empty `userClub` before that doesn't yet mean that the
  // user has no club.
  const hasNoClub = useSelector(
    ({ socialReducer }: RootState) =>
      socialReducer.userClubLoaded && socialReducer.userClub.length === 0,
  );

  // Clubs get points whenever the user's leagues do.
  const pointsAt = useSelector(
    ({ leaguesReducer }: RootState) =>
      leaguesReducer.joinedLeaguesByMatchId[matchid]?.find((league) => league.points_last_updated)
        ?.points_last_updated,
  );
  // Waits for the first response after the start, since its `pointsAt` would request the clubs a
  // second time.
  const areLeaguesFromBeforeStart = useSelector(
    ({ leaguesReducer }: RootState) =>
      leaguesReducer.joinedMatchData[matchid]?.matchStatus === 'upcoming',
  );

  // `reload` and `pointsAt` aren't read in the effect. They are dependencies only to trigger
  // another request. What `retryWithBackoff` returns serves as the cleanup.
  useEffect(() => {
    if (areLeaguesFromBeforeStart) return;
    const load = (isWanted: () => boolean) =>
      actions.getClubleader(matchid, (response) => {
        // Drops an answer that is no longer wanted, which could otherwise replace the board of a
        // newer request.
        if (!isWanted()) return;
        // An array means there is no ranking and clears the board. An object with a `message`
        // leaves the previous clubs in place.
        if (Array.isArray(response)) setBoard(emptyBoard);
        else if (!response.message) setBoard(toClubBoard(response.clubLeaderboard));
      });
    return retryWithBackoff(load);
  }, [actions, matchid, reload, pointsAt, areLeaguesFromBeforeStart]);

  const open = (club: ClubStanding) => {
    const { club_id: clubId, club_name: name } = club;
    // Compares by identity, so podium and rows must pass on the board's own objects, not copies.
    const isOwn = club === board.own;
    if (!name && !isOwn) return;
    // Read at the moment of the press, so a change of club needs no render of the card to take
    // effect.
    const [userClub] = store.getState().socialReducer.userClub;
    // `getClubDuel` gives undefined for the user's own club, or if that club is missing from the
    // board or has no points. All these cases open the details.
    const duel = userClub?.club_name ? getClubDuel(clubId, board) : undefined;
    if (duel) navigation.navigate('ClubComparisons', { ...duel, matchid });
    else navigation.navigate('ClubDetail', { clubId, from: 'club_leaderboard' });
  };

  return (
    <View style={styles.card}>
      {board.clubs.length > 0 && (
        <>
          <View>
            <TextView h3 accessibilityRole="header" style={styles.title}>
              Top clubs in this match
            </TextView>
            <TextView extraSmallLight>Tip: Tell your club members to pick best squad</TextView>
          </View>
          <View>
            <ClubPodium clubs={board.clubs.slice(0, 3)} own={board.own} onPress={open} />
            <ClubRows board={board} onPress={open} />
          </View>
          <Button
            quaternary
            enablethrottle
            width={200}
            style={styles.button}
            onPress={() => setExplained(true)}
          >
            <View>
              <TextView align="center" style={styles.over}>
                Club Leaderboard
              </TextView>
              <TextView smallBold>{'RULES & REWARDS'}</TextView>
            </View>
          </Button>
        </>
      )}
      {hasNoClub && <NoClubCard navigation={navigation} />}
      <ClubRulesSheet
        visible={isExplained}
        cancelAction={() => setTimeout(() => setExplained(false), CLOSE_ANIMATION_MS)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: 16 },
  title: { color: palette.secondary },
  button: { alignSelf: 'center' },
  over: { fontSize: 10, lineHeight: 12, color: palette.quiet },
});
