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

/** In ms, so that the user sees the screen before the sheet covers it. */
const OPEN_DELAY = 500;

/** Asks winners of a mega league for a rating when they return to their leagues. */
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
