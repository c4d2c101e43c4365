/*
 * Shows the reward store in two tabs, one for rewards on sale and one for those already bought.
 * Three requests on opening fill the store with the offers, the purchases and the balance, and the
 * screen draws from there. For both lists a missing value means loading and an empty one means
 * that there is nothing to show. The selected tab is local state, but new navigation params
 * override it, so other screens can open a chosen tab.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { EmptyState } from '../../ui/EmptyState';
import { useLoad } from '../../ui/hooks/useLoad';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { Tabs } from '../../ui/layout/Tabs';
import { Loader } from '../../ui/Loader';
import { GlimmoBalanceChip } from './GlimmoBalanceChip';
import { showSpinnerBriefly } from './showSpinnerBriefly';
import { RedeemCard } from './store/RedeemCard';
import { RewardOfferCard } from './store/RewardOfferCard';

/**
 * The position matters: `params.route` is an index into this list, and other screens pass 1 to
 * open the redeemed rewards. The names must equal the keys given to `Tabs`.
 */
const tabs = ['Available', 'Redeemed'];

/** The reward store: rewards on sale, and those that the user has bought. */
export function RedeemPerqsOffers(props: LeagueScreenProps<Routes['RedeemPerqsOffers']>) {
  const { navigation, actions, socialReducer, userReducer } = props;
  const { RedeemPerqsOffers: offers, RedeemedOffers: bought } = socialReducer;
  const { params } = navigation.state;
  // Remembers the params along with the tab, so that a render can tell whether they have changed.
  // They are compared by identity, so a new params object resets the tab even if its route is the
  // same. Storing the new params at the same time is what ends the repeated render.
  const [choice, setChoice] = useState({ params, tab: params?.route ?? 0 });
  // New params select their tab again, for example after a purchase.
  if (choice.params !== params) setChoice({ params, tab: params?.route ?? 0 });

  const { getRedeemPerqsOffers, getRedeemedOffers, getPerqsCoins } = actions;
  useLoad([getRedeemPerqsOffers, getRedeemedOffers, getPerqsCoins]);

  // The requests are not awaited. The returned value only times the spinner, and the list and the
  // balance change whenever the store does.
  const refreshBought = () => {
    void getRedeemedOffers();
    void getPerqsCoins();
    return showSpinnerBriefly();
  };
  // Reloads the purchases and the balance as well, so that the chip in the header matches the
  // prices below it.
  const refreshOffers = () => {
    void getRedeemPerqsOffers();
    return refreshBought();
  };

  const available = !offers ? (
    <Loader description="Loading offer's" contentName="The offers" />
  ) : offers.length === 0 ? (
    <Nothing description="All Rewards are out of stock. Come back later." />
  ) : (
    <Scroll onRefresh={refreshOffers} contentContainerStyle={styles.grid}>
      {offers.map((offer) => (
        <RewardOfferCard
          key={offer.id}
          offer={offer}
          handleOnPress={() => {
            // The whole offer goes along, which lets the next screen draw at once, before its own
            // reload has finished.
            navigation.navigate('RedeemPerqsDetail', { offer });
            callAllEvents('glimmo_reward_info', userReducer.userData.id, { offer_id: offer.id });
          }}
        />
      ))}
    </Scroll>
  );

  // The same reward can be in this list more than once, so the key joins its id with the time of
  // the claim. The id alone could give two cards the same key.
  const redeemed = !bought ? (
    <Loader description="Loading redeemed offer" contentName="Your rewards" />
  ) : bought.length === 0 ? (
    <Nothing description="No rewards has been claimed yet." onRefresh={refreshBought} />
  ) : (
    <Scroll onRefresh={refreshBought} contentContainerStyle={styles.list}>
      {bought.map((offer) => (
        <RedeemCard
          key={`${offer.id} ${offer.claimed_at}`}
          offer={offer}
          copiedToaster={(code) => actions.copiedToaster(code)}
          ShippingDetailsNav={() => navigation.navigate('ShippingDetails', { offer })}
        />
      ))}
    </Scroll>
  );

  // `Tabs` works with keys and the state with an index, so the choice is translated both ways:
  // picking Redeemed stores 1, and 1 selects Redeemed. Storing the current params with it keeps
  // the next render from resetting the user's choice.
  return (
    <Screen
      title="Redeem Glimmo"
      belowTitle={<GlimmoBalanceChip perq={userReducer.walletBalance.perq} />}
    >
      <Tabs
        tabs={[
          { key: 'Available', title: 'Available', content: available },
          { key: 'Redeemed', title: 'Redeemed', content: redeemed },
        ]}
        selected={tabs[choice.tab]}
        onSelect={(key) => setChoice({ params, tab: tabs.indexOf(key) })}
      />
    </Screen>
  );
}

/**
 * The message for an empty list. It sits in a scroll view so that, where `onRefresh` is given, an
 * empty list can be pulled down to reload too.
 */
const Nothing = ({
  description,
  onRefresh,
}: {
  description: string;
  onRefresh?: () => unknown;
}) => (
  <Scroll onRefresh={onRefresh} contentContainerStyle={styles.nothing}>
    <EmptyState
      imageUrl={require('../../imagesv2/rewards/no-rewards.svg')}
      width={174}
      height={174}
      description={description}
    />
  </Scroll>
);

/**
 * `flexGrow` stretches the empty state to the full height of the scroll view, and still lets it
 * grow beyond that on a small screen.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 12,
  },
  list: { gap: 12, paddingVertical: 12 },
  nothing: { flexGrow: 1 },
});
