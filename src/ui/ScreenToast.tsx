import { useContext } from 'react';
import { useSelector } from 'react-redux';

import { hideErrorMessage } from '../api/common';
import { store, type RootState } from '../core/store';
import { NavigationContext, useScreenFocus } from '../shell/NavigationService';
import type { SwitchTab } from './leagueOffer';
import { ToastMessage } from './ToastMessage';

interface ScreenToastProps {
  /** Shows it on a covered screen, too. */
  always?: boolean;
  sameMatchSwitchTab?: SwitchTab;
}

const hide = () => store.dispatch(hideErrorMessage());

/** The app's toast, while there is one and the screen around has the focus. */
export function ScreenToast({ always, sameMatchSwitchTab }: ScreenToastProps) {
  const navigation = useContext(NavigationContext) ?? undefined;
  const isFocused = useScreenFocus();
  const message = useSelector(({ commonReducer }: RootState) =>
    commonReducer.showErrorMessage ? commonReducer.errorMessage : null,
  );
  if (!message || !(isFocused || always)) return null;
  return (
    <ToastMessage
      {...message}
      navigation={navigation}
      hideErrorMessage={hide}
      sameMatchSwitchTab={sameMatchSwitchTab}
    />
  );
}
