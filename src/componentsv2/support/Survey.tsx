import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import type { SurveyOption, SurveyQuestion } from '../../core/records/survey';
import type { Routes } from '../../shell/NavigationService';
import type { SurveyScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { FooterButton } from '../../ui/layout/FooterButton';
import { KeyboardAware } from '../../ui/layout/KeyboardAware';
import { Screen } from '../../ui/layout/Screen';
import { LinearProgressBar } from '../../ui/LinearProgressBar';
import { Loader } from '../../ui/Loader';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { TextView } from '../../ui/TextView';
import { CommentBox } from './survey/CommentBox';
import { OptionTile, tileRowStyle } from './survey/OptionTile';

/** Shows a survey, one question at a time. With `key`, a link to another survey starts that one. */
export const Survey = (props: SurveyScreenProps<Routes['Survey']>) => (
  <SurveyLoader key={props.navigation.state.params?.survey_id} {...props} />
);

function SurveyLoader(props: SurveyScreenProps<Routes['Survey']>) {
  const { actions, navigation, commonReducer } = props;
  const { survey_id: surveyId } = navigation.state.params ?? {};
  const { questions } = commonReducer;
  // Until the questions are loaded, the Redux store may contain those of the previous survey.
  const [previousQuestions] = useState(questions);
  const [hasLoadEnded, setLoadEnded] = useState(surveyId === undefined);
  const isLoaded = questions !== previousQuestions && questions.length > 0;

  const load = () => {
    if (surveyId === undefined) return;
    void actions.getSurvey(surveyId).then(() => setLoadEnded(true));
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  if (isLoaded) return <Questions {...props} questions={questions} />;
  return (
    <Screen title="Your Opinion">
      {hasLoadEnded ? (
        <View style={styles.thanks}>
          <TextView h2 align="center">
            This survey is not available
          </TextView>
          {surveyId !== undefined && (
            <Button
              primary
              label="TRY AGAIN"
              onPress={() => {
                setLoadEnded(false);
                load();
              }}
            />
          )}
        </View>
      ) : (
        <Loader />
      )}
    </Screen>
  );
}

const MIN_COMMENT_LENGTH = 5;

interface QuestionsProps extends SurveyScreenProps<Routes['Survey']> {
  questions: readonly SurveyQuestion[];
}

function Questions({ actions, navigation, userReducer, questions }: QuestionsProps) {
  const { survey_id: surveyId = '' } = navigation.state.params ?? {};
  const { id: userId = '' } = userReducer.userData;
  const [position, setPosition] = useState(0);
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [text, setText] = useState('');
  const [isTextRequired, setTextRequired] = useState(false);
  const hasLeft = useRef(false);
  const guard = useUnsavedChangesGuard(true);

  const question = questions[position];
  const { question_type: type, options = [] } = question ?? {};
  const isLongEnough = text.trim().length >= MIN_COMMENT_LENGTH;
  const isIncomplete =
    !!question &&
    (type === 'text' ? !isLongEnough : chosen.length === 0 || (isTextRequired && !isLongEnough));

  const choose = ({ option = '', is_text = false }: SurveyOption) => {
    setChosen((current) => {
      if (type !== 'multiple_options') return [option];
      return current.includes(option)
        ? current.filter((each) => each !== option)
        : [...current, option];
    });
    setTextRequired(is_text);
  };
  const submitAnswer = () => {
    if (hasLeft.current) return;
    hasLeft.current = !question;
    Keyboard.dismiss();
    const answer = type === 'options' && chosen[0] !== undefined ? chosen[0] : chosen;
    void actions.userResponse(userId, surveyId, question?.id, answer, text);
    if (!question) return navigation.goBack();
    setPosition(position + 1);
    setChosen([]);
    setText('');
    setTextRequired(false);
  };

  return (
    <Screen title="Your Opinion" onBack={guard.goBack}>
      <LinearProgressBar
        percentage={position === 0 ? 10 : (100 * (position + 1)) / (questions.length + 2)}
      />
      <KeyboardAware
        scrollsToEnd={isTextRequired}
        footer={
          <FooterButton
            label={question ? 'NEXT' : 'CONTINUE PLAYING'}
            disabled={isIncomplete}
            onPress={submitAnswer}
          />
        }
      >
        {question ? (
          <View style={styles.page}>
            <TextView h2 align="center" accessibilityRole="header" mh={16} mb={8}>
              {question.question_text}
            </TextView>
            {type !== 'text' && (
              <View style={styles.tiles}>
                {options.map((option, index) => (
                  <OptionTile
                    key={option.option ?? index}
                    option={option.option}
                    isOneOfMany={type === 'multiple_options'}
                    isChosen={chosen.includes(option.option ?? '')}
                    onPress={() => choose(option)}
                  />
                ))}
              </View>
            )}
            {(type === 'text' || isTextRequired) && (
              <View style={styles.comment}>
                <TextView extraSmall opacity={0.8}>
                  Comment in minimum 5 characters
                </TextView>
                <CommentBox
                  label="Enter your comment in more than 5 characters."
                  height={232}
                  isError={text !== '' && !isLongEnough}
                  value={text}
                  onChangeText={setText}
                  returnKeyType="done"
                  blurOnSubmit
                  onSubmitEditing={() => isLongEnough && submitAnswer()}
                />
              </View>
            )}
          </View>
        ) : (
          <View style={styles.thanks}>
            <Image
              source={require('../../imagesv2/rewards/thank-you.svg')}
              style={styles.picture}
            />
            <TextView h2 align="center">
              Thank you for your feedback.
            </TextView>
            <TextView light align="center">
              You got 20XP as reward.
            </TextView>
          </View>
        )}
      </KeyboardAware>
      {guard.isPromptShown && (
        <AlertModal
          alertModalText="Get 20xp by completing this survey."
          cancelText="NO THANKS"
          confirmText="CONTINUE"
          cancelAction={guard.leave}
          confirmAction={guard.stay}
          onBack={guard.stay}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingHorizontal: 12, paddingVertical: 32 },
  tiles: { ...tileRowStyle, flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
  comment: { gap: 8, marginTop: 8 },
  thanks: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  picture: { width: 102, height: 102 },
});
