/*
 * Shows a page that explains the currency, with a video on top and a card for each question below
 * it. All the content is constant: the props are not used and nothing is loaded except the video.
 * Scrolling snaps in steps of `STEP_HEIGHT`, a value shared with the step animation.
 */
import { StyleSheet, View } from 'react-native';

import { servers } from '../../core/config';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { ScreenVideo } from '../../ui/ScreenVideo';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';
import { STEP_HEIGHT } from './how/stepAnimation';

const videoUrl = `${servers.productionFiles.url}/perqs/glimmo.mp4`;

/**
 * Pairs of question and answer, shown in this order. `as const` keeps each entry a pair, so that
 * both parts are typed as strings when they are taken apart. The question is also the React key,
 * so no two may be the same.
 */
const questions = [
  ['What is Glimmo?', 'A new virtual currency that you earn and spend inside the app.'],
  ['How can I earn Glimmo?', 'Share memes with your link in “Refer & Earn”.'],
  ['How can I use Glimmo?', 'Redeem it in the reward store for free entries, goods and much more.'],
  ['How else Glimmo are useful in Zorvani?', 'We are preparing more ways to use it.'],
  ['Can I use Glimmo outside Zorvani?', 'No, not for now.'],
  ['Will my Glimmo expire?', 'No, it stays yours.'],
] as const;

/** Explains Glimmo, which the servers call `perq`. */
export const WhatArePerqs = (_props: LeagueScreenProps) => (
  <Screen title="What is Glimmo?">
    <Scroll
      snapToInterval={STEP_HEIGHT}
      snapToAlignment="center"
      decelerationRate="fast"
      contentContainerStyle={styles.page}
    >
      <ScreenVideo source={videoUrl} fit="cover" style={styles.film} />
      {questions.map(([question, answer]) => (
        <View key={question} style={styles.card}>
          <TextView h3>{question}</TextView>
          <TextView mt={8} opacity={0.8}>
            {answer}
          </TextView>
        </View>
      ))}
    </Scroll>
  </Screen>
);

/**
 * The large space at the bottom lets the last cards scroll well up the screen instead of stopping
 * at its lower edge.
 */
const styles = StyleSheet.create({
  page: { gap: 12, paddingBottom: 400 },
  film: { width: '100%', aspectRatio: 1, backgroundColor: palette.darkforeground },
  card: { ...card, marginHorizontal: 16, padding: 16 },
});
