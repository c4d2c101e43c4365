/*
 * Draws the screen of one match and connects the hooks behind it, which load and follow the match,
 * keep the current tab, handle invitations and track unread chats. The tab in `tabPhase` is the
 * main shared state: it decides the scene, and the header, notices and bottom bar get it, too. The
 * hooks are called in the order of their data: first the state of the match, then the tab, then
 * the functions that open squads and leagues, and after these the hook that uses them to act on
 * the route params. A separate state holds the open overlay.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../core/analytics';
import { hasBegun, isOver } from '../../core/matches/matchPhase';
import type { Id } from '../../core/records/id';
import { storeData } from '../../core/storage/storage';
import { type RootState, store } from '../../core/store';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { Container } from '../../ui/layout/Container';
import { CommunityGuidelinesModal } from '../../ui/overlays/CommunityGuidelinesModal';
import { ScreenToast } from '../../ui/overlays/ScreenToast';
import { WentLive } from '../../ui/overlays/WentLive';
import { WalletSheet } from '../wallet/WalletSheet';
import { useWhenSquadsLoaded } from './leaguescomponent/gates/useWhenSquadsLoaded';
import { LeaguesHeader } from './leaguescomponent/header/LeaguesHeader';
import { LeagueInfoModal } from './leaguescomponent/info/LeagueInfoModal';
import { LobbyHint, lobbyHintKey } from './leaguescomponent/lobby/LobbyHint';
import { openFeedItem } from './leaguescomponent/lobby/openFeedItem';
import { useUnreadChats } from './leaguescomponent/lobby/useUnreadChats';
import { createPickSquadOpener } from './leaguescomponent/opening/createPickSquadOpener';
import { useMatchState } from './leaguescomponent/opening/matchRecord';
import { useHandleParamsOnce } from './leaguescomponent/opening/useHandleParamsOnce';
import { useInvitation } from './leaguescomponent/opening/useInvitation';
import { useLeaguesTab } from './leaguescomponent/opening/useLeaguesTab';
import { useLoadAndFollowMatch } from './leaguescomponent/opening/useLoadAndFollowMatch';
import { useRefreshMatchOnFocus } from './leaguescomponent/opening/useRefreshMatchOnFocus';
import { BalanceNotice } from './leaguescomponent/scenes/BalanceNotice';
import { MatchNotice } from './leaguescomponent/scenes/MatchNotice';
import { BottomBar } from './leaguescomponent/tabbar/BottomBar';
import { getMatchTabs } from './leaguescomponent/tabbar/leaguesTabs';
import { useTossHint } from './leaguescomponent/toss/useTossHint';
import { CoachTour } from './leaguescomponent/tour/CoachTour';
import { TooltipTour } from './leaguescomponent/tour/TooltipTour';
import type { LeaguesParams } from './leaguesRoute';
import { MatchScene } from './MatchScene';

interface MatchHubProps extends Pick<LeagueScreenProps<LeaguesParams>, 'navigation' | 'actions'> {
  matchId: Id;
  params: Partial<LeaguesParams>;
}

/**
 * One value for all three, so that at most one of them is open at a time. Undefined means that
 * none is.
 */
type Overlay = 'wallet' | 'offers' | 'guidelines';

/** In ms. The guidelines slide out before they are unmounted. */
const CLOSE_ANIMATION_MS = 300;

/**
 * `Leagues` renders this with a new key for another destination. All state here and in the hooks
 * then starts over, so nothing has to be reset by hand when `matchId` changes.
 */
