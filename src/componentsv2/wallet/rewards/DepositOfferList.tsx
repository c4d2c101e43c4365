import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { DepositOffer } from '../../../core/records/offers';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface DepositOfferListProps {
  offers: readonly DepositOffer[];
  onAmountSelect: (amount: number) => void;
}

export function DepositOfferList({ offers, onAmountSelect }: DepositOfferListProps) {
  const first = offers[0];
  if (!first || !(first.deposit_amount || first.deposit_amount_max)) return null;
  return (
    <View style={styles.block}>
      <TextView extraSmallBold opacity={0.6} align="center" style={styles.title}>
        OFFERS
      </TextView>
      <View style={styles.card}>
        {offers
          .filter(({ type, description }) => type === 'deposit_bonus' && description)
          .map((offer, place) => (
            <Offer key={place} isFirst={place === 0} {...{ offer, onAmountSelect }} />
          ))}
      </View>
    </View>
  );
}

interface OfferProps extends Pick<DepositOfferListProps, 'onAmountSelect'> {
  offer: DepositOffer;
  isFirst: boolean;
}

function Offer({ offer, isFirst, onAmountSelect }: OfferProps) {
  const { description, deposit_amount: amount, deposit_amount_min: min } = offer;
  const { deposit_amount_max: max } = offer;
  const proposed = max || amount;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => proposed && onAmountSelect(proposed)}
      style={({ pressed }) => [styles.offer, !isFirst && styles.apart, pressed && styles.pressed]}
    >
      <Image
        source={require('../../../imagesv2/wallet/lucky_card.svg')}
        contentFit="contain"
        style={styles.picture}
      />
      <View style={styles.wide}>
        <TextView smallBold truncate2>
          {description}
        </TextView>
        <TextView extraSmall opacity={0.8}>
          {max ? `On deposit between ₹${min ?? 0}-₹${max}` : `On deposit of ₹${amount ?? 0}`}
        </TextView>
      </View>
      <Icon name={arrowIcons.arrowRight} width={20} height={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  title: { letterSpacing: 1 },
  card: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.card },
  offer: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  apart: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.hairline,
  },
  pressed: { backgroundColor: palette.emptyState },
  picture: { width: 32, height: 32 },
  wide: { flex: 1 },
});
