import { useState } from 'react';
import { useSelector } from 'react-redux';

import { sameId } from '../../core/records/id';
import type { FeedbackSurvey } from '../../core/records/survey';
import type { RootState } from '../../core/store';
import { lazyComponent } from '../../ui/layout/lazyComponent';

const SurveySheet = lazyComponent(() =>
  import('./survey/SurveySheet').then((file) => file.SurveySheet),
);

/** Shows the current survey above all screens. Its code is only loaded if there is one. */
export function FeedbackSurveySheet() {
  const requested = useSelector((state: RootState) => state.commonReducer.isShowFeedback);
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  // The survey may belong to the previously signed-in user.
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
  // Keeps the last survey, so that its content stays while the sheet closes.
  return shown && <SurveySheet key={shown.turn} survey={shown.survey} isOpen={!!survey} />;
}
