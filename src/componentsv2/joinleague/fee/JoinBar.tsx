import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EntryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';
import type { UserState } from '../../../core/store/userReducer';
import { Button } from '../../../ui/Button';
import { LiveRegion } from '../../../ui/LiveRegion';
import { LoadingText, StillChecking } from '../../../ui/LoadingText';
import { palette } from '../../../ui/theme/palette';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';
import { getJoinRefusal } from '../../leagues/leaguescomponent/gates/joinRefusals';
import { allowsMultipleEntries } from '../choice/squadChoice';
import { FreeEntryBar } from './FreeEntryBar';
import { FreeEntryHints } from './FreeEntryHints';
import { getJoinButtonAction, getJoinButtonText } from './joinButton';

interface JoinBarProps {
  league: League;
  promoCode: PromoCodeEntry;
  split: EntryFeeSplit;
  user: UserState;
  /** Of the selected squads. */
  squadCount: number;
  /** True if no squad is selected, but some could join. */
  hasToChoose: boolean;
  /** What is still loading, if the user cannot join before. */
  missing?: string;
  isJoining: boolean;
  isBusy: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** The join button, with the free entries that the league offers. */
export function JoinBar(props: JoinBarProps) {
  const { league, promoCode, split, user, squadCount, missing, isJoining } = props;
  const [tappedSlot, setTappedSlot] = useState<number>();
  const isTour = user.tooltipCoachMarkStatus;
  const isFree = split.entryFeeAfterDiscount === 'FREE' || split.entryFeeAfterDiscount === 0;
  const isBlocked = getJoinButtonAction(league, split, user).outcome === 'aadhaar';
  const refusal = getJoinRefusal(league, squadCount);

  return (
    <View style={styles.dock}>
      <FreeEntryHints
        nextSlot={Number(league.total_joined_squads) || 0}
        isFree={isFree}
        tappedSlot={tappedSlot}
        onHintEnd={() => setTappedSlot(undefined)}
      />
      {allowsMultipleEntries(league) && (
        <FreeEntryBar
          leagueData={{ ...league, currentSelected: squadCount }}
          appliedPromoCode={promoCode}
          changeText={setTappedSlot}
        />
      )}
      {isTour && (
        <TalkBubbleTooltip
          text="Tap here to join the league"
          placement="bottom"
          width={180}
          arrow={styles.arrow}
          delay={10}
          style={styles.hint}
        />
      )}
      <View style={styles.button}>
        {isJoining && <StillChecking mb={8} />}
        {missing && !isJoining && (
          <LiveRegion>
            <LoadingText extraSmall align="center" mb={8} contentName={missing} />
          </LiveRegion>
        )}
        <Button
          primary
          enablethrottle
          disabled={props.disabled}
          loading={isJoining || props.isBusy || !!missing}
          shimmerAnimation={isTour}
          style={isBlocked && styles.blocked}
          label={
            refusal?.title.toUpperCase() ??
            (props.hasToChoose ? 'CHOOSE A SQUAD' : getJoinButtonText(league, split))
          }
          onPress={missing ? undefined : props.onPress}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dock: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.divider,
  },
  arrow: { right: 80 },
  hint: { position: 'absolute', right: 16, bottom: 66, zIndex: 10 },
  button: { paddingVertical: 12, paddingHorizontal: 16 },
  blocked: { opacity: 0.5 },
});
