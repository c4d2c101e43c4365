import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { leagueCategory } from '../../../core/leagueLists';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import { eventPrefix } from '../../../core/sports';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { useWithSquads } from '../../leagues/leaguescomponent/gates/useWithSquads';
import { canInvite, canRejoin, growsWithSquads } from './actionsOfLeague';

interface LeagueButtonsProps {
  league: JoinedLeague;
  matchId: Id;
  sportId: Id;
  userId?: Id;
  showPickSquad: () => void;
  /** Told where they are. */
  buttons?: Ref<View>;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Before the start: another squad can be entered, and others can be asked to join. */
export function LeagueButtons(props: LeagueButtonsProps) {
  const { league, matchId, userId, navigation } = props;
  const joinedSquads = useSelector(({ leaguesReducer }: RootState) => {
    const lists = leaguesReducer.leaguesByMatchId[matchId];
    const listed = lists?.[leagueCategory(league)]?.find(({ id }) => sameId(id, league.id));
    return (listed ?? league).total_joined_squads ?? 0;
  });
  const event = (name: string) =>
    callAllEvents(`${eventPrefix(props.sportId)}_jndleg_${name}`, userId);

  const withSquads = useWithSquads(matchId, props.actions);
  const rejoin = () => {
    event('rejoin_league');
    void withSquads(enterAnother);
  };
  const enterAnother = (squads: number) => {
    if (squads <= joinedSquads) return props.showPickSquad();
    navigation.navigate('JoinLeague', {
      league_id: league.id,
      match_id: league.match_id ?? matchId,
      from_component: 'leaguedetails',
    });
  };
  const invite = () => {
    navigation.navigate('LeagueInvite', { leagueDetails: league });
    event('invite_rivals');
  };
  const isGrowing = growsWithSquads(league);
  const [rejoins, invites] = [canRejoin(league, joinedSquads), canInvite(league)];
  if (!rejoins && !invites) return null;
  return (
    <View ref={props.buttons} collapsable={false} style={styles.row}>
      {rejoins && (
        <Choice primary onPress={rejoin} line={isGrowing && 'Increase Winning Chances'}>
          REJOIN LEAGUE
        </Choice>
      )}
      {invites && (
        <Choice secondary onPress={invite} line={isGrowing && 'Increase Winning Amount'}>
          INVITE RIVALS
        </Choice>
      )}
    </View>
  );
}

interface ChoiceProps {
  primary?: boolean;
  secondary?: boolean;
  onPress: () => void;
  /** What it brings. */
  line: string | false;
  children: string;
}

const Choice = ({ line, onPress, children, ...look }: ChoiceProps) => (
  <Button
    sm
    {...look}
    borderRadius={25}
    style={[styles.button, line !== false && styles.higher]}
    onPress={onPress}
  >
    <View style={styles.label}>
      <TextView
        btnLight={look.primary}
        btnDark={look.secondary}
        fontSize={14}
        lineHeight={line ? 18 : undefined}
      >
        {children}
      </TextView>
      {line && (
        <TextView extraSmall align="center" style={look.secondary && styles.dark}>
          {line}
        </TextView>
      )}
    </View>
  </Button>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  button: { width: '49%', height: 44, paddingHorizontal: 4 },
  higher: { height: 50 },
  label: { alignItems: 'center' },
  dark: { color: palette.ink },
});
