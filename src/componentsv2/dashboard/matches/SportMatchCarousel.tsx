import { memo, useRef, useState } from 'react';
import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';

import { sameId, type Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';
import { BubbleTooltip } from '../../../ui/BubbleTooltip';
import { TextView } from '../../../ui/TextView';
import { MatchCard, type MatchCardProps } from './MatchCard';
import { SeeAllTile } from './SeeAllTile';
import { stripStyles } from './stripStyles';

/** Points at the match for which the user has promo codes. */
export interface OfferTooltip {
  showTooltip: boolean;
  /** How many codes; an empty text for a single one. */
  promocodeLength: number | '';
  matchId: Id;
}

interface SportMatchCarouselProps extends Omit<MatchCardProps, 'match'> {
  matches: readonly Match[];
  /** Of the whole sport. */
  matchesLength: number;
  sportType: 'cricket' | 'football' | 'kabaddi';
  is_popular_matches?: boolean;
  offerTooltip?: OfferTooltip;
}

const SHOWN = 6;
/** A card and the gap after it, with a little to spare. */
const STEP = 190;

/** The next matches of a sport. */
export const SportMatchCarousel = memo(function SportMatchCarousel(props: SportMatchCarouselProps) {
  const { matches, matchesLength, sportType, is_popular_matches: is_ipl = false } = props;
  const { offerTooltip, navigation, actions, serverTimeDiff, userId } = props;
  const row = useRef<ScrollView>(null);
  const [offered] = useState(() =>
    matches.slice(0, SHOWN - 1).findIndex(({ id }) => sameId(id, offerTooltip?.matchId)),
  );

  return (
    <View>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={() => row.current?.scrollTo({ x: Math.max(offered, 0) * STEP })}
        style={stripStyles.strip}
        contentContainerStyle={stripStyles.cards}
      >
        {matches.slice(0, SHOWN).map((match, position) => (
          <MatchCard
            key={match.id ?? position}
            match={match}
            navigation={navigation}
            actions={actions}
            serverTimeDiff={serverTimeDiff}
            userId={userId}
          />
        ))}
        {matchesLength >= SHOWN && (
          <SeeAllTile
            onPress={() =>
              navigation.navigate('UpcomingMatches', { sport_type: sportType, is_ipl })
            }
          />
        )}
      </ScrollView>
      {offered >= 0 && offerTooltip?.showTooltip && (
        <BubbleTooltip placement="bottom" delay={400} duration={5000} style={styles.tooltip}>
          <Image source={require('../../../imagesv2/ui/gift_box.svg')} style={styles.gift} />
          <TextView extraSmall align="center" style={styles.text}>
            You got {offerTooltip.promocodeLength} exclusive{' '}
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

const styles = StyleSheet.create({
  tooltip: { position: 'absolute', bottom: '90%', left: 32, width: 145 },
  gift: { width: 24, height: 24 },
  text: { color: '#000' },
  offer: { color: '#D21F1F' },
});
