import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Button } from '../../../../ui/Button';
import { useInsets } from '../../../../ui/hooks/useInsets';
import { useLoopingAnimation } from '../../../../ui/hooks/useLoopingAnimation';
import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { bold } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';

const drawPerson = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="7" r="5" fill="${color}"/><path d="M2 23c0-6 4-9 10-9s10 3 10 9z" fill="${color}"/></svg>`;

const people = ['#5B7FE8', '#5B7FE8', '#8AA8FF', '#8AA8FF', '#FED301'].map(drawPerson);

const createFadeIn = (index: number) =>
  ({
    animationName: {
      '0%': { opacity: 0.2 },
      '20%': { opacity: 1 },
      '90%': { opacity: 1 },
      '100%': { opacity: 0.2 },
    },
    animationDelay: index * 300,
    animationDuration: 3000,
  }) as const;

const bounce = {
  animationName: { to: { transform: [{ translateY: -10 }] } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-out',
  animationDirection: 'alternate',
} as const;

const arrowsUp =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="M5 12l7-7 7 7M5 20l7-7 7 7" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></svg>';

/** Without `onDone`, it asks the user to swipe to the next slide. */
export function FirstSlide({ onDone }: { onDone?: () => void }) {
  const loop = useLoopingAnimation();
  const { top, bottom } = useInsets();
  return (
    <View style={[styles.slide, { paddingTop: top + 32, paddingBottom: bottom + 24 }]}>
      <TextView h2 align="center">
        🤑 Introducing a new League 🎰
      </TextView>
      <TextView style={styles.title}>FOR YOU!</TextView>
      <Image
        source={require('../../../../imagesv2/leagues/elastic_growth.svg')}
        contentFit="contain"
        style={styles.picture}
      />
      <View style={styles.panel}>
        <View style={styles.row}>
          <Image
            source={require('../../../../imagesv2/leagues/elastic_icon.svg')}
            style={styles.icon}
          />
          <View style={styles.sign}>
            <TextView btnDark style={styles.name}>
              Elastic League
            </TextView>
            <View style={styles.tip} />
          </View>
        </View>
        <View aria-hidden style={styles.row}>
          {people.map((person, index) => (
            <Animated.View key={index} style={loop(createFadeIn(index))}>
              <SvgDrawing svg={person} width={20 + index * 4} height={20 + index * 4} />
            </Animated.View>
          ))}
        </View>
        <TextView h3 align="center">
          More Entries = More Winnings
        </TextView>
      </View>
      {onDone ? (
        <>
          <Button primary label="Got it!😎" onPress={onDone} />
          <TextView light align="center" mt={12}>
            Now you have unlocked the powerful league!
          </TextView>
        </>
      ) : (
        <>
          <TextView light>Swipe up to learn more</TextView>
          <Animated.View style={[styles.more, loop(bounce)]}>
            <SvgDrawing svg={arrowsUp} width={24} height={24} />
          </Animated.View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center', paddingHorizontal: 16 },
  title: { marginTop: 4, fontFamily: bold, fontSize: 32, lineHeight: 40 },
  picture: { flex: 1, alignSelf: 'stretch', maxHeight: 188, marginVertical: 'auto' },
  panel: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 16,
    marginTop: 16,
    marginBottom: 32,
    paddingVertical: 20,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: 'rgba(255, 255, 255, 0.24)',
    backgroundColor: 'rgba(14, 21, 39, 0.5)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 48, height: 48, borderRadius: 8 },
  sign: { flexDirection: 'row' },
  name: {
    paddingLeft: 16,
    paddingRight: 12,
    lineHeight: 36,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
    backgroundColor: palette.buttonGreen,
  },
  tip: {
    width: 18,
    height: 36,
    borderTopWidth: 18,
    borderBottomWidth: 18,
    borderLeftWidth: 18,
    borderColor: 'transparent',
    borderLeftColor: palette.buttonGreen,
  },
  more: { marginTop: 16 },
});
