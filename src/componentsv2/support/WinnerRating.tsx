import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../api';
import type { RootState } from '../../core/store';
import type { Navigation } from '../../shell/NavigationService';
import { FeedbackRatingSheet } from './FeedbackRatingSheet';

interface WinnerRatingProps {
  navigation: Navigation;
  actions: Actions;
}

/** So that the user first sees where he is. */
const OPEN_DELAY = 500;

/** Asks who has won a match's mega league, and comes back from it to his leagues. */
export function WinnerRating({ navigation, actions }: WinnerRatingProps) {
  const isRequested = useSelector((state: RootState) => state.commonReducer.showFeedbackModalize);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!isRequested) return;
    const timer = setTimeout(() => setOpen(true), OPEN_DELAY);
    return () => clearTimeout(timer);
  }, [isRequested]);

  return (
    <FeedbackRatingSheet
      {...{ isOpen, navigation, actions }}
      screenName="JoinedLeagues"
      onClose={() => {
        setOpen(false);
        actions.setShowFeedbackModalize(false);
      }}
    />
  );
}
