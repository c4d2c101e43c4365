import { StyleSheet, View } from 'react-native';

import { countWinners } from '../../../../core/leagues/countWinners';
import { orZero } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';
import { cardIcons } from '../../../../imagesv2/leagues/cardIcons';
import { useTimedVisibility } from '../../../../ui/hooks/useTimedVisibility';
import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { hasOffers } from '../offers/getOfferLines';
import { cardStyles } from './cardStyles';
import { ElasticBars } from './ElasticBars';
import { ElasticWinAmount } from './ElasticWinAmount';
import { FaintLightSweep } from './FaintLightSweep';
import { countRemainingBonusSquads, getRemainingFreeSquads, groupFreeSquads } from './freeSquads';
import { FreeSquadsMarquee } from './FreeSquadsMarquee';
import { Confirmed, MultipleSquadsAllowed, SquadWithBonus } from './LeagueBadges';
import type { LeagueCardProps } from './LeagueCard';
import { hasGrown, isConfirmed } from './leagueLabels';
import { FreeSquadOffers } from './OfferChips';
import { Slots, SlotsLeft } from './Slots';
import { WinnersTile } from './WinnersTile';

/** A single offer fills a strip as wide as the card. Otherwise, the badges are on a narrow tab. */
export const getStripKind = (league: League): 'strip' | 'tab' =>
  groupFreeSquads(getRemainingFreeSquads(league)).length === 1 ? 'strip' : 'tab';

export function ExpandingStrip({ league }: Pick<LeagueCardProps, 'league'>) {
  const splitup = league.winning_amount_splitup ?? {};
  const offers = groupFreeSquads(getRemainingFreeSquads(league));
  const [onlyOffer] = offers;
  const hasSingleOffer = offers.length === 1 && onlyOffer !== undefined;
  const singleSquads = offers.filter((offer) => typeof offer === 'number');
  return (
    <View style={[styles.strip, hasSingleOffer && styles.red]}>
      {hasSingleOffer ? (
        <>
          <FaintLightSweep to={360} duration={3500} />
          <FreeSquadsMarquee offer={onlyOffer} duration={7000} endsAt={splitup.offer_ends_at} />
        </>
      ) : (
        singleSquads.length > 0 && <FreeSquadOffers offers={singleSquads} />
      )}
      <SquadWithBonus squadWithBonus={countRemainingBonusSquads(league)} />
      <Confirmed isConfirmed={isConfirmed(league)} />
      <MultipleSquadsAllowed {...splitup} />
    </View>
  );
}

type ExpandingLeagueProps = Pick<
  LeagueCardProps,
  'league' | 'leagueOffer' | 'fromInfoModal' | 'fromOfferModal'
>;

/** The content of an elastic league's card. Its prize grows with each squad beyond `max_limit`. */
export function ExpandingLeague(props: ExpandingLeagueProps) {
  const { league, leagueOffer, fromInfoModal = false, fromOfferModal } = props;
  const {
    max_limit: maxLimit,
    total_count: count = 0,
    winning_amount_splitup: splitup = {},
  } = league;
  const isGrown = hasGrown(league);
  return (
    <>
      <View style={cardStyles.details}>
        <ElasticWinAmount
          amount={orZero(league.winning_amount)}
          currentAmount={isGrown ? (splitup.totalWinningAmount ?? 0) : undefined}
          isStatic={fromInfoModal}
          delay={hasOffers(leagueOffer) ? 2000 : 1000}
        />
        <ElasticBars league={league} isStatic={fromInfoModal} />
        <View style={styles.slots}>
          <SlotsLeft small maxLimit="unlimited" totalCount={count} />
          <View style={styles.limits}>
            <Slots small maxLimit={maxLimit} />
            {isGrown && (
              <SvgDrawing svg={cardIcons.upTo} width={10} height={10} style={styles.faint} />
            )}
            <Slots small maxLimit="Unlimited" />
          </View>
        </View>
      </View>
      {!fromOfferModal && (
        <WinnersTile count={countWinners(splitup) || 1}>
          {isGrown && (
            <ExtraWinnings
              percent={splitup.extraWinningsPercentage ?? 0}
              isStatic={fromInfoModal}
            />
          )}
        </WinnersTile>
      )}
    </>
  );
}

/** Explains the percentage for a few seconds. */
function ExtraWinnings({ percent, isStatic }: { percent: number; isStatic: boolean }) {
  const isExplained = useTimedVisibility(0, 3500) && !isStatic;
  return (
    <TextView align="center" style={styles.extra}>
      {isExplained ? `+${percent}% extra\nWinnings` : `+${percent}%`}
    </TextView>
  );
}

const styles = StyleSheet.create({
  strip: {
    maxWidth: '100%',
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    overflow: 'hidden',
    paddingHorizontal: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: palette.card,
  },
  // With reduced motion, the text does not scroll and needs two lines.
  red: {
    alignSelf: 'stretch',
    height: 'auto',
    minHeight: 32,
    paddingVertical: 4,
    backgroundColor: '#C23636',
  },
  slots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: 8,
  },
  limits: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  faint: { opacity: 0.5 },
  extra: {
    ...tabular,
    fontFamily: bold,
    fontSize: 10,
    lineHeight: 12,
    color: palette.secondary,
  },
});
