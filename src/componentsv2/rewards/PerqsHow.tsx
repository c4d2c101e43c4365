/*
 * Explains how sharing earns rewards: a series of animated steps, then a panel with the reward for
 * each action, then a button to the explanation of the coins. One animated value links the parts.
 * The scroll view writes its vertical position into it, and every step gets the same value
 * together with its index. The reward list comes from the store and is not requested here.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import type { LeagueScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { Coin } from '../../ui/game/Coin';
import { Screen } from '../../ui/layout/Screen';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';
import { HowStep, steps } from './how/HowStep';
import { STEP_HEIGHT } from './how/stepAnimation';
import { ActionReward } from './share/ShareActions';

/**
 * Depends on no props, so it is created once, and React gets the same element on every render.
 */
const background = (
  <Image
    source={require('../../imagesv2/rewards/refer-ground.svg')}
    contentFit="cover"
    contentPosition="top"
    style={{ position: 'absolute', top: 0, left: 0, right: 0, height: 300 }}
  />
);

export function PerqsHow({ navigation, socialReducer }: LeagueScreenProps) {
  // Until the share actions are in the store, the list is empty and the panel shows just its
  // heading.
  const rules = socialReducer.InfluncersShareActions?.share_actions ?? [];
  // The initialiser runs on the first render only. A new value on each render would cut the steps
  // off from the scroll position.
  const [offset] = useState(() => new Animated.Value(0));
  // Also made once, and bound to the `offset` above. With the native driver the position reaches
  // the steps without a trip through JavaScript for every frame; the web has no such driver. A
  // natively driven event needs an animated component, so the list must remain an
  // `Animated.ScrollView`.
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: Platform.OS !== 'web',
    }),
  );

  // Scrolling comes to rest at multiples of `STEP_HEIGHT`, so anything that changes the height of
  // a step has to change that constant too. The index can serve as a key because the list of steps
  // is not reordered here.
  return (
    <Screen title="How it'll work ?" subtitle="Share & earn" background={background}>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        snapToInterval={STEP_HEIGHT}
        snapToAlignment="center"
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={styles.page}
      >
        {steps.map((step, index) => (
          <HowStep key={index} {...{ step, index, offset }} />
        ))}
        <View style={styles.panel}>
          <TextView smallBold align="center" mh={24} mb={8}>
            You will get following rewards when a new player uses your link to
          </TextView>
          {rules.map((action) => (
            <View key={action.action} style={styles.row}>
              <Image source={action.icon} contentFit="contain" style={styles.icon} />
              <TextView style={styles.text}>{action.action}</TextView>
              <ActionReward action={action} />
            </View>
          ))}
        </View>
        <Button secondary style={styles.way} onPress={() => navigation.navigate('WhatArePerqs')}>
          <TextView btnDark>WHAT IS GLIMMO? </TextView>
          <Coin size={20} />
        </Button>
      </Animated.ScrollView>
    </Screen>
  );
}

/**
 * Each row draws its line at the top, so the first line separates the heading from the rewards and
 * none is left below the last row.
 */
const styles = StyleSheet.create({
  // Lets the last step scroll as far up as the others.
  page: { paddingTop: 16, paddingBottom: 400 },
  panel: { ...card, marginHorizontal: 16, marginTop: 16, paddingVertical: 12 },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.divider,
  },
  icon: { width: 24, height: 24 },
  text: { flex: 1 },
  way: { width: 200, alignSelf: 'center', marginTop: 20, paddingHorizontal: 8 },
});
