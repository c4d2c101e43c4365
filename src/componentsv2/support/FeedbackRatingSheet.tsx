import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { successToast } from '../../api/toast';
import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { keepFeedback } from '../../core/feedback';
import { type RootState, store } from '../../core/store';
import { triggerAppRatingPopUp } from '../../core/triggerAppRatingPopUp';
import { Button } from '../../ui/Button';
import { palette } from '../../ui/palette';
import { Sheet } from '../../ui/Sheet';
import { TextView } from '../../ui/TextView';

interface FeedbackRatingSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** Of the screen that asks. */
  screenName: string;
}

/** From 1 to 5. */
const scores = [
  { name: 'OUT!', colour: '#F76767' },
  { name: 'Single', colour: '#EBB905' },
  { name: 'Double', colour: '#8AA8FF' },
  { name: 'Boundary', colour: '#C58AFF' },
  { name: 'Six', colour: '#34AC55' },
];

function answerTo(score: number): string {
  if (score > 3) return "We'll continue to make our app even more better for you 😊";
  return score === 3
    ? "We'll take your comments into consideration and make improvements."
    : "We'll work hard to improve our app based on your feedback.";
}

/** Asks what the app is worth to the user. */
export function FeedbackRatingSheet({ isOpen, onClose, screenName }: FeedbackRatingSheetProps) {
  const { id, team_name: name } = useSelector((state: RootState) => state.userReducer.userData);
  const [score, setScore] = useState(0);

  const tell = (event: string, time?: string) =>
    callAllEvents(event, id, {
      userId: id,
      name,
      rating: score,
      playstoreBuild: isPlaystoreBuild,
      screenName,
      ...(time && { time }),
    });
  const close = () => {
    const now = new Date().toISOString();
    onClose();
    tell('feedback_rating_modal_closed', now);
    void keepFeedback({ rate: score, ratedOn: now });
    setScore(0);
  };
  const give = () => {
    tell('feedback_rating');
    close();
    store.dispatch(successToast('Thanks for your feedback', answerTo(score)));
    if (score > 3) triggerAppRatingPopUp();
  };

  return (
    <Sheet isOpen={isOpen} onClose={close}>
      <View style={styles.page}>
        <TextView h2 align="center" accessibilityRole="header">
          How much score will you give for us?
        </TextView>
        <View accessibilityRole="radiogroup" style={styles.row}>
          {scores.map((each, at) => {
            const isChosen = score === at + 1;
            return (
              <Pressable
                key={each.name}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => setScore(at + 1)}
                style={[styles.score, isChosen && { backgroundColor: each.colour }]}
              >
                <TextView extraSmallBold style={isChosen && styles.dark}>
                  {each.name}
                </TextView>
              </Pressable>
            );
          })}
        </View>
        <View style={styles.row}>
          <Button quaternary borderRadius={25} width="40%" onPress={close}>
            <TextView btnLight fontSize={14}>
              CLOSE
            </TextView>
          </Button>
          <Button primary borderRadius={25} width="57%" disabled={!score} onPress={give}>
            <TextView btnLight fontSize={14}>
              GIVE SCORE
            </TextView>
          </Button>
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  // "Boundary" needs more room than "Six".
  score: {
    flexGrow: 1,
    height: 56,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  dark: { color: palette.ink },
});
