import { memo, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { callAllEvents } from '../../core/analytics';
import { eventPrefix } from '../../core/matches/sports';
import type { RootState } from '../../core/store';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { usePollMatchStart } from '../../ui/hooks/usePollMatchStart';
import { Container } from '../../ui/layout/Container';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { ScreenToast } from '../../ui/overlays/ScreenToast';
import { LeagueInfoModal } from '../leagues/leaguescomponent/info/LeagueInfoModal';
import { useMatchState } from '../leagues/leaguescomponent/opening/matchRecord';
import { useInvitation } from '../leagues/leaguescomponent/opening/useInvitation';
import { DetailsHeader } from './details/DetailsHeader';
import type { LeagueDetailsParams } from './details/leagueDetailsParams';
import { LeagueDetailsTabBar, type DetailsTab } from './details/LeagueDetailsTabBar';
import { LeagueStandings } from './details/LeagueStandings';
import { LeagueTour } from './details/LeagueTour';
import { leaveLeague } from './details/leaveLeague';
import { SquadsInLeague } from './details/SquadsInLeague';
import { useLoadLeagueDetails } from './details/useLoadLeagueDetails';
import { joinedLeague, type LeagueKey } from './details/useStandings';

export function LeagueDetails(props: LeagueScreenProps<Routes['LeagueDetails']>) {
  const { navigation, actions, leaguesReducer } = props;
  const { params = {} } = navigation.state;
  const [lastMatchId] = useState(leaguesReducer.matchId);
  const { league, matchId = league?.match_id ?? lastMatchId } = params;
  // Some callers pass only `league`. Then `params.leagueId` is still that of the previous league.
  const leagueId = league?.id ?? params.leagueId ?? '';
  return <Details key={leagueId} {...{ matchId, leagueId, params, navigation, actions }} />;
}

interface DetailsProps
  extends
    Pick<LeagueScreenProps<LeagueDetailsParams>, 'navigation' | 'actions'>,
    Omit<LeagueKey, 'isMega'> {
  params: Partial<LeagueDetailsParams>;
}

/** Memoized, since the parent re-renders on each change of the Redux store. */
const Details = memo(function Details(props: DetailsProps) {
  const { matchId, leagueId, params, navigation, actions } = props;
  const { fromInviteLeague: hasInvited, isMegaLeagueComparison } = params;
  const [tab, setTab] = useState<DetailsTab>('leaguedetails');
  /** The id of the league that the user tried to join without a squad. */
  const [leagueWithoutSquad, setLeagueWithoutSquad] = useState<LeagueKey['leagueId']>();
  const buttons = useRef<View>(null);
  const key = useMemo<LeagueKey>(
    () => ({ matchId, leagueId, isMega: isMegaLeagueComparison }),
    [matchId, leagueId, isMegaLeagueComparison],
  );

  const { matchStatus, matchDate, sportId } = useMatchState(matchId, params);
  usePollMatchStart(matchId, matchStatus, matchDate, actions);
  const joined = useSelector((state: RootState) => joinedLeague(state, key));
  // Some callers pass a league without its prizes, which cannot be shown yet.
  const league = joined ?? (params.league?.winning_amount_splitup && params.league);
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const unreadChats = useLoadLeagueDetails({
    league: key,
    sportId,
    matchStatus,
    hasInvited,
    actions,
  });
  const match = { matchId, sportId, matchStatus, navigation, actions };
  const callJoinLeague = useInvitation({ ...match, showPickSquadModal: setLeagueWithoutSquad });

  const leave = () => leaveLeague({ matchId, hasInvited, actions, navigation });
  useBackButton(() => {
    leave();
    return true;
  });
  const tabChange = (next: DetailsTab) => {
    setTab(next);
    void actions.joinedLeaguesByMatchId(matchId);
    const sport = eventPrefix(sportId);
    if (next === 'mysquads') callAllEvents(`${sport}_jndleg_my_squads`, userId);
  };
  const hasTabs = matchStatus === 'upcoming';
  return (
    <Container>
      <DetailsHeader {...{ matchId, params, league, leave, actions, navigation }} />
      <View style={styles.content}>
        {hasTabs && tab === 'mysquads' ? (
          <SquadsInLeague {...match} {...{ league, userId }} />
        ) : (
          <LeagueStandings
            {...match}
            {...{ league, userId, buttons }}
            isInStore={!!joined}
            leagueKey={key}
            showPickSquad={() => setLeagueWithoutSquad(leagueId)}
          />
        )}
      </View>
      {hasTabs && (
        <LeagueDetailsTabBar activeTab={tab} {...{ matchStatus, tabChange, unreadChats }} />
      )}
      <LeagueTour {...{ userId, buttons, actions }} />
      <LeagueInfoModal {...match} league={league} screen="details" />
      {leagueWithoutSquad !== undefined && (
        <AlertModal
          alertModalText="Create Squad to join a league"
          cancelText="Cancel"
          confirmText="Create"
          cancelAction={() => setLeagueWithoutSquad(undefined)}
          confirmAction={() => {
            setLeagueWithoutSquad(undefined);
            navigation.navigate('PickSquad', { matchId, sportId, leagueCode: leagueWithoutSquad });
          }}
        />
      )}
      <ScreenToast sameMatchSwitchTab={(_tab, id) => void callJoinLeague(id)} />
    </Container>
  );
}, shallowEqual);

const styles = StyleSheet.create({ content: { flex: 1 } });
