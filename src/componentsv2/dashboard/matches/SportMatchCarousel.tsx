/*
 * Shows up to six matches of a sport in a horizontal row, with a tile for the full list, and can
 * point at one match with a promo code hint. When an offer for a new match arrives, its position
 * is computed during rendering and kept in state. An effect then scrolls the row there after the
 * first paint, and the bubble is placed for the row in its scrolled position.
 */
import { Image } from 'expo-image';
import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';
import { useHasPainted } from '../../../ui/hooks/useHasPainted';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { BubbleTooltip } from '../../../ui/tour/BubbleTooltip';
import { findOfferPosition, HINT_WIDTH, type OfferPosition } from './findOfferPosition';
import { MatchCard, type MatchCardProps } from './MatchCard';
import { SeeAllTile } from './SeeAllTile';
import { initialCardCount, stripStyles } from './stripStyles';

/** A hint at the match that the user has promo codes for. */
export interface OfferTooltip {
  /**
   * Controls only the bubble. The row scrolls to the match even if this is false.
   */
  showTooltip: boolean;
  /** Number of codes, or an empty string for a single one. */
  promocodeLength: number | '';
  matchId: Id;
}

interface SportMatchCarouselProps extends Omit<MatchCardProps, 'match'> {
  matches: readonly Match[];
  /**
   * Decides whether the tile appears, independently of the length of matches.
   */
  matchesLength: number;
  sportType: 'cricket' | 'football' | 'kabaddi';
  is_popular_matches?: boolean;
  offerTooltip?: OfferTooltip;
}

/**
 * Both the limit for the cards and the count from which the tile appears, so exactly six matches
 * already bring it up. findOfferPosition has its own 6 for the width of the row, which must stay
 * equal to this.
 */
const MAX_MATCHES = 6;

export const SportMatchCarousel = memo(function SportMatchCarousel(props: SportMatchCarouselProps) {
  const { matches, matchesLength, sportType, is_popular_matches: is_ipl = false } = props;
  const { offerTooltip, navigation, actions, userId } = props;
  const row = useRef<ScrollView>(null);
  const hasMore = matchesLength >= MAX_MATCHES;
  const hasPainted = useHasPainted();

  // Calculated once per offer, so that the row doesn't scroll again after the user has scrolled it.
  const [shownOffer, setShownOffer] = useState<{ matchId?: Id; position?: OfferPosition }>({});
  // Without an offer, all three are undefined, and the last computed position stays in state.
  const { matchId, showTooltip, promocodeLength } = offerTooltip ?? {};
  // Setting state while rendering makes React render again at once, before the children. The
  // comparison stops this after one round, as the stored id then equals the new one. The position
  // is stored even if it is undefined, so a match outside the first five cards isn't searched for
  // again.
  if (matchId && matchId !== shownOffer.matchId) {
    // Uses the matches and the window width of this moment. With six matches and a width of 392,
    // an offer for the third one gives a scroll offset of 380 and a left edge of 21.
    setShownOffer({ matchId, position: findOfferPosition(matches, matchId, palette.windowWidth) });
  }
  useEffect(() => {
    // Waits for the paint, because the row holds only the first few cards until then and may be
    // too short to scroll that far. The state object changes once per offer, so other renders
    // don't trigger this.
    if (shownOffer.position && hasPainted) row.current?.scrollTo({ x: shownOffer.position.scroll });
  }, [shownOffer, hasPainted]);

  // The bubble sits outside the ScrollView, so it doesn't move with the cards. That is why its
  // left edge already has the scroll offset subtracted.
  return (
    <View>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={stripStyles.strip}
        contentContainerStyle={stripStyles.cards}
      >
        {matches.slice(0, hasPainted ? MAX_MATCHES : initialCardCount).map((match, position) => (
          <MatchCard
            key={match.id ?? position}
            match={match}
            navigation={navigation}
            actions={actions}
            userId={userId}
          />
        ))}
        {hasMore && (
          <SeeAllTile
            onPress={() =>
              navigation.navigate('UpcomingMatches', { sport_type: sportType, is_ipl })
            }
          />
        )}
      </ScrollView>
      {shownOffer.position && showTooltip && (
        <BubbleTooltip
          placement="bottom"
          delay={400}
          duration={5000}
          style={[styles.tooltip, { left: shownOffer.position.left }]}
        >
          <Image source={require('../../../imagesv2/ui/gift_box.svg')} style={styles.gift} />
          <TextView extraSmall align="center" style={styles.text}>
            You got {promocodeLength} exclusive{' '}
            <TextView extraSmallBold style={styles.offer}>
              Offer
            </TextView>{' '}
            in this match
          </TextView>
        </BubbleTooltip>
      )}
    </View>
  );
});

/**
 * The width must be the one that findOfferPosition centres over the card. Without pointer events,
 * taps go through the bubble to the card below.
 */
const styles = StyleSheet.create({
  tooltip: { position: 'absolute', bottom: '90%', width: HINT_WIDTH, pointerEvents: 'none' },
  gift: { width: 24, height: 24 },
  text: { color: '#000' },
  offer: { color: '#D21F1F' },
});
