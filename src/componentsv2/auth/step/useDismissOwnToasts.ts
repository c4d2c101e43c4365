import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { hideErrorMessage } from '../../../api/common';
import { store, type RootState } from '../../../core/store';

const selectMessage = ({ commonReducer }: RootState) =>
  commonReducer.showErrorMessage ? commonReducer.errorMessage : null;

/** What a step has said is over with it: "This code is wrong" has no place on the next one, nor over another code. */
export function useDismissOwnToasts(isFocused: boolean, input?: string): void {
  const shownMessage = useSelector(selectMessage);
  useEffect(() => {
    if (!isFocused || !shownMessage) return;
    return () => {
      if (selectMessage(store.getState()) === shownMessage) store.dispatch(hideErrorMessage());
    };
  }, [isFocused, shownMessage, input]);
}