export function MatchHub({ matchId, params, navigation, actions }: MatchHubProps) {
  const { matchStatus, matchDate, sportId, isLoaded } = useMatchState(matchId, params);
  const maintenanceStatus = useSelector(
    ({ commonReducer }: RootState) => commonReducer.serverMaintenances,
  );
  const [overlay, setOverlay] = useState<Overlay>();
  const closeOverlay = () => setOverlay(undefined);

  // This object is new on each render. An effect that gets it should depend on its fields, since
  // depending on the object itself would run the effect every time.
  const match = { matchId, sportId, matchStatus, navigation, actions };
  // Read from the current route, not from `params`: `Leagues` keeps the `params` of the opening
  // when the route changes but the destination does not. A user who returns from a joined league
  // thus brings a new `joinedAt`, while `params` stays as it was.
  const { joinedAt, fromLeagueDetails } = navigation.state.params ?? {};
  const { tabPhase, setTabPhase, onTabChange } = useLeaguesTab({ ...match, params, joinedAt });
  const showPickSquadModal = createPickSquadOpener({ ...match, params, setTabPhase });
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);
  // Must come after the tab and the squad opener, as it needs both. The function it returns is the
  // common way into a league for route params, lobby invitations and toasts.
  const callJoinLeague = useInvitation({
    ...match,
    showPickSquadModal,
    showJoined: () => setTabPhase('joined'),
  });
  const { isTossShown, showTossData } = useTossHint(matchId, params.toss_details);
  const { unreadChats, resetUnread } = useUnreadChats(match);
  // The result holds back `WentLive` below, so that a status that is not up to date yet cannot
  // announce the start of the match.
  const isUpToDate = useLoadAndFollowMatch({
    ...match,
    matchDate,
    hasJoinTab: tabPhase === 'leagues',
  });
  useRefreshMatchOnFocus({ matchId, actions, hasFreshLeagues: fromLeagueDetails });
  useHandleParamsOnce({ ...match, params, callJoinLeague, showTossData });

  // Shared by the header and the back button, so that both ways out do the same. The squad info,
  // the deep link and the join prompt are reset before the screen is left.
  const closeScreen = () => {
    actions.showSquadInfoModal(undefined, 'Leagues', false);
    actions.disableDeepLink();
    actions.showJoinLeague(false);
    navigation.goBack();
  };
  // Returning true reports the press as handled, as is usual for back handlers in React Native.
  // Otherwise, the default action could follow `goBack`.
  useBackButton(() => {
    closeScreen();
    return true;
  });

  // After the match, the user has not just missed the start.
  const hasEnded = isOver(matchStatus);
  const showSquads = () => setTabPhase('mysquads');
  // Opening the guidelines also counts as having read the lobby hint. This is noted at once
  // through the action, and stored under the key of `LobbyHint`. Nothing waits for the storage, so
  // the modal opens without delay.
  const showGuidelines = () => {
    setOverlay('guidelines');
    actions.readLobbyTooltip();
    void storeData(lobbyHintKey, 'true');
  };
  // The user is read from the store at the time of the tap. A selector would render the whole hub
  // again whenever the user's data changes.
  const showAcademy = () => {
    actions.readAcademyTooltip();
    const { userData } = store.getState().userReducer;
    callAllEvents('academy_your_academy', userData.id, { match_id: matchId });
    navigation.navigate('YourAcademy', { matchData: { matchId }, matchStatus, sportId });
  };

  return (
    <Container
      maintenanceStatus={maintenanceStatus}
      retry={() => void actions.onServiceMaintanenceCheck()}
    >
      <TooltipTour matchId={matchId} hasJoined={navigation.state.params?.joinedTooltipCoachmark} />
      <LeaguesHeader
        {...{ matchId, params, tabPhase, isTossShown, showGuidelines, showAcademy }}
        showOffers={() => setOverlay('offers')}
        showWallet={() => setOverlay('wallet')}
        onClose={closeScreen}
      />
      <View style={styles.scene}>
        <MatchScene
          {...{ tabPhase, params, match }}
          callbacks={{ onTabChange, showPickSquadModal, showTossData: () => void showTossData() }}
          offers={{ isOffersSheetOpen: overlay === 'offers', closeOffersSheet: closeOverlay }}
          lobby={{
            resetUnread,
            feedOnClick: (kind, value = '') =>
              openFeedItem(kind, value, { ...match, showSquads, whenSquadsLoaded }),
            // For "joined", the league's id is ignored and just the tab changes. Any other kind
            // takes the same path as an invitation.
            inviteLeagueInLobby: (kind, leagueId) =>
              kind === 'joined' ? setTabPhase('joined') : void callJoinLeague(leagueId),
          }}
        />
      </View>
      <MatchNotice {...{ matchId, tabPhase, showSquads }} />
      <BottomBar
        tabs={getMatchTabs(matchStatus, isLoaded)}
        {...{ tabPhase, onTabChange, unreadChats }}
      />
      {tabPhase === 'lobby' && <LobbyHint />}
      <CoachTour {...{ matchId, tabPhase, setTabPhase }} />

      <LeagueInfoModal {...match} showPickSquadModal={showPickSquadModal} />
      {!hasBegun(matchStatus) && <BalanceNotice {...{ navigation, actions, showPickSquadModal }} />}
      <CommunityGuidelinesModal
        visible={overlay === 'guidelines'}
        cancelAction={() => setTimeout(closeOverlay, CLOSE_ANIMATION_MS)}
      />
      {overlay === 'wallet' && <WalletSheet navigation={navigation} onClosed={closeOverlay} />}
      {isUpToDate && !hasEnded && (
        <WentLive
          isUpcoming={matchStatus === 'upcoming' && tabPhase === 'leagues'}
          hasStarted={matchStatus === 'ongoing'}
          {...{ matchId, matchDate }}
        />
      )}
      <ScreenToast sameMatchSwitchTab={(_tab, leagueId) => void callJoinLeague(leagueId)} />
    </Container>
  );
}

/**
 * The scene takes the height that the header and the bottom bar leave over.
 */
const styles = StyleSheet.create({ scene: { flex: 1 } });
