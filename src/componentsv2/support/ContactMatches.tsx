import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ScrollView } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';
import { ContactBand } from './contact/ContactBand';
import { faqByCategory } from './contact/faqByCategory';

/** Lists the frequent questions of one category. */
export function ContactMatches({ navigation }: AppScreenProps<Routes['ContactMatches']>) {
  const { title, key = '', email } = navigation.state.params ?? {};
  const [showsMore, setShowsMore] = useState(false);
  const page = useRef<ScrollView>(null);
  const questions = Object.hasOwn(faqByCategory, key) ? faqByCategory[key] : undefined;
  return (
    <Screen title="Contact Us">
      <ContactBand>
        <TextView small opacity={0.8}>
          Find the question which relates to you
        </TextView>
        <View style={styles.line}>
          <TextView h3 truncate style={styles.title}>
            {title}
          </TextView>
          <Pressable hitSlop={12} accessibilityRole="link" onPress={navigation.goBack}>
            <TextView smallBold style={styles.link}>
              Change
            </TextView>
          </Pressable>
        </View>
      </ContactBand>
      <Scroll ref={page}>
        {questions?.map(({ question, answer: response }) => (
          <Question key={question} question={question} answer={response} />
        ))}
        <Pressable
          accessibilityRole="button"
          hitSlop={12}
          onPress={() => setShowsMore((current) => !current)}
          style={styles.more}
        >
          <TextView smallBold style={styles.link}>
            {showsMore ? 'See Less' : 'See More'}
          </TextView>
        </Pressable>
        {showsMore && (
          <View style={styles.card} onLayout={() => page.current?.scrollToEnd()}>
            <TextView small align="center">
              {"Didn't find what you are looking for ?"}
            </TextView>
            <Button
              primary
              label="TELL US"
              onPress={() => navigation.navigate('ContactTellUs', { title, email })}
            />
          </View>
        )}
      </Scroll>
    </Screen>
  );
}

function Question({ question, answer: response }: { question: string; answer: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={() => setOpen((current) => !current)}
      style={styles.entry}
    >
      <View style={styles.question}>
        <TextView small={!isOpen} smallBold={isOpen} lineHeight={20} style={styles.title}>
          {question}
        </TextView>
        <View style={[styles.sign, isOpen && styles.openSign]}>
          <TextView h3>{isOpen ? '-' : '+'}</TextView>
        </View>
      </View>
      {isOpen && (
        <Animated.View entering={FadeIn.duration(200)} style={styles.answer}>
          <TextView extraSmall opacity={0.6} lineHeight={18}>
            {response}
          </TextView>
        </Animated.View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  link: { color: '#8AA8FF' },
  entry: {
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: palette.hairline,
  },
  question: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  sign: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: palette.lightforeground,
  },
  openSign: { backgroundColor: palette.emptyState },
  answer: { marginTop: 8, marginRight: 44 },
  more: { alignSelf: 'center', marginVertical: 20 },
  card: { ...card, gap: 16, marginHorizontal: 16, marginBottom: 24, padding: 16 },
});
