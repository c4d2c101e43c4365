import { useState } from 'react';
import { useSelector } from 'react-redux';

import { sameId } from '../../core/records/id';
import type { FeedbackSurvey } from '../../core/records/survey';
import type { RootState } from '../../core/store';
import { lazyComponent } from '../../ui/lazyComponent';

const SurveySheet = lazyComponent(() =>
  import('./survey/SurveySheet').then((file) => file.SurveySheet),
);

/** Over whatever is shown: what the app wants to know just now. Until it does, nothing is loaded. */
export function FeedbackSurveySheet() {
  const requested = useSelector((state: RootState) => state.commonReducer.isShowFeedback);
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  // What was held for who was signed in before is not for this user.
  const isForThisUser = requested && (userId === undefined || sameId(requested.user_id, userId));
  const survey =
    isForThisUser && requested.feedback_required && requested.questions?.length
      ? requested
      : undefined;
  const [shown, setShown] = useState<{ survey: FeedbackSurvey; turn: number }>();
  const [previous, setPrevious] = useState<FeedbackSurvey>();
  if (survey !== previous) {
    setPrevious(survey);
    if (survey) setShown({ survey, turn: (shown?.turn ?? 0) + 1 });
  }
  // A survey that is closed slides away as it was.
  return shown && <SurveySheet key={shown.turn} survey={shown.survey} isOpen={!!survey} />;
}
