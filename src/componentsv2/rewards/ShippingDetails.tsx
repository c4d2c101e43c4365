/*
 * Shows how the delivery of a redeemed offer stands. Everything comes from the `offer` in the
 * navigation params, and nothing is requested here. Without an offer the screen falls back to a
 * notice that gets the same `navigation`; otherwise it shows the offer's card, the courier facts
 * and, if there are any, the delivery steps.
 */
import { StyleSheet, View } from 'react-native';

import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { DeliverySteps } from './store/DeliverySteps';
import { RedeemCard } from './store/RedeemCard';
import { RewardUnavailable } from './store/RewardUnavailable';

export function ShippingDetails(props: LeagueScreenProps<Routes['ShippingDetails']>) {
  const { navigation } = props;
  const { offer } = navigation.state.params ?? {};
  // A missing `delivery_status` leaves both facts undefined and `status` an empty list, so the
  // length test below needs no check of its own. This line also runs without an offer, hence the
  // optional chaining.
  const { courier_service, tracking_number, status = [] } = offer?.delivery_status ?? {};
  if (!offer) {
    return (
      <Screen title="Shipping Details">
        <RewardUnavailable navigation={navigation} />
      </Screen>
    );
  }

  return (
    <Screen title="Shipping Details">
      <Scroll contentContainerStyle={styles.page}>
        <RedeemCard offer={offer} />
        <View style={[styles.panel, styles.row]}>
          <Fact label="Courier Service" value={courier_service} />
          <Fact label="Tracking Number" value={tracking_number} />
        </View>
        {status.length > 0 && (
          <View style={styles.panel}>
            <DeliverySteps steps={status} />
          </View>
        )}
      </Scroll>
      <FooterButton label="GO BACK" onPress={navigation.goBack} />
    </Screen>
  );
}

/**
 * The label stays even when `value` is undefined. The value can be selected, so that a tracking
 * number can be copied, and a long one shrinks to fit its single line.
 */
const Fact = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.fact}>
    <TextView extraSmall opacity={0.6}>
      {label}
    </TextView>
    <TextView h3 selectable numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 12 },
  panel: { ...card, marginHorizontal: 8, padding: 16 },
  row: { flexDirection: 'row', gap: 16 },
  fact: { flex: 1 },
});
