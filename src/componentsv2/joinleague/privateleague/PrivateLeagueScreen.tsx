import { type ReactNode, useContext } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { creatingLeague } from '../../../api/payments/moneyOperations';
import { hasBegun } from '../../../core/matches/matchPhase';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { dropLeavePrompt, NavigationContext } from '../../../shell/NavigationService';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';
import { useUnsavedChangesGuard } from '../../../ui/hooks/useUnsavedChangesGuard';
import { FooterButton } from '../../../ui/layout/FooterButton';
import { KeyboardAware } from '../../../ui/layout/KeyboardAware';
import { Screen } from '../../../ui/layout/Screen';
import { StillChecking } from '../../../ui/LoadingText';
import { MatchWentLiveModal } from '../../../ui/overlays/MatchWentLiveModal';
import { UnsavedAlert } from '../../../ui/overlays/UnsavedAlert';
import { useWentLive } from '../../../ui/overlays/WentLive';
import { palette } from '../../../ui/theme/palette';

interface PrivateLeagueScreenProps {
  /** 1: name, 2: cash or free, 3: squad, 4: fee and prizes. The created league is step 5. */
  step: 1 | 2 | 3 | 4;
  matchId?: Id;
  /** True if going back would lose input of this step. */
  hasInput?: boolean;
  label: string;
  onNext: () => void;
  /** Ignores further taps for a moment. */
  enablethrottle?: boolean;
  disabled?: boolean;
  loading?: boolean;
  /** Shown above the button. */
  notice?: ReactNode;
  /** For the height below the header, which shrinks while the keyboard is open. */
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

/** The layout of all steps of creating a private league. */
export function PrivateLeagueScreen(props: PrivateLeagueScreenProps) {
  const { step, matchId = '', hasInput = false, label, onNext, notice, onLayout, children } = props;
  const { enablethrottle, disabled, loading } = props;
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const status = match?.matchStatus;
  const [isLive, hideLive] = useWentLive({
    matchId,
    isUpcoming: status === 'upcoming',
    hasStarted: hasBegun(status),
    matchDate: match?.matchDate,
  });
  // From step 2, leaving loses the input of earlier steps. After the match has started, the input
  // is useless.
  const guard = useUnsavedChangesGuard(!isLive && (hasInput || step > 1));
  const navigation = useContext(NavigationContext);
  const isCreating = useIsInProgress(
    creatingLeague(matchId),
    () => navigation && dropLeavePrompt(navigation.state.key),
  );

  return (
    <Screen title="Private League" onBack={hasInput ? guard.goBack : undefined}>
      <View
        accessibilityRole="progressbar"
        accessibilityLabel="Step"
        aria-valuemin={0}
        aria-valuemax={5}
        aria-valuenow={step}
        collapsable={false}
        style={styles.steps}
      >
        {[1, 2, 3, 4, 5].map((number) => (
          <View key={number} style={styles.step}>
            {number <= step && (
              <Animated.View style={[styles.done, number === step && fillAnimation]} />
            )}
          </View>
        ))}
      </View>
      <KeyboardAware
        onLayout={onLayout}
        footer={
          <>
            {notice}
            {isCreating && <StillChecking mt={8} />}
            <FooterButton
              label={label}
              enablethrottle={enablethrottle}
              disabled={disabled || hasBegun(status)}
              loading={loading}
              onPress={onNext}
            />
          </>
        }
      >
        <View style={styles.page}>{children}</View>
      </KeyboardAware>
      <UnsavedAlert guard={guard} />
      {isLive && !isCreating && (
        <MatchWentLiveModal matchId={matchId} hideDeadlineModal={hideLive} />
      )}
    </Screen>
  );
}

const fillAnimation = { animationName: { from: { width: '0%' } }, animationDuration: 200 } as const;

const styles = StyleSheet.create({
  steps: {
    height: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    backgroundColor: palette.darkforeground,
  },
  step: { flex: 1, height: 4, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  done: { width: '100%', height: 4, borderRadius: 2, backgroundColor: palette.secondary },
  page: { padding: 16 },
});
