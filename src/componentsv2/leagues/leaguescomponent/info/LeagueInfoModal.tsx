import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import { hasBegun } from '../../../../core/matches/matchPhase';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { RootState } from '../../../../core/store';
import type { Navigation } from '../../../../shell/NavigationService';
import { Sheet } from '../../../../ui/overlays/Sheet';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { decideSheetJoin } from '../gates/joinDecisions';
import { handleJoinOutcome, type ShowPickSquad } from '../gates/joinGates';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import { ElasticLeagueIntro } from '../intro/ElasticLeagueIntro';
import { InfoFooter } from './InfoFooter';
import { LeagueAbout } from './LeagueAbout';
import { PrizeSection } from './PrizeSection';
import { useInfoRequest } from './useInfoRequest';
import { useInfoScroll } from './useInfoScroll';
import { UserAvatar } from './UserAvatar';

interface LeagueInfoModalProps {
  matchId: Id;
  matchStatus?: MatchStatus;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'getParam'>;
  /** For screens about a single league. By default, the sheet shows the league that was tapped. */
  league?: League;
  /** By default, the `screen` of the `showLeagueInfoModal` call. */
  screen?: 'joinleague' | 'details';
  showPickSquadModal?: ShowPickSquad;
}

/**
 * Explains a league in a sheet. `showLeagueInfoModal` opens and closes the sheet of the focused
 * screen.
 */
export function LeagueInfoModal(props: LeagueInfoModalProps) {
  const { matchId, matchStatus, actions, navigation } = props;
  const request = useInfoRequest();
  const league = props.league ?? (request?.league || undefined);
  const screen = props.screen ?? request?.screen;
  const isLeaguesScreen = screen === 'leagues';
  // The match may start while the sheet is open.
  const canJoin = isLeaguesScreen && !hasBegun(matchStatus);
  const scroll = useInfoScroll(request);
  const [isIntroOpen, setIntroOpen] = useState(false);
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions, request);

  const codes = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.promocodeForLeague);
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);

  const close = () => actions.showLeagueInfoModal(undefined, '', false);

  const joinWithSquads = (squads: number) => {
    if (!league) return;
    const isInvited = request?.from === 'inviteLeague';
    const outcome = decideSheetJoin(league, squads, isInvited);
    if (outcome !== 'squadLimit') close();
    handleJoinOutcome(outcome, league, props, isInvited ? 'academy' : undefined);
    if (outcome === 'join') callAllEvents('league_info_join', userId);
  };
  const join = () => whenSquadsLoaded(joinWithSquads);
  const showIntro = () => {
    callAllEvents('elastic_league_info_click', userId);
    setIntroOpen(true);
  };

  return (
    <>
      <Sheet
        isOpen={!!request && !!league}
        onClose={close}
        bgColor={palette.background}
        onScroll={scroll.onScroll}
        footer={
          <InfoFooter
            key={league?.id}
            hasMore={scroll.hasMore}
            onClose={close}
            onJoin={canJoin ? join : undefined}
          />
        }
      >
        {league && (
          <View onLayout={scroll.onLayout} style={styles.content}>
            {(isLeaguesScreen || screen === 'details') && (
              <LeagueAbout
                {...{ league, matchStatus, actions, navigation, showIntro }}
                codes={isLeaguesScreen ? codes : undefined}
              />
            )}
            <Inviters league={league} />
            <PrizeSection {...{ league, matchStatus }} scrolled={scroll.scrolled} />
          </View>
        )}
      </Sheet>
      {isIntroOpen && <ElasticLeagueIntro fromInfoModal hideModal={() => setIntroOpen(false)} />}
    </>
  );
}

function Inviters({ league: { invited_by: inviters } }: { league: League }) {
  if (!Array.isArray(inviters) || inviters.length === 0) return null;
  return (
    <View style={styles.inviters}>
      <TextView smallBold accessibilityRole="header">
        Invited by
      </TextView>
      {inviters.map(({ team_name: name, profile_photo_small: picture }, index) => (
        <UserAvatar key={name ?? index} {...{ name, picture }} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 16 },
  inviters: { gap: 8 },
});
