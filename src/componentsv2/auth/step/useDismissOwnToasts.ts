import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { hideErrorMessage } from '../../../api/common';
import { store, type RootState } from '../../../core/store';

const selectMessage = ({ commonReducer }: RootState) =>
  commonReducer.showErrorMessage ? commonReducer.errorMessage : null;

/** Hides the step's error message when the user leaves the step or changes the input. */
export function useDismissOwnToasts(isFocused: boolean, input?: string): void {
  const shownMessage = useSelector(selectMessage);
  useEffect(() => {
    if (!isFocused || !shownMessage) return;
    return () => {
      if (selectMessage(store.getState()) === shownMessage) store.dispatch(hideErrorMessage());
    };
  }, [isFocused, shownMessage, input]);
}
