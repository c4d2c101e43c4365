import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { stateList } from '../../../core/constants';
import { formatOrdinalDate } from '../../../core/format/formatOrdinalDate';
import type { RedeemedReward } from '../../../core/records/social';
import { clipboard } from '../../../platform/clipboard';
import { CoinAmount } from '../../../ui/game/CoinAmount';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { darkPanelStyle } from '../darkPanelStyle';
import { RarityBackground } from './RarityBackground';
import { RewardPromoCodeCard } from './RewardPromoCodeCard';

interface RedeemCardProps {
  offer: RedeemedReward;
  /** Called when a press beside the coupon has copied its code. */
  copiedToaster?: (code: string) => void;
  /** Opens the delivery status of goods. Without it, their card cannot be pressed. */
  ShippingDetailsNav?: (offer: RedeemedReward) => void;
}

const TOAST_DELAY = 300;

export function RedeemCard(props: RedeemCardProps) {
  const { offer, copiedToaster, ShippingDetailsNav } = props;
  const { data = {}, promo_code: code = '' } = offer;
  // Rewards of a type that this version does not know may have a code, too.
  const isCoupon = offer.reward_type === 'promo_code' || !!code;

  const press = () => {
    if (!isCoupon) {
      ShippingDetailsNav?.(offer);
      return;
    }
    const showToast = () => setTimeout(() => copiedToaster?.(code), TOAST_DELAY);
    clipboard.setText(code).then(showToast, () => {});
  };

  return (
    <RarityBackground type={data.type} style={styles.card}>
      {(isCoupon || ShippingDetailsNav) && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={data.title}
          onPress={press}
          style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
        />
      )}
      <View style={styles.claimed}>
        <TextView extraSmall opacity={0.8} style={tabular}>
          {`Claimed on ${formatOrdinalDate(offer.claimed_at, "h:mma, Do MMM 'YY")} for`}
        </TextView>
        <CoinAmount amount={offer.reward_cost} coinSize={14} fontSize={12} />
      </View>
      {isCoupon ? (
        <RewardPromoCodeCard
          code={code}
          title={data.title}
          description={offer.promocode_description}
          time={offer.expiry_date}
          giftImage={data.image}
        />
      ) : (
        <Parcel offer={offer} />
      )}
    </RarityBackground>
  );
}

function Parcel({ offer }: { offer: RedeemedReward }) {
  const { data = {}, delivery_address: address, delivery_status: delivery } = offer;
  const state = stateList.find(({ value }) => value === address?.state)?.label ?? address?.state;
  return (
    <View style={styles.parcel}>
      <Image source={data.reward_image_small} contentFit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <TextView h2 truncate>
          {data.title}
        </TextView>
        <TextView extraSmall truncate opacity={0.8}>
          {data.subTitle}
        </TextView>
        <View style={styles.row}>
          <View style={styles.texts}>
            <TextView extraSmall opacity={0.8}>
              To:
            </TextView>
            <TextView smallBold truncate>
              {state}
            </TextView>
          </View>
          <View style={styles.status}>
            <TextView extraSmall opacity={0.8}>
              Last Delivery Status:
            </TextView>
            <TextView smallBold truncate>
              {delivery?.status?.findLast(({ completed }) => completed)?.name ?? 'NULL'}
            </TextView>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 7.5, padding: 8 },
  pressed: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  claimed: {
    // Presses go to the card.
    pointerEvents: 'none',
    alignSelf: 'flex-start',
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginBottom: 8,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: palette.background,
  },
  parcel: {
    ...darkPanelStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    pointerEvents: 'none',
  },
  picture: { width: 80, height: 80 },
  texts: { flex: 1 },
  row: { flexDirection: 'row', gap: 8, marginTop: 8 },
  status: { maxWidth: 130 },
});
