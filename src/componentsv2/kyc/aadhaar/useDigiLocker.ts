import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { ProfileResult } from '../../../api/profile';
import { wait } from '../../../core/async/wait';
import { sameId } from '../../../core/records/id';
import type { UserData } from '../../../core/records/user';
import { store, type RootState } from '../../../core/store';

/** In ms. The server needs this long to receive the result from DigiLocker. */
const PROFILE_DELAY = 2000;
/** How often the profile is requested if the server does not respond. */
const PROFILE_ATTEMPTS = 3;

/** Returns the user with the result of the check. After a failed request, tries again. */
async function loadResult({ getProfile }: Actions): Promise<UserData | undefined> {
  for (let attempt = 1; ; attempt++) {
    await wait(PROFILE_DELAY);
    const response = await new Promise<ProfileResult | undefined>(
      (resolve) => void getProfile(resolve),
    );
    const hasFailed = !response || ('status' in response && Number(response.status) >= 500);
    if (!hasFailed || attempt === PROFILE_ATTEMPTS) return response as UserData | undefined;
  }
}

/**
 * The identity check on the web page of DigiLocker. `uri` is undefined while the page is closed.
 * `onResult` gets the reloaded profile.
 */
export function useDigiLocker(
  { id }: UserData,
  actions: Actions,
  onResult: (user?: UserData) => void,
) {
  const page = useSelector((state: RootState) => state.kycReducer.aadhaar);
  const [isFinishing, setFinishing] = useState(false);

  const finish = async () => {
    actions.resetAadhaarStateAction();
    setFinishing(true);
    const user = await loadResult(actions);
    setFinishing(false);
    onResult(user);
  };

  return {
    // The page may belong to the previously signed-in user.
    uri: page.success && sameId(page.userId, id) ? page.uri : undefined,
    isOpening: page.initiate,
    isFinishing,
    handleNavigation: (address: string) => {
      // The web view may report the last address again after the page is closed.
      const isOpen = store.getState().kycReducer.aadhaar.success;
      if (isOpen && address.includes('callback')) void finish();
    },
  };
}
