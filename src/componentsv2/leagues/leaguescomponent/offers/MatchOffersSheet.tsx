import { Image } from 'expo-image';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LinearGradient, Stop, Svg, Text } from 'react-native-svg';

import type { LeagueOffer } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { EmptyState } from '../../../../ui/EmptyState';
import { Scroll } from '../../../../ui/layout/Scroll';
import { Tabs } from '../../../../ui/layout/Tabs';
import { Sheet } from '../../../../ui/overlays/Sheet';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import type { LeagueTab } from '../tabs/leagueTab';
import { getOwnOffers } from './getOwnOffers';
import { Gift, pickRandomGift } from './Gift';
import { OfferItems } from './OfferItems';
import { PromoOfferCard } from './PromoOfferCard';

interface MatchOffersSheetProps {
  tab: LeagueTab;
  /** Undefined until loaded. */
  data?: LeagueOffer;
  isOpen: boolean;
  onClose: () => void;
}

/** The offers of a match: those for all users, and the user's own promo codes. */
export function MatchOffersSheet({ tab, data, isOpen, onClose }: MatchOffersSheetProps) {
  const { matchId } = tab;
  const codes = useSelector((state: RootState) => state.leaguesReducer.promocodeForLeague);
  const lists = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.leaguesByMatchId[matchId],
  );
  const ownOffers = useMemo(() => getOwnOffers(codes, lists, matchId), [codes, lists, matchId]);

  const [gift, setGift] = useState(pickRandomGift);
  const [selected, setSelected] = useState('all');
  const [shownIds, setShownIds] = useState('');
  const ids = ownOffers.map(({ code }) => code.id).join();
  if (ids !== shownIds) {
    setShownIds(ids);
    if (ownOffers.length > 0) setSelected('own');
  }

  const close = () => {
    onClose();
    setGift(pickRandomGift());
  };
  const hasOffers = Object.keys(data?.unique_nthFreeSquads_offers ?? {}).length > 0;

  return (
    <Sheet noHandle noDragging isOpen={isOpen} onClose={close} snapPoints={[600]}>
      <Title gift={gift} worth={data?.total_offers_worth} />
      <Tabs
        selected={selected}
        onSelect={setSelected}
        tabs={[
          {
            key: 'all',
            title: 'All Offers',
            content: (
              <Scroll contentContainerStyle={styles.offers}>
                {data && hasOffers ? <OfferItems data={data} /> : <NoOffers />}
              </Scroll>
            ),
          },
          {
            key: 'own',
            title: 'Only for you',
            count: ownOffers.length,
            content: (
              <Scroll contentContainerStyle={styles.offers}>
                {ownOffers.length === 0 && <NoOffers />}
                {ownOffers.map((offer) => (
                  <PromoOfferCard key={offer.code.id} {...offer} {...{ tab, close }} />
                ))}
              </Scroll>
            ),
          },
        ]}
      />
    </Sheet>
  );
}

const NoOffers = () => (
  <EmptyState
    imageUrl={require('../../../../imagesv2/leagues/offers_gift.svg')}
    width={176}
    height={176}
    description="No offers available at the moment. Keep checking back for exciting new deals!"
  />
);

const Title = ({ gift, worth }: { gift: number; worth?: number }) => (
  <View style={styles.title}>
    {!!worth && (
      <View style={styles.seal}>
        <Image
          source={require('../../../../imagesv2/leagues/offer_save.svg')}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.stamp}>
          <TextView style={styles.save}>Save</TextView>
          <TextView style={styles.worth}>{`₹${worth}`}</TextView>
        </View>
      </View>
    )}
    <Gift size={100} kind={gift} />
    <View
      accessibilityRole="header"
      accessibilityLabel="Your offers in this match"
      collapsable={false}
    >
      <View style={styles.line}>
        <TextView style={styles.large}>Your</TextView>
        <Svg width={110} height={40}>
          <LinearGradient id="offersWord" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="50%" stopColor="#F3FF3C" />
            <Stop offset="100%" stopColor="#FF7D26" />
          </LinearGradient>
          <Text y={30} fontFamily={bold} fontSize={32} fill="url(#offersWord)">
            offers
          </Text>
        </Svg>
      </View>
      <TextView style={styles.large}>in this match</TextView>
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: { paddingTop: 4, paddingHorizontal: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  large: { fontSize: 32, lineHeight: 38 },
  seal: { position: 'absolute', top: 12, right: 12, width: 90, height: 90 },
  stamp: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '-20deg' }],
  },
  save: { fontSize: 16, lineHeight: 18, color: '#121212' },
  worth: { ...tabular, fontFamily: bold, fontSize: 18, lineHeight: 20, color: '#121212' },
  offers: { flexGrow: 1, padding: 12 },
});
