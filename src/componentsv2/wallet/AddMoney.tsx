import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../core/analytics';
import { formatIndianCurrency } from '../../core/format/currency';
import { hasBegun } from '../../core/matches/matchPhase';
import type { RootState } from '../../core/store';
import { webSite } from '../../core/webSite';
import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { StartTime } from '../../ui/game/StartTime';
import { useAfterRender } from '../../ui/hooks/useAfterRender';
import { useInsets } from '../../ui/hooks/useInsets';
import { useMatchBegun } from '../../ui/hooks/useMatchBegun';
import { usePollMatchStart } from '../../ui/hooks/usePollMatchStart';
import { Icon } from '../../ui/Icon';
import { FooterBackground } from '../../ui/layout/FooterBackground';
import { Screen } from '../../ui/layout/Screen';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { ProcessingOverlay } from '../../ui/overlays/ProcessingOverlay';
import { TextView } from '../../ui/TextView';
import { tabular } from '../../ui/theme/fonts';
import { icons } from '../../ui/theme/icons';
import { AmountEntryPanel } from './deposit/AmountEntryPanel';
import { calculateGst, isPayable, pressKey, getInitialAmount } from './deposit/depositAmount';
import { getDepositBonus } from './deposit/depositChoices';
import { PaymentFailureSheet } from './deposit/PaymentFailureSheet';
import { useCheckout } from './deposit/useCheckout';
import { useDepositOffers } from './deposit/useDepositOffers';
import { useDepositTax } from './deposit/useDepositTax';
import { KeyGrid, type Key } from './keypad/KeyGrid';
import { SuccessOverlay } from './overlays/SuccessOverlay';

export function AddMoney(props: AppScreenProps<Routes['AddMoney']>) {
  const { navigation, userReducer, socialReducer, actions } = props;
  const { deposit_amount: suggested, matchId = '', changeTab } = navigation.state.params ?? {};
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const isAfterStart = useMatchBegun(matchId);
  // A match that starts late can be joined until its status changes.
  const [isLate] = useState(isAfterStart);
  const hasMatchBegun = isLate ? hasBegun(match?.matchStatus) : isAfterStart;
  usePollMatchStart(matchId, isLate ? match?.matchStatus : undefined, match?.matchDate, actions);
  const [lastSuggested, setLastSuggested] = useState(suggested);
  const [amount, setAmount] = useState(() => getInitialAmount(suggested));
  const [isLeaving, setLeaving] = useState(false);
  const checkout = useCheckout(navigation, hasMatchBegun);

  // An offer can open this screen again with another amount.
  if (suggested !== lastSuggested) {
    setLastSuggested(suggested);
    setAmount(getInitialAmount(suggested));
  }

  const { offers, isLoading: areOffersLoading } = useDepositOffers();
  const { userProfile } = socialReducer;
  const { hasGst, ...tax } = useDepositTax(userReducer.userData, userProfile, actions);
  /** True while the shown tax or bonus may be outdated. */
  const isLoading = tax.isLoading || (areOffersLoading && !!getDepositBonus(offers, amount));
  // Until the profile is loaded, the tax may still appear. Reserve its space, so that no key moves.
  const [isTaxSpaceReserved] = useState(Array.isArray(userProfile));
  const hasTaxSpace = hasGst || isTaxSpaceReserved;
  const gst = calculateGst(amount);
  const { top, bottom } = useInsets();
  const availableHeight = useWindowDimensions().height - top - bottom;
  const isCompact = availableHeight < (hasTaxSpace ? 700 : 620);
  const isVeryCompact = hasTaxSpace && availableHeight < 560;
  const total = hasGst ? Number(amount) + gst : amount;
  const pay = () => (hasMatchBegun ? navigation.goBack() : checkout.startCheckout(Number(total)));

  const handleKeyPress = useAfterRender((key: Key) =>
    setAmount((current) => pressKey(current, key)),
  );
  const chooseAmount = useAfterRender((chosen: number) => {
    callAllEvents('add_money_custom_picker', userReducer.userData.id, { amount: chosen });
    setAmount(String(chosen));
  });
  const openTaxPolicy = () =>
    navigation.navigate('StaticWebView', {
      title: 'TAX Policy',
      webUrl: `${webSite}/gst-regulations`,
    });

  return (
    <Screen
      title="Add Money"
      subtitle={match && `${match.t1name} VS ${match.t2name}`}
      right={match && <StartTime {...{ matchId }} matchDate={match.matchDate} />}
      onBack={() => setLeaving(true)}
    >
      {/* On half a screen, the keys don't fit below the amount. */}
      <ScrollView contentContainerStyle={styles.page}>
        <AmountEntryPanel
          amount={amount}
          twentyEightPercentTax={hasGst ? gst : undefined}
          hasTaxSpace={hasTaxSpace}
          depositOffers={offers}
          isLoading={isLoading}
          handleAddMoney={chooseAmount}
          onTaxPolicy={openTaxPolicy}
          isCompact={isCompact}
          isVeryCompact={isVeryCompact}
          hasPicture={availableHeight >= (hasTaxSpace ? 620 : 500)}
        />
        <View style={styles.pad}>
          <KeyGrid
            onPress={handleKeyPress}
            color="white"
            style={isVeryCompact ? styles.tinyKeys : isCompact ? styles.lowKeys : styles.keys}
          />
          {hasGst ? (
            <TouchableOpacity
              accessibilityRole="link"
              onPress={openTaxPolicy}
              style={[styles.total, isVeryCompact && styles.lowTotal]}
            >
              <TextView h1 fontSize={24} style={styles.totalFigures}>
                {formatIndianCurrency(total, true)}
              </TextView>
              <TextView extraSmallLight>(incl. 28% GST)</TextView>
              <Icon name={icons.infoIcon} width={18} height={18} />
            </TouchableOpacity>
          ) : (
            hasTaxSpace && <View style={[styles.total, isVeryCompact && styles.lowTotal]} />
          )}
          <View style={styles.bar}>
            <Button
              tertiary
              enablethrottle
              width={hasTaxSpace ? '85%' : '100%'}
              disabled={!isPayable(amount)}
              loading={isLoading && isPayable(amount)}
              label="ADD MONEY"
              onPress={() => isLoading || pay()}
            />
          </View>
        </View>
      </ScrollView>
      <FooterBackground color={indigo} />

      <PaymentFailureSheet
        open={!!checkout.paymentInstanceFail}
        amount={total}
        onClosed={checkout.forgetFailure}
        onFieldChange={pay}
      />
      {checkout.loadingCashFree && <ProcessingOverlay />}
      {checkout.paymentSuccess && (
        <SuccessOverlay
          title="Deposit Success."
          description="Ab to paisa hi paisa 🤑"
          onEnd={checkout.leave}
        />
      )}
      {isLeaving && (
        <AlertModal
          alertModalText="Are you sure you want to Go Back?"
          cancelText="NO"
          confirmText="YES"
          cancelAction={() => setLeaving(false)}
          confirmAction={() => {
            changeTab?.(1);
            navigation.goBack();
          }}
        />
      )}
    </Screen>
  );
}

const indigo = '#252b66';

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  pad: { backgroundColor: indigo, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  keys: { height: 220 },
  lowKeys: { height: 184 },
  tinyKeys: { height: 160 },
  total: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  lowTotal: { height: 32 },
  totalFigures: { color: '#FEED01', ...tabular },
  bar: { alignItems: 'center', padding: 16, paddingTop: 8 },
});
