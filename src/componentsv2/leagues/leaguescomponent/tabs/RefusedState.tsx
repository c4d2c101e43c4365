import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { FullScreenModal } from '../../../../ui/FullScreenModal';
import { RestrictedStateModal } from '../../../../ui/RestrictedStateModal';
import { onStateRefused } from '../gates/refusedState';

/** Explains why users from restricted states can't join, after a tap on a league. */
export function RefusedState() {
  const [isRefused, setRefused] = useState(false);
  const { restricted_states: states } = useSelector(
    (state: RootState) => state.userReducer.restrictedStates,
  );
  useEffect(() => onStateRefused(setRefused), []);
  return (
    isRefused && (
      <FullScreenModal transparent>
        <RestrictedStateModal
          restrictedStates={states}
          buttonLabel="Okay"
          confirmAction={() => setRefused(false)}
        />
      </FullScreenModal>
    )
  );
}
