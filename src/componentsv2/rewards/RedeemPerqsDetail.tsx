/*
 * Shows one reward in detail and starts its purchase. It draws at once with the offer handed over
 * by the previous screen, reloads the offers, and from then on uses the record with the same id
 * from the fresh list. The button shows its loading state until that has happened. A purchase runs
 * under an operation key made from the id, which drives the busy state here and brings the user
 * back to the store when it is done.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { buyingReward, notifyScreens } from '../../api/payments/moneyOperations';
import { sameId } from '../../core/records/id';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { CoinAmount } from '../../ui/game/CoinAmount';
import { useIsInProgress } from '../../ui/hooks/useIsInProgress';
import { useLoad } from '../../ui/hooks/useLoad';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { LiveRegion } from '../../ui/LiveRegion';
import { LoadingText, StillChecking } from '../../ui/LoadingText';
import { TextView } from '../../ui/TextView';
import { footerStyle } from '../../ui/theme/footerStyle';
import { palette } from '../../ui/theme/palette';
import { GlimmoBalanceChip } from './GlimmoBalanceChip';
import { RewardPictures } from './store/RewardPictures';
import { RewardUnavailable } from './store/RewardUnavailable';

const background = (
  <LinearGradient
    colors={['#2c2560', palette.background]}
    style={{ position: 'absolute', top: 0, left: 0, right: 0, height: 380 }}
  />
);

/** Coupons are bought here, goods after the user has entered an address. */
export function RedeemPerqsDetail(props: LeagueScreenProps<Routes['RedeemPerqsDetail']>) {
  const { navigation, actions, userReducer, socialReducer } = props;
  const { walletBalance, isPerqsLoaded } = userReducer;
  const { RedeemPerqsOffers: onSale, showErrorMessage } = socialReducer;
  const { offer: initialOffer } = navigation.state.params ?? {};
  // The price and the stock may have changed since the previous screen was opened.
  const [areOffersLoaded, setOffersLoaded] = useState(false);
  // After the reload the list alone decides. A reward that is no longer in it gives undefined, and
  // the screen says that it is unavailable instead of showing the old copy.
  const offer = areOffersLoaded
    ? onSale?.find(({ id }) => sameId(id, initialOffer?.id))
    : initialOffer;
  // The defaults let the hooks below run on every render, even if there is no offer.
  const { id = '', reward_cost: cost = 0, reward_type: type, data = {} } = offer ?? {};
  // Only a count of exactly 0 means sold out. An offer that carries no count can still be bought.
  const isSoldOut = offer?.coupons_left === 0;
  const operation = buyingReward(id);
  // The address screen watches the same key for the same reward and leaves by itself. If it lies
  // on top of this one, the focus check stops both from navigating after one purchase.
  const isBuying = useIsInProgress(operation, () => {
    if (navigation.isFocused()) navigation.leaveFor('RedeemPerqsOffers', { route: 1 });
  });

  // After a failed load the flag keeps its value, so a first failure leaves the button loading,
  // and a later one keeps the list already in use. The result is passed on to `useLoad`.
  const loadOffers = async () => {
    const isLoaded = await actions.getRedeemPerqsOffers();
    if (isLoaded) setOffersLoaded(true);
    return isLoaded;
  };
  const { getPerqsCoins, getRedeemedOffers } = actions;
  // Every purchase shows a toast, so each new toast reloads the data.
  useLoad([loadOffers, getRedeemedOffers, getPerqsCoins], { deps: [showErrorMessage] });

  const buy = () => {
    // Nothing is bought at a price that has not been reloaded, nor twice while a purchase is
    // running.
    if (!offer || !areOffersLoaded || isBuying) return;
    if (type === 'promo_code') {
      void actions.purchaseRedeemPerqsOffer(id, () => notifyScreens(operation, 'bought'));
    } else {
      // Spreads the offer, because the address screen reads `id` directly from its params and not
      // from an `offer` in them. No money operation starts here in this case; that screen does it
      // on submit.
      navigation.navigate('AddressDetails', { ...offer });
    }
  };

  // The button is disabled if the balance is known to be too low. An unknown balance is replaced
  // by the cost itself and so passes: at a cost of 500, a balance of 499 disables the button,
  // while 500 or an undefined balance does not. The spoken label repeats the price because the
  // visible one is split into text and a coin.
  return (
    <Screen
      title="Redeem Glimmo"
      belowTitle={isPerqsLoaded && <GlimmoBalanceChip perq={walletBalance.perq} />}
      background={background}
    >
      {!offer ? (
        <RewardUnavailable navigation={navigation} />
      ) : (
        <>
          <Scroll>
            <RewardPictures pictures={data.reward_image_original ?? []} type={data.type} />
            <View style={styles.texts}>
              <TextView h1 adjustsFontSizeToFit numberOfLines={2} fontSize={44} lineHeight={48}>
                {data.title}
              </TextView>
              <TextView fontSize={20} lineHeight={28} opacity={0.8}>
                {data.subTitle}
              </TextView>
              <TextView extraSmall mt={4} opacity={0.6}>
                {data.category}
              </TextView>
              <View style={styles.line} />
              <TextView h3>{data.instructionTitle}</TextView>
              <TextView mt={8} opacity={0.6}>
                {data.instructions?.join('\n\n')}
              </TextView>
            </View>
          </Scroll>
          <View style={footerStyle}>
            {isBuying && <StillChecking mb={8} />}
            {!areOffersLoaded && !isBuying && (
              <LiveRegion>
                <LoadingText contentName="The prices" extraSmall align="center" mb={8} />
              </LiveRegion>
            )}
            <Button
              primary
              disabled={isSoldOut || (walletBalance.perq ?? cost) < cost}
              loading={isBuying || !areOffersLoaded}
              accessibilityLabel={isSoldOut ? 'SOLD OUT' : `GET IT FOR ${cost} Glimmo`}
              onPress={buy}
            >
              <TextView btnLight mr={8}>
                {isSoldOut ? 'SOLD OUT' : 'GET IT FOR'}
              </TextView>
              {!isSoldOut && <CoinAmount amount={cost} coinSize={20} fontSize={16} />}
            </Button>
          </View>
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  texts: { paddingHorizontal: 16, paddingBottom: 24 },
  line: { height: 1, marginVertical: 20, backgroundColor: palette.hairline },
});
