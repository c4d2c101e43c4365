/*
 * Offers to join the league with another squad and to invite rivals. Whether each button appears
 * is decided by the rules in `leagueActions`. Rejoining first waits for the user's squads, then
 * compares their number with the squads already joined: a spare squad leads to the join screen,
 * otherwise the user is asked to pick or create one.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { leagueCategory } from '../../../core/leagues/leagueLists';
import { eventPrefix } from '../../../core/matches/sports';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { useWhenSquadsLoaded } from '../../leagues/leaguescomponent/gates/useWhenSquadsLoaded';
import { canInvite, canRejoin, growsWithSquads } from './leagueActions';

interface LeagueButtonsProps {
  league: JoinedLeague;
  matchId: Id;
  sportId: Id;
  userId?: Id;
  showPickSquad: () => void;
  /** The row of buttons, which `LeagueTour` measures. */
  buttons?: Ref<View>;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Shown before the start of the match. */
export function LeagueButtons(props: LeagueButtonsProps) {
  const { league, matchId, userId, navigation } = props;
  // Prefers the league's entry in the store's lists for the match, and falls back to the `league`
  // prop and then to 0. The selector returns a number, so store updates that leave the count alone
  // don't render the buttons again.
  const joinedSquads = useSelector(({ leaguesReducer }: RootState) => {
    const lists = leaguesReducer.leaguesByMatchId[matchId];
    const listed = lists?.[leagueCategory(league)]?.find(({ id }) => sameId(id, league.id));
    return (listed ?? league).total_joined_squads ?? 0;
  });
  const logEvent = (name: string) =>
    callAllEvents(`${eventPrefix(props.sportId)}_jndleg_${name}`, userId);

  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, props.actions);
  // `openJoinLeague` is declared further down, which works because this runs only on a press,
  // after the whole component body has been executed.
  const rejoin = () => {
    logEvent('rejoin_league');
    void whenSquadsLoaded(openJoinLeague);
  };
  // With 3 squads, all 3 joined, none is left to enter, so `showPickSquad` is called; with a
  // fourth one, the join screen opens.
  const openJoinLeague = (squads: number) => {
    if (squads <= joinedSquads) return props.showPickSquad();
    navigation.navigate('JoinLeague', {
      league_id: league.id,
      match_id: league.match_id ?? matchId,
      from_component: 'leaguedetails',
    });
  };
  const invite = () => {
    navigation.navigate('LeagueInvite', { leagueDetails: league });
    logEvent('invite_rivals');
  };
  // Shared by both buttons, so that they have a note, and thus the greater height, together.
  const isGrowing = growsWithSquads(league);
  const [showsRejoin, showsInvite] = [canRejoin(league, joinedSquads), canInvite(league)];
  // With no row rendered, the `buttons` ref has no view to measure.
  if (!showsRejoin && !showsInvite) return null;
  // `collapsable` is off because Android may otherwise remove a view that only does layout, and
  // the ref could then not be measured.
  return (
    <View ref={props.buttons} collapsable={false} style={styles.row}>
      {showsRejoin && (
        <LeagueButton primary onPress={rejoin} note={isGrowing && 'Increase Winning Chances'}>
          REJOIN LEAGUE
        </LeagueButton>
      )}
      {showsInvite && (
        <LeagueButton secondary onPress={invite} note={isGrowing && 'Increase Winning Amount'}>
          INVITE RIVALS
        </LeagueButton>
      )}
    </View>
  );
}

interface LeagueButtonProps {
  primary?: boolean;
  secondary?: boolean;
  onPress: () => void;
  /**
   * False means no note and the lower button.
   */
  note: string | false;
  children: string;
}

/**
 * After the named props are taken out, `variant` holds just `primary` and `secondary`. It styles
 * the button and also selects the matching text colour.
 */
const LeagueButton = ({ note, onPress, children, ...variant }: LeagueButtonProps) => (
  <Button
    sm
    {...variant}
    borderRadius={25}
    style={[styles.button, note !== false && styles.higher]}
    onPress={onPress}
  >
    <View style={styles.label}>
      <TextView
        btnLight={variant.primary}
        btnDark={variant.secondary}
        fontSize={14}
        lineHeight={note ? 18 : undefined}
      >
        {children}
      </TextView>
      {note && (
        <TextView extraSmall align="center" style={variant.secondary && styles.dark}>
          {note}
        </TextView>
      )}
    </View>
  </Button>
);

/**
 * Two buttons of 49% leave a gap of 2% between them; a single one stays at the left with the same
 * width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  button: { width: '49%', height: 44, paddingHorizontal: 4 },
  higher: { height: 50 },
  label: { alignItems: 'center' },
  dark: { color: palette.ink },
});
