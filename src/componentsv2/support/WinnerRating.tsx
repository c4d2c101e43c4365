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
const PAUSE = 500;

/** Asks who has won a match's mega league, and comes back from it to his leagues. */
export function WinnerRating({ navigation, actions }: WinnerRatingProps) {
  const isWanted = useSelector((state: RootState) => state.commonReducer.showFeedbackModalize);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => setOpen(true), PAUSE);
    return () => clearTimeout(timer);
  }, [isWanted]);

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
