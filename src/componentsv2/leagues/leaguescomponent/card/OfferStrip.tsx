import { StyleSheet, View } from 'react-native';

import { leagueOfferColors } from '../../../../core/constants';
import { formatIndianCurrency } from '../../../../core/format/currency';
import { freeSquadPositions } from '../../../../core/leagues/entryFeeSplit';
import { ownPlacesLeft } from '../../../../core/leagues/placesLeft';
import { orZero } from '../../../../core/lists';
import { CountDown } from '../../../../ui/game/CountDown';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { FaintLightSweep } from './FaintLightSweep';
import {
  getFreePromoLabel,
  getRemainingFreeSquads,
  groupFreeSquads,
  isNextSquadFree,
} from './freeSquads';
import { FreeSquadsMarquee } from './FreeSquadsMarquee';
import type { LeagueCardProps } from './LeagueCard';
import { FreeSquadOffers, OfferChip } from './OfferChips';
import { useOfferEnd } from './useOfferEnd';

/** True if the user can still enter free squads, or if a time-limited offer is running. */
export const hasOffers = (league: LeagueCardProps['league']): boolean =>
  freeSquadPositions(league).length > 0
    ? getRemainingFreeSquads(league).length > 0
    : !!league.winning_amount_splitup?.offer_ends_at && ownPlacesLeft(league) > 0;

export function OfferStrip(props: LeagueCardProps) {
  const { league, from, disabled, promoCodeApplicable } = props;
  const endsAt = from || disabled ? undefined : league.winning_amount_splitup?.offer_ends_at;

  const positions = getRemainingFreeSquads(league);
  const offers = groupFreeSquads(positions);
  const isNextFree = isNextSquadFree(league);
  const [onlyOffer] = offers;
  const hasSingleOffer = offers.length === 1 && onlyOffer !== undefined;
  const { discount_type: type, nThSquad = [] } = (promoCodeApplicable || {}).data ?? {};
  const joined = orZero(league.total_joined_squads);
  const coveredSquads = nThSquad.map(Number).filter((position) => position > joined);
  const promoLabel = type === 'free' ? getFreePromoLabel(coveredSquads) : undefined;

  return (
    <View style={[styles.strip, hasSingleOffer && styles.red]}>
      {props.shimmerAnimation && <FaintLightSweep to={350} duration={4000} />}
      {!!promoLabel && <OfferChip label={promoLabel} color={leagueOfferColors[4]} />}
      {hasSingleOffer ? (
        <FreeSquadsMarquee offer={onlyOffer} duration={13_000} endsAt={endsAt} />
      ) : (
        <>
          {offers.length > 0 && <FreeSquadOffers offers={offers} />}
          {isNextFree && !from && !disabled && (
            <TextView truncate style={[styles.text, styles.free]}>
              You got FREE entry
            </TextView>
          )}
          {!isNextFree && positions.length > 0 && (
            <TextView truncate style={styles.text}>
              <TextView style={[styles.text, styles.worth]}>
                {formatIndianCurrency(positions.length * orZero(league.entry_fee), true)}
              </TextView>
              {' Worth of free entry'}
            </TextView>
          )}
          {!isNextFree && !!league.winning_amount_splitup?.nthFreeSquads && !!endsAt && (
            <OfferEnd {...props} endsAt={endsAt} />
          )}
        </>
      )}
    </View>
  );
}

function OfferEnd({ league, actions, endsAt }: LeagueCardProps & { endsAt: string }) {
  const hasEnded = useOfferEnd(endsAt) === undefined;
  return (
    // Only hidden after the end, since the countdown then reloads the leagues.
    <View style={[styles.end, hasEnded && styles.hidden]}>
      <CountDown
        callFromComponent="streaks"
        matchOfferBanner
        matchDate={endsAt}
        matchId={league.match_id}
        actions={actions}
        style={styles.text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    overflow: 'hidden',
    paddingLeft: 12,
    paddingRight: 8,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  // With reduced motion, the text does not scroll and needs two lines.
  red: { height: 'auto', minHeight: 32, paddingVertical: 4, backgroundColor: '#C23636' },
  text: { ...tabular, fontSize: palette.windowWidth <= 360 ? 10 : 14, lineHeight: 20 },
  worth: { fontFamily: bold },
  free: { fontFamily: bold, color: palette.secondary },
  end: { flexGrow: 1, alignItems: 'flex-end' },
  hidden: { display: 'none' },
});
