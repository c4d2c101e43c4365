import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import type { FeedbackSurvey } from '../../../core/records/survey';
import { questionPicture, thanksPicture } from '../../../imagesv2/feedback/faces';
import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/overlays/Sheet';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { CommentBox } from './CommentBox';
import { Floating } from './Floating';
import { moods } from './moods';
import { Moods, Options, Stars } from './SurveyChoices';
import { useSurveyAnswer } from './useSurveyAnswer';

interface SurveySheetProps {
  survey: FeedbackSurvey;
  isOpen: boolean;
}

/** Asks one question, and for a comment on some answers. */
export function SurveySheet({ survey, isOpen }: SurveySheetProps) {
  const { question_text, question_type, options = [] } = survey.questions![0]!;
  const answer = useSurveyAnswer(survey, isOpen);
  const { step, chosen, setChosen, text, isAnswered } = answer;

  const isRating = question_type === 'rating';
  const mood = isRating && !isAnswered ? moods[chosen] : undefined;
  const textStyle = mood && styles.black;
  const isStars = step === 'star_rating';
  const gif = isStars && options[chosen]?.gif;
  const isMoodComment = isRating && step === 'comment';
  return (
    <Sheet
      isOpen={isOpen}
      onClose={answer.close}
      noHandle
      noOutsideTap
      noDragging={isStars}
      radius={20}
      bgColor={mood?.colour ?? palette.modalBackground}
      topImage={
        !mood &&
        !isAnswered &&
        (gif ? <Image source={gif} style={styles.gif} /> : <Floating svg={questionPicture} />)
      }
    >
      {isAnswered ? (
        <Thanks />
      ) : (
        <Animated.View
          style={[
            styles.page,
            mood && [styles.moody, colourTransition, { backgroundColor: mood.colour }],
          ]}
        >
          <TextView extraSmall align="center" style={textStyle}>
            {isStars
              ? 'Your review would be very helpful for us.'
              : 'Your feedback matters for us.'}
          </TextView>
          <TextView h1 align="center" accessibilityRole="header" style={textStyle}>
            {question_text}
          </TextView>

          {step === 'rating' && <Moods chosen={chosen} onChoose={setChosen} />}
          {isStars && <Stars {...{ options, chosen }} onChoose={setChosen} />}
          {(step === 'options' || step === 'boolean') && (
            <Options {...{ options, chosen }} onChoose={setChosen} />
          )}
          {(step === 'comment' || step === 'text' || isStars) && (
            <CommentBox
              height={120}
              placeholder="Type your feedback here.."
              color={mood && '#000000'}
              value={text}
              onChangeText={answer.setText}
            />
          )}

          <View style={styles.buttons}>
            {!isStars && !isMoodComment && (
              <Button
                quaternary
                style={[styles.quiet, mood && styles.outlined]}
                onPress={answer.close}
              >
                <TextView btnLight style={textStyle}>
                  CLOSE
                </TextView>
              </Button>
            )}
            <Button
              primary
              style={[styles.main, mood && styles.onColour]}
              disabled={!text && (chosen < 0 || isMoodComment)}
              loading={answer.isSending}
              label="SUBMIT"
              onPress={answer.submit}
            />
          </View>
        </Animated.View>
      )}
    </Sheet>
  );
}

const Thanks = () => (
  <View style={styles.thanks}>
    <TextView h1 fontSize={40} align="center">
      Thank You
    </TextView>
    <TextView h3>for the feedback</TextView>
    <Animated.View entering={ZoomIn.duration(400)}>
      <SvgDrawing svg={thanksPicture} width={120} height={120} />
    </Animated.View>
  </View>
);

const colourTransition = {
  transitionProperty: 'backgroundColor',
  transitionDuration: 200,
} as const;

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, paddingTop: 52, paddingHorizontal: 16, paddingBottom: 16 },
  moody: { paddingTop: 24 },
  thanks: { alignItems: 'center', gap: 12, paddingVertical: 48 },
  black: { color: '#000000' },
  gif: { width: 120, height: 120, marginTop: -48 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginTop: 12 },
  quiet: { flex: 2, paddingHorizontal: 0 },
  outlined: { borderColor: '#000000', backgroundColor: 'transparent' },
  main: { flex: 3, paddingHorizontal: 0 },
  onColour: { backgroundColor: '#000000' },
});
