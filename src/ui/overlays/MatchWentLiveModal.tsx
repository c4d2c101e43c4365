import { Image } from 'expo-image';
import { useContext } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import { withTimeout } from '../../core/async/withTimeout';
import { hasMatchBegun } from '../../core/matches/matchPhase';
import { isPaidLeague } from '../../core/money/paidPlay';
import type { Id } from '../../core/records/id';
import { serverTime } from '../../core/serverTime';
import { type RootState, store } from '../../core/store';
import { NavigationContext } from '../../shell/NavigationService';
import { Button } from '../Button';
import { useInsets } from '../hooks/useInsets';
import { usePending } from '../hooks/usePending';
import { TextView } from '../TextView';
import { Backdrop } from './Backdrop';

interface MatchWentLiveModalProps {
  matchId: Id;
  hideDeadlineModal: () => void;
}

/** In ms. The longest wait for the match before the user leaves the screen. */
const TIMEOUT = 2000;

/**
 * Interrupts the user after the match has started or was cancelled. The back button opens the match
 * instead of the upcoming matches.
 */
export function MatchWentLiveModal({ matchId, hideDeadlineModal }: MatchWentLiveModalProps) {
  const navigation = useContext(NavigationContext);
  const { top, bottom } = useInsets();
  const isCalledOff = useSelector(
    ({ leaguesReducer }: RootState) =>
      leaguesReducer.matchData[matchId]?.matchStatus === 'cancelled',
  );
  const hasPaid = useSelector(({ leaguesReducer }: RootState) =>
    leaguesReducer.joinedLeaguesByMatchId[matchId]?.some(isPaidLeague),
  );

  const hasRefund = isCalledOff && hasPaid;

  /** Then the user can continue, and keeps the picked players. */
  const isPostponed = async (): Promise<boolean> => {
    const getMatch = () => store.getState().leaguesReducer.matchData[matchId];
    if (getMatch()?.matchStatus !== 'upcoming') return false;
    await withTimeout(actions.matchByMatchId(matchId), TIMEOUT);
    return !hasMatchBegun(getMatch(), serverTime());
  };
  const [isChecking, showMatches] = usePending(async () => {
    if (await isPostponed()) return;
    navigation?.leaveFor('MatchesList');
    // The lists still contain a cancelled match, and the wallet lacks its refunds.
    void actions.getLiveMatches();
    void actions.getUpcomingMatches();
    void actions.getWallet();
    hideDeadlineModal();
  });
  const [, showMatch] = usePending(async () => {
    if (navigation?.state.routeName === 'Leagues') {
      // The match page offers leagues to join until it is reloaded.
      void actions.matchByMatchId(matchId);
      return hideDeadlineModal();
    }
    if (await isPostponed()) return;
    hideDeadlineModal();
    navigation?.leaveFor('Leagues', { matchId });
  });

  return (
    <Backdrop
      onBack={showMatch}
      style={[styles.veil, { paddingTop: 16 + top, paddingBottom: 16 + bottom }]}
    >
      <Animated.View entering={FadeInDown.duration(500)} style={styles.card}>
        <ScrollView contentContainerStyle={styles.text} style={styles.page}>
          <Image
            source={require('../../imagesv2/leagues/deadline.svg')}
            style={[styles.picture, hasRefund && styles.small]}
          />
          <TextView fontSize={20} mb={16}>
            {isCalledOff ? 'Match got cancelled' : 'Match went LIVE '}
          </TextView>
          {hasRefund && (
            <TextView align="center" mb={16}>
              Your entry fees will be refunded to your wallet.
            </TextView>
          )}
          <TextView h3 fontSize={36} align="center" mb={8}>
            KEEP CALM
          </TextView>
          <TextView fontSize={32} mb={8}>
            AND
          </TextView>
          <TextView h3 fontSize={36} align="center" mb={24}>
            PLAY{'\n'}ANOTHER{'\n'}MATCH
          </TextView>
        </ScrollView>
        <Button
          tertiary
          width="100%"
          style={styles.button}
          label="Show upcoming matches"
          loading={isChecking}
          onPress={showMatches}
        />
      </Animated.View>
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  veil: { alignItems: 'center' },
  // On half a screen, the text scrolls and the button stays visible.
  card: {
    flexShrink: 1,
    width: '80%',
    padding: 16,
    borderRadius: 4,
    backgroundColor: '#F50E0E',
  },
  page: { flexGrow: 0 },
  text: { alignItems: 'center' },
  picture: { width: 120, height: 120, marginBottom: 16 },
  // Leaves room for the line about the refund.
  small: { width: 64, height: 64 },
  // The label needs the full width of a small phone.
  button: { paddingHorizontal: 8 },
});
