// No screen uses this panel. It lists the leagues to which rivals invite the user, opens a league
// by its code, and has buttons to create a league, to join by code and to see the leaderboards.
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import { eventPrefix } from '../../../../core/matches/sports';
import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';
import { EmptyState } from '../../../../ui/EmptyState';
import { useEnsureLoaded } from '../../../../ui/hooks/useEnsureLoaded';
import { Scroll } from '../../../../ui/layout/Scroll';
import { TextView } from '../../../../ui/TextView';
import type { ShowPickSquad } from '../gates/joinGates';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import type { SceneProps } from '../scenes/sceneProps';
import { ActionTile, CreateOrJoinTiles } from '../tabs/CreateOrJoinFooter';
import { RivalChallenges } from './RivalChallenges';

/**
 * `matchStatus` is left out because the panel reads it from the store by `matchId`.
 */
interface InvitedLeaguesPanelProps extends Omit<SceneProps, 'matchStatus'> {
  userId?: Id;
  showPickSquadModal: ShowPickSquad;
  /** The code of a league to open. On mount, a code in the route's params has priority. */
  leagueCode?: string;
  /** Opens the league of the code when this becomes true. */
  showJoin?: boolean;
  /** Opens the league without a delay, since the match is already visible. */
  currentMatch?: boolean;
}

export function InvitedLeaguesPanel(props: InvitedLeaguesPanelProps) {
  const { matchId, sportId, userId, navigation, actions, showPickSquadModal } = props;
  const { leagueCode, showJoin = false, currentMatch = false } = props;
  // A route without params gives undefined for both values, and then only the `leagueCode` prop
  // can open a league.
  const { leagueCode: routeCode, totalJoinedSquads } = navigation.state.params ?? {};
  // Used as the start of event names: sport 2 gives `fb`, hence `fb_create_pvtleg`.
  const sportName = eventPrefix(sportId);
  const invited = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.invitedLeagues[matchId],
  );
  // `invited` itself stays undefined until there is an entry for the match. The loading hook below
  // needs that difference, since an empty list already counts as loaded.
  const leagues = invited ?? noLeagues;
  const matchStatus = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]?.matchStatus,
  );

  const load = () => actions.getInvitedLeagues(matchId);
  // Lets the mount effect call `load` without depending on it. `load` is a new function on each
  // render, so as a dependency it would repeat the request each time.
  const reload = useEffectEvent(load);
  useEffect(() => void reload(), []);
  useEnsureLoaded(!!invited, load, true);

  const isFirstRun = useRef(true);
  // Reads the props of the moment at which the effect runs. The effect depends on `showJoin`
  // alone, so a change of the code or of the match status does not start a timer by itself.
  const openCode = useEffectEvent((isFirst: boolean) => {
    // With `ROUTE` in the route and `LATER` in the prop, the first run takes `ROUTE` and later
    // runs take `LATER`. Without a code in the route, the first run takes `LATER` too.
    const code = (isFirst && routeCode) || leagueCode;
    if (!showJoin || !code || !matchStatus) return undefined;
    const matchParams = { matchStatus, totalJoined: totalJoinedSquads };
    // The delay is 0 for the current match, otherwise 500 ms on mount and 1200 ms afterwards. The
    // timer's id goes back to the effect for its cleanup.
    return setTimeout(
      () => navigation.navigate('JoinLeagueByCode', { matchId, leagueCode: code, ...matchParams }),
      currentMatch ? 0 : isFirst ? 500 : 1200,
    );
  });
  useEffect(() => {
    const timer = openCode(isFirstRun.current);
    // Set after `openCode` has read it. The first run is used up even if `showJoin` was false, so
    // the route's code is not taken later.
    isFirstRun.current = false;
    // Cancels a waiting timer when `showJoin` changes or the panel unmounts, so that it cannot
    // navigate afterwards. Clearing undefined does nothing.
    return () => clearTimeout(timer);
  }, [showJoin]);

  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);
  const create = () =>
    whenSquadsLoaded((squads) => {
      // Only a count of exactly 0 leads to the modal. The event is sent after this check, so it
      // counts just the users who get to the form.
      if (squads === 0) {
        showPickSquadModal();
        return;
      }
      callAllEvents(`${sportName}_create_pvtleg`, userId);
      navigation.navigate('PrivateLeagueName', { matchId });
    });
  const joinByCode = () => {
    // The target screen receives the status as a parameter, so the button does nothing until the
    // match is in the store.
    if (!matchStatus) return;
    navigation.navigate('JoinLeagueByCode', { matchId, matchStatus, sportName });
  };

  // The buttons stay in both cases, and only the part below them depends on the invitations.
  // `RivalChallenges` reads the list from the store again, so it needs just the `matchId`.
  return (
    <Scroll onRefresh={load} contentContainerStyle={styles.page}>
      <View style={styles.buttons}>
        <CreateOrJoinTiles create={() => void create()} joinByCode={joinByCode} />
        <ActionTile
          icon={require('../../../../imagesv2/leagues/leaderboard_icon.svg')}
          label="Leaderboards"
          source={require('../../../../imagesv2/leagues/leaderboard_banner.svg')}
          onPress={() => navigation.navigate('Leaderboard')}
        />
      </View>
      {leagues.length > 0 ? (
        <RivalChallenges {...{ matchId, navigation, actions, userId, showPickSquadModal }} />
      ) : (
        <View style={styles.empty}>
          <EmptyState
            imageUrl={require('../../../../imagesv2/leagues/rival_challenge.svg')}
            width={200}
            height={120}
          />
          <TextView h3>No Rival Challenges</TextView>
          <TextView>When your rivals challenge you to a league,</TextView>
          <TextView>it will appear here.</TextView>
        </View>
      )}
    </Scroll>
  );
}

/**
 * Typed as `never[]` so that it fits in place of a list of any league type.
 */
const noLeagues: never[] = [];

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  empty: { alignItems: 'center', marginTop: 80 },
});
