import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { RestrictedStateModal } from '../../../../ui/account/RestrictedStateModal';
import { FullScreenModal } from '../../../../ui/overlays/FullScreenModal';
import { onRestrictedStateNotice } from '../gates/restrictedStateNotice';

/** Explains why users from restricted states can't join, after a tap on a league. */
export function RestrictedStateNotice() {
  const [isOpen, setOpen] = useState(false);
  const { restricted_states: states } = useSelector(
    (state: RootState) => state.userReducer.restrictedStates,
  );
  useEffect(() => onRestrictedStateNotice(setOpen), []);
  return (
    isOpen && (
      <FullScreenModal transparent>
        <RestrictedStateModal
          restrictedStates={states}
          buttonLabel="Okay"
          confirmAction={() => setOpen(false)}
        />
      </FullScreenModal>
    )
  );
}
