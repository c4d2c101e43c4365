import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import { feedbackIgnored, toggleFeedbackModel, userResponse } from '../../../api/common';
import type { FeedbackSurvey, SurveyOption, SurveyQuestion } from '../../../core/records/survey';
import { type RootState, store } from '../../../core/store';
import { DOUBLE_TAP_WINDOW } from '../../../ui/hooks/tapRun';
import { moods } from './moods';

/** `option` is the name of a mood, or an option as received from the server. */
interface Answer {
  option?: string | SurveyOption;
  text: string | null;
}

const THANKS_DURATION = 3000;

/** Returns -1 if nothing is preselected. */
function getInitialChoice(type: SurveyQuestion['question_type'], options: readonly SurveyOption[]) {
  if (type === 'rating') return 1;
  return type === 'star_rating' ? Math.min(4, options.length - 1) : -1;
}

/**
 * The answer to the first question of a survey. It is sent once. Closing the sheet without an
 * answer is reported to the server, too.
 */
export function useSurveyAnswer(survey: FeedbackSurvey, isOpen: boolean) {
  const { user_id: userId = '', survey_id: surveyId = '', questions = [] } = survey;
  const { id: questionId = '', question_type: type = 'text', options = [] } = questions[0]!;
  const isAnswered = useSelector((state: RootState) => state.commonReducer.feedbackResponse);
  /** The index of the selected mood, star or option. */
  const [chosen, setChosen] = useState(() => getInitialChoice(type, options));
  const [text, setText] = useState('');
  /** The answer that the user is commenting on. Sent as it is if the sheet is closed. */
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
  const submit = () => {
    if (!(performance.now() - openedAt.current > DOUBLE_TAP_WINDOW)) return;
    const option = type === 'rating' ? moods[chosen]!.option : options[chosen];
    const answer = { option, text: text || null };
    const needsComment = (type === 'rating' ? moods : options)[chosen]?.is_text;
    if (needsComment && !commented) {
      // The second half of a double tap must not skip the comment.
      openedAt.current = performance.now();
      return setCommented(answer);
    }
    setSending(true);
    send(answer);
  };

  return {
    /** The type of the question, or "comment" while the user comments on the selected option. */
    step: commented ? ('comment' as const) : type,
    chosen,
    setChosen,
    text,
    setText,
    submit,
    close,
    isSending,
    isAnswered,
  };
}
