/*
 * Draws the top bar of a league's details: a back button, a match header chosen by status, and one
 * action on the right. Before the match that action is an invitation, if the league allows it;
 * once the match has begun it is a download of the joined squads. A tooltip that explains the
 * download is laid over the bar when `usePdfHint` asks for it.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Actions } from '../../../api';
import { hasBegun } from '../../../core/matches/matchPhase';
import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { Navigation } from '../../../shell/NavigationService';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { useSubmit } from '../../../ui/hooks/usePending';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { BackButton } from '../../../ui/layout/BackButton';
import { Body, Header, Left, Right } from '../../../ui/layout/Header';
import { icons } from '../../../ui/theme/icons';
import { Tooltip } from '../../../ui/tour/Tooltip';
import { LiveMatchHeader } from '../../leagues/leaguescomponent/header/LiveMatchHeader';
import { UpcomingMatchHeader } from '../../leagues/leaguescomponent/header/UpcomingMatchHeader';
import { useMatchRecord } from '../../leagues/leaguescomponent/opening/matchRecord';
import { canInvite } from './leagueActions';
import type { LeagueDetailsParams } from './leagueDetailsParams';
import { usePdfHint } from './usePdfHint';

interface DetailsHeaderProps {
  matchId: Id;
  params: Partial<LeagueDetailsParams>;
  /**
   * While this is undefined, neither button on the right is rendered; the back button and match
   * header don't depend on it.
   */
  league?: JoinedLeague;
  leave: () => void;
  actions: Pick<Actions, 'leaguePDF'>;
  navigation: Navigation;
}

export function DetailsHeader(props: DetailsHeaderProps) {
  const { matchId, params, league, leave } = props;
  const match = useMatchRecord(matchId, params);
  const { matchStatus: status } = match;
  // The hint describes the download button, so the flag is false for an upcoming, cancelled or
  // unknown match.
  const isHintShown = usePdfHint(status === 'ongoing' || status === 'completed');
  return (
    <Header style={styles.header}>
      <Left>
        <BackButton onPress={leave} />
      </Left>
      <Body>
        {status === 'upcoming' && <UpcomingMatchHeader matchData={match} />}
        {hasBegun(status) && <LiveMatchHeader matchData={match} />}
      </Body>
      <Right>
        {league && status === 'upcoming' && canInvite(league) && (
          <InviteButton
            onPress={() => props.navigation.navigate('LeagueInvite', { leagueDetails: league })}
          />
        )}
        {league && hasBegun(status) && <PdfButton {...props} league={league} />}
      </Right>
      {isHintShown && (
        <Tooltip
          text="Tap here to see all joined teams in this league."
          placement="top"
          width={120}
          height={60}
          right={4}
          arrow={{ left: 86 }}
        />
      )}
    </Header>
  );
}

/**
 * Of the 2500 ms, the icon rests for the first 2000, grows to 1.2 times its size by 2250, and
 * shrinks back in the last 250.
 */
const pulse = {
  animationName: { '80%': { transform: [{ scale: 1 }] }, '90%': { transform: [{ scale: 1.2 }] } },
  animationDuration: 2500,
} as const;

function InviteButton({ onPress }: { onPress: () => void }) {
  const loop = useLoopingAnimation();
  return (
    <IconButton accessibilityLabel="Invite rivals" width={50} height={50} onPress={onPress}>
      <Animated.View style={loop(pulse)}>
        <Icon name={icons.addUser} width={25} height={25} />
      </Animated.View>
    </IconButton>
  );
}

/**
 * Requires `league`, which is optional in the header's props; the header renders this button only
 * when there is one.
 */
function PdfButton({ league, actions, navigation }: DetailsHeaderProps & { league: JoinedLeague }) {
  const [ifFocused] = useIfFocused();
  // The flag is true while the request runs. It disables and dims the button, so a second tap
  // can't start another download.
  const [isLoading, load] = useSubmit(async () => {
    if (league.id === undefined) return;
    // The request may finish after the user has moved to another screen, so `navigate` is wrapped
    // in `ifFocused` rather than passed directly.
    await actions.leaguePDF(league.id, { navigate: ifFocused(navigation.navigate) });
  });
  return (
    <IconButton
      accessibilityLabel="All squads of the league"
      width={50}
      height={50}
      disabled={isLoading}
      onPress={load}
      style={isLoading && styles.busy}
    >
      <Icon name={icons.download} width={24} height={24} />
    </IconButton>
  );
}

const styles = StyleSheet.create({
  // The tooltip overlaps the content below.
  header: { zIndex: 2, flexWrap: 'nowrap' },
  busy: { opacity: 0.4 },
});
