import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { LeagueOffer, PromoCodeEntry } from '../../../../core/records/offers';
import type { Navigation } from '../../../../shell/NavigationService';
import { UserPhoto } from '../../../../ui/game/UserPhoto';
import { TextView } from '../../../../ui/TextView';
import type { ShowPickSquad } from '../gates/joinGates';
import { ElasticLeagueIntro } from '../intro/ElasticLeagueIntro';
import { cardStyles } from './cardStyles';
import { EntryFeeTile } from './EntryFeeTile';
import { ExpandingLeague, ExpandingStrip, getStripKind } from './ExpandingLeague';
import { countRemainingBonusSquads } from './freeSquads';
import { InvitedByHeader } from './InvitedByHeader';
import { Adjustable, Confirmed, MultipleSquadsAllowed, SquadWithBonus } from './LeagueBadges';
import {
  formatWinnersCount,
  getInvitationPrizeLabel,
  getPrizeLabel,
  isConfirmed,
} from './leagueLabels';
import { hasOffers, OfferStrip } from './OfferStrip';
import { OfferTooltip } from './OfferTooltip';
import { PrizeLabelText } from './PrizeLabelText';
import { SlotsRow } from './Slots';
import { useCardPressHandlers } from './useCardPressHandlers';
import { WinnersTile } from './WinnersTile';

/**
 * The card is memoized, so lists must pass the same functions and records each time. It reads the
 * user and the match from the Redux store.
 */
export interface LeagueCardProps {
  league: League;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'getParam'>;
  matchStatus?: MatchStatus;
  /** The card opens nothing, and the user can't join from it. */
  disabled?: boolean;
  /** For narrow places such as a chat. */
  isNarrow?: boolean;
  /** "inviteLeague" if the user was invited. */
  from?: string;
  /** By default, the code that the user has applied. */
  promocode?: PromoCodeEntry;
  /** The code that the server offers for this league. */
  promoCodeApplicable?: PromoCodeEntry | false;
  leagueOffer?: LeagueOffer;
  userId?: Id;
  /** True on the league's info sheet, where the card is not animated. */
  fromInfoModal?: boolean;
  fromOfferModal?: boolean;
  shimmerAnimation?: boolean;
  showPickSquadModal?: ShowPickSquad;
}

const getInviters = ({ invited_by: inviters = [] }: League) =>
  Array.isArray(inviters) ? inviters : [inviters];

export const LeagueCard = memo(function LeagueCard(props: LeagueCardProps) {
  const { league, promocode, promoCodeApplicable, disabled, fromInfoModal, fromOfferModal } = props;
  const isElastic = !!league.winning_amount_splitup?.is_expandable;
  const isInvited = !!props.from;
  const presses = useCardPressHandlers(props);
  const [isPressed, setPressed] = useState(false);

  const pressProps = {
    onPress: presses.pressCard,
    onPressIn: () => setPressed(!presses.isRestricted),
    onPressOut: () => setPressed(false),
  };
  const hasStrip = isInvited || (isElastic ? !fromOfferModal : hasOffers(league));
  const isTab = isElastic && getStripKind(league) === 'tab';
  const inviters = getInviters(league);
  const [inviter] = inviters;

  return (
    <View>
      <View style={presses.isDimmed && cardStyles.dimmed}>
        {hasStrip && (
          <Pressable {...pressProps}>
            {isElastic && !fromOfferModal && <ExpandingStrip {...props} />}
            {!isElastic && hasOffers(league) && <OfferStrip {...props} />}
            {!isElastic && isInvited && (
              <InvitedByHeader inviters={inviters} isSecond={hasOffers(league)} />
            )}
          </Pressable>
        )}
        <View
          style={[
            cardStyles.body,
            hasStrip && (isTab ? cardStyles.underTab : cardStyles.underStrip),
            fromOfferModal && cardStyles.offered,
            isPressed && cardStyles.pressed,
          ]}
        >
          <Pressable accessibilityRole="button" {...pressProps} style={cardStyles.about}>
            {isElastic ? (
              <ExpandingLeague key={league.id} {...props} />
            ) : (
              <>
                {isInvited && <UserPhoto src={inviter?.profile_photo_small} style={styles.face} />}
                <Details {...props} />
              </>
            )}
          </Pressable>
          <EntryFeeTile
            {...{ league, promocode }}
            hasCaption={isElastic || !fromInfoModal}
            onPress={disabled ? undefined : presses.pressEntry}
          />
        </View>
      </View>
      {!!promoCodeApplicable && !fromOfferModal && league.id !== undefined && (
        <OfferTooltip league={league} promocode={promoCodeApplicable} />
      )}
      {presses.isIntroOpen && <ElasticLeagueIntro hideModal={presses.closeIntro} />}
    </View>
  );
});

function Details({ league, matchStatus, from, isNarrow }: LeagueCardProps) {
  const { league_type: kind, winning_amount_splitup: splitup = {} } = league;
  const line = getPrizeLabel(league, matchStatus);
  const hasWinners =
    !(from && kind === 'head_to_head') &&
    !(kind === 'winner_takes_all' && Number(league.winning_amount) === 0);
  return (
    <>
      <View style={[cardStyles.details, isNarrow && !from && hasWinners && styles.whole]}>
        <View style={cardStyles.win}>
          {from ? (
            <TextView style={cardStyles.amount}>
              {getInvitationPrizeLabel(league, matchStatus)}
            </TextView>
          ) : (
            line && <PrizeLabelText {...line} />
          )}
          <View style={cardStyles.badges}>
            <Adjustable adjustable={splitup.winnings_adjustable} />
            <Confirmed isConfirmed={isConfirmed(league)} />
            <MultipleSquadsAllowed {...splitup} />
            <SquadWithBonus squadWithBonus={countRemainingBonusSquads(league)} />
          </View>
        </View>
        {matchStatus === 'upcoming' && (
          <SlotsRow
            maxLimit={league.max_limit}
            totalCount={league.total_count}
            isNarrow={isNarrow}
          />
        )}
      </View>
      {hasWinners && <WinnersTile count={formatWinnersCount(league)} />}
    </>
  );
}

const styles = StyleSheet.create({
  whole: { marginRight: 0 },
  face: { width: 45, height: 45, marginRight: 4, borderRadius: 22.5 },
});
