import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { feedbackIgnored, toggleFeedbackModel, userResponse } from '../../../api/common';
import type { FeedbackSurvey, SurveyOption, SurveyQuestion } from '../../../core/records/survey';
import { type RootState, store } from '../../../core/store';
import { faces, questionPicture, star, thanksPicture } from '../../../imagesv2/feedback/faces';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { palette } from '../../../ui/palette';
import { Sheet } from '../../../ui/Sheet';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { DOUBLE_TAP_WINDOW } from '../../../ui/tapRun';
import { TextView } from '../../../ui/TextView';
import { useLoopingAnimation } from '../../../ui/useLoopingAnimation';
import { CommentBox } from './CommentBox';
import { FaceSlider } from './FaceSlider';

interface SurveySheetProps {
  survey: FeedbackSurvey;
  isOpen: boolean;
}

const moods = [
  { face: faces.bad, caption: 'So Bad!', option: 'Bad', colour: '#F96E6E' },
  { face: faces.okay, caption: "It's Okay!", option: 'Average', colour: '#F3C61F' },
  { face: faces.loved, caption: 'Loved it!', option: 'Good', colour: '#17BE1B' },
] as const;

const BAD_MOOD = 0;
const THANKS_DURATION = 3000;

/** `option` is the name of a mood, or an option as received from the server. */
interface Answer {
  option?: string | SurveyOption;
  text: string | null;
}

/**
 * Asks one question, and for a comment on some answers. Closing the sheet without an answer is
 * reported to the server, too.
 */
export function SurveySheet({ survey, isOpen }: SurveySheetProps) {
  const { user_id: userId = '', survey_id: surveyId = '', questions = [] } = survey;
  const {
    id: questionId = '',
    question_text,
    question_type = 'text',
    options = [],
  } = questions[0]!;
  const isAnswered = useSelector((state: RootState) => state.commonReducer.feedbackResponse);
  /** The index of the selected mood, star or option. */
  const [chosen, setChosen] = useState(() => getInitialChoice(question_type, options));
  const [text, setText] = useState('');
  /** The answer that the user is commenting on. Sent without a comment if the sheet is closed. */
  const [commented, setCommented] = useState<Answer>();
  const [isSending, setSending] = useState(false);
  const isDone = useRef(false);

  const send = ({ option, text: comment }: Answer) => {
    if (isDone.current) return;
    isDone.current = true;
    void store.dispatch(userResponse(userId, surveyId, questionId, option, comment));
  };
  const close = () => {
    if (commented) send(commented);
    else if (!isDone.current) {
      isDone.current = true;
      void store.dispatch(feedbackIgnored(userId, surveyId));
    }
    store.dispatch(toggleFeedbackModel());
  };
  const closeSheet = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen || !isAnswered) return;
    const timer = setTimeout(() => closeSheet(), THANKS_DURATION);
    return () => clearTimeout(timer);
  }, [isOpen, isAnswered]);

  // The sheet opens below the user's thumb, which may still be tapping "JOIN".
  const openedAt = useRef(Infinity);
  useEffect(() => {
    if (isOpen) openedAt.current = performance.now();
  }, [isOpen]);
  const isRating = question_type === 'rating';
  const submit = () => {
    if (!(performance.now() - openedAt.current > DOUBLE_TAP_WINDOW)) return;
    const option = isRating ? moods[chosen]!.option : options[chosen];
    const answer = { option, text: text || null };
    const needsComment = isRating ? chosen === BAD_MOOD : options[chosen]?.is_text;
    if (needsComment && !commented) return setCommented(answer);
    setSending(true);
    send(answer);
  };

  const mood = isRating && !isAnswered ? moods[chosen] : undefined;
  const textStyle = mood && styles.black;
  const step = commented ? 'comment' : question_type;
  const isStars = step === 'star_rating';
  const gif = isStars && options[chosen]?.gif;
  const isMoodComment = isRating && step === 'comment';
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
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
              onChangeText={setText}
            />
          )}

          <View style={styles.buttons}>
            {!isStars && !isMoodComment && (
              <Button quaternary style={[styles.quiet, mood && styles.outlined]} onPress={close}>
                <TextView btnLight style={textStyle}>
                  CLOSE
                </TextView>
              </Button>
            )}
            <Button
              primary
              style={[styles.main, mood && styles.onColour]}
              disabled={!text && (chosen < 0 || isMoodComment)}
              loading={isSending}
              label="SUBMIT"
              onPress={submit}
            />
          </View>
        </Animated.View>
      )}
    </Sheet>
  );
}

/** Returns -1 if nothing is preselected. */
function getInitialChoice(type: SurveyQuestion['question_type'], options: readonly SurveyOption[]) {
  if (type === 'rating') return 1;
  return type === 'star_rating' ? Math.min(4, options.length - 1) : -1;
}

const Moods = ({ chosen, onChoose }: Omit<ChoiceProps, 'options'>) => {
  const { face, caption, colour } = moods[chosen]!;
  return (
    <>
      <View style={styles.centred}>
        <Floating svg={face} size={168} />
        <TextView h1 fontSize={24} mt={12} style={styles.black}>
          {caption}
        </TextView>
      </View>
      <FaceSlider
        places={moods.map((each) => each.caption)}
        value={chosen}
        color={colour}
        onChange={onChoose}
      />
    </>
  );
};

interface ChoiceProps {
  options: readonly SurveyOption[];
  /** The index of the selected option. */
  chosen: number;
  onChoose: (place: number) => void;
}

const Stars = ({ options, chosen, onChoose }: ChoiceProps) => (
  <View style={styles.stars}>
    {options.map(({ option }, index) => (
      <Pressable
        key={option ?? index}
        accessibilityRole="radio"
        accessibilityLabel={option ?? `${index + 1}`}
        aria-checked={index === chosen}
        onPress={() => onChoose(index)}
        style={styles.star}
      >
        <Icon
          name={star}
          width={36}
          height={36}
          fillColor={index <= chosen ? palette.yellow : palette.emptyState}
        />
      </Pressable>
    ))}
  </View>
);

const Options = ({ options, chosen, onChoose }: ChoiceProps) =>
  options.map(({ option }, index) => (
    <Button
      key={option ?? index}
      quaternary
      width="80%"
      style={[styles.option, index === chosen && styles.chosen]}
      label={option}
      fontSize={14}
      onPress={() => onChoose(index)}
    />
  ));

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

const bobbing = {
  animationName: { to: { transform: [{ translateY: -6 }] } },
  animationDuration: 900,
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

function Floating({ svg, size = 80 }: { svg: string; size?: number }) {
  const loop = useLoopingAnimation();
  return (
    <Animated.View style={loop(bobbing)}>
      <SvgDrawing svg={svg} width={size} height={size} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, paddingTop: 52, paddingHorizontal: 16, paddingBottom: 16 },
  moody: { paddingTop: 24 },
  thanks: { alignItems: 'center', gap: 12, paddingVertical: 48 },
  centred: { alignItems: 'center' },
  black: { color: '#000000' },
  gif: { width: 120, height: 120, marginTop: -48 },
  stars: { flexDirection: 'row', gap: 8 },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  option: { height: 46 },
  chosen: { backgroundColor: palette.buttonGreen },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginTop: 12 },
  quiet: { flex: 2, paddingHorizontal: 0 },
  outlined: { borderColor: '#000000', backgroundColor: 'transparent' },
  main: { flex: 3, paddingHorizontal: 0 },
  onColour: { backgroundColor: '#000000' },
});
