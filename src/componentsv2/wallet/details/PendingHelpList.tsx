import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { fetchHostedFile } from '../../../api/http/client';
import { PENDING_TRANSACTION_QUESTIONS } from '../../../core/endpoints';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { Button } from '../../../ui/Button';
import { LiveRegion } from '../../../ui/LiveRegion';
import { TextView } from '../../../ui/TextView';
import { waitingAnimation } from './statusAnimations';

interface PendingQuestion {
  title: string;
  description: string;
}

type Questions = Partial<Record<'deposited' | 'withdrawal', PendingQuestion[]>>;

function usePendingQuestions(list: keyof Questions): readonly PendingQuestion[] {
  const [file, setFile] = useState<Questions>();
  useEffect(() => {
    void fetchHostedFile<Questions>(PENDING_TRANSACTION_QUESTIONS).then(setFile);
  }, []);
  const questions = file?.[list];
  return Array.isArray(questions) ? questions : [];
}

const FADE_DURATION = 500;

/** Answers to common questions about a pending payment. */
export function PendingHelpList({ transactionType }: { transactionType?: string }) {
  const isDeposit = transactionType === 'Deposited';
  const questions = usePendingQuestions(isDeposit ? 'deposited' : 'withdrawal');
  const [selected, setSelected] = useState<PendingQuestion>();
  const [isTyping, setTyping] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const [slide] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const animateTo = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, { toValue, duration: FADE_DURATION, useNativeDriver: true });

  const selectQuestion = (question: PendingQuestion) => {
    if (question === selected) return;
    // The last answer may still be fading out. At the end, it would remove this one.
    opacity.stopAnimation();
    setSelected(question);
    setTyping(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setTyping(false);
      Animated.parallel([animateTo(opacity, 1), animateTo(slide, 1)]).start();
    }, 1000);
  };
  const close = () =>
    animateTo(opacity, 0).start(({ finished }) => finished && setSelected(undefined));

  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <Aidora />
        <TextView smallBold>Know more from Aidora 👇🏻</TextView>
      </View>
      <View style={styles.chips}>
        {questions.map((question) => {
          const isChosen = question === selected;
          return (
            <Pressable
              key={question.title}
              accessibilityRole="button"
              aria-selected={isChosen}
              hitSlop={6}
              onPress={() => selectQuestion(question)}
              style={[styles.chip, isChosen && styles.chosen]}
            >
              <TextView
                extraSmall={!isChosen}
                extraSmallBold={isChosen}
                style={isChosen && { color: '#000' }}
              >
                {question.title}
              </TextView>
            </Pressable>
          );
        })}
      </View>
      {selected && (
        <LiveRegion>
          {isTyping ? (
            <View style={styles.waiting}>
              <View style={styles.dots}>
                <LottieLoader source={waitingAnimation} loop />
              </View>
            </View>
          ) : (
            <Animated.View
              style={[
                styles.answer,
                {
                  opacity,
                  transform: [
                    {
                      translateY: slide.interpolate({ inputRange: [0, 1], outputRange: [200, 0] }),
                    },
                  ],
                },
              ]}
            >
              <View style={styles.words}>
                <View style={styles.person}>
                  <Aidora />
                  <TextView extraSmallBold style={{ color: '#1B1B2F' }}>
                    Aidora
                  </TextView>
                </View>
                <TextView small lineHeight={20} style={styles.bubble}>
                  {selected.description}
                </TextView>
              </View>
              <Button
                primary
                style={styles.button}
                label="OKAY, I UNDERSTOOD"
                fontSize={14}
                onPress={close}
              />
            </Animated.View>
          )}
        </LiveRegion>
      )}
    </View>
  );
}

const Aidora = () => (
  <Image
    source={require('../../../imagesv2/support/aidora.svg')}
    style={{ width: 40, height: 40 }}
  />
);

const styles = StyleSheet.create({
  column: { gap: 12, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Reserves space, since the questions appear after the rest of the screen.
  chips: { minHeight: 32, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
  },
  chosen: { backgroundColor: '#FFDB22', borderColor: '#FFDB22' },
  waiting: { height: 180, alignItems: 'center', justifyContent: 'center' },
  dots: { width: 120, height: 80 },
  answer: { padding: 12, gap: 12, borderRadius: 12, backgroundColor: '#FFDB22' },
  words: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  person: { alignItems: 'center', gap: 4 },
  bubble: {
    flex: 1,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderTopLeftRadius: 2,
    overflow: 'hidden',
    backgroundColor: '#5956D6',
  },
  button: { height: 44, backgroundColor: '#1B1B2F' },
});
