import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { hideErrorMessage } from '../../../api/common';
import { store, type RootState } from '../../../core/store';

const message = ({ commonReducer }: RootState) =>
  commonReducer.showErrorMessage ? commonReducer.errorMessage : null;

/** What a step has said is over with it: "This code is wrong" has no place on the next one, nor over another code. */
export function useDismissOwnToasts(isFocused: boolean, about?: string): void {
  const said = useSelector(message);
  useEffect(() => {
    if (!isFocused || !said) return;
    return () => {
      if (message(store.getState()) === said) store.dispatch(hideErrorMessage());
    };
  }, [isFocused, said, about]);
}
