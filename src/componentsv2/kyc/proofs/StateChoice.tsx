import type { Dispatch, SetStateAction } from 'react';
import { Keyboard } from 'react-native';

import { stateList } from '../../../core/constants';
import { InputDropDown } from '../../../ui/InputDropDown';
import { RestrictedStateModal } from '../../../ui/RestrictedStateModal';
import { ScreenModal } from '../../../ui/ScreenModal';
import { StateListSheet } from '../../../ui/StateListSheet';

/** What lies over the form: the list, or that nobody may play for money there. */
export type StateOverlay = 'states' | 'barred' | undefined;

interface StateChoiceProps {
  /** Two-letter code. */
  state: string;
  /** States where nobody may play for money, by code and by name. */
  restrictedStates: readonly string[];
  overlay: StateOverlay;
  setOverlay: Dispatch<SetStateAction<StateOverlay>>;
  onPick: (code: string) => void;
  /** The state is known already, so there is no field for it. */
  isHidden?: boolean;
  disabled?: boolean;
}

/** The field for a state, and what opens over it. */
export function StateChoice(props: StateChoiceProps) {
  const { state, restrictedStates, overlay, setOverlay, onPick, isHidden, disabled } = props;
  const close = () => setOverlay(undefined);
  return (
    <>
      {!isHidden && (
        <InputDropDown
          stateList={stateList}
          defaultValue={state}
          label="Select your State"
          onPress={() => {
            if (disabled) return;
            Keyboard.dismiss();
            setOverlay('states');
          }}
        />
      )}
      <StateListSheet
        header="Select States"
        selectedValue={state}
        stateList={stateList}
        isOpen={overlay === 'states'}
        onPick={({ value }) => onPick(value)}
        onClose={() => setOverlay((now) => (now === 'states' ? undefined : now))}
      />
      {overlay === 'barred' && (
        <ScreenModal onBack={close}>
          <RestrictedStateModal
            buttonLabel="Okay"
            restrictedStates={restrictedStates}
            confirmAction={close}
          />
        </ScreenModal>
      )}
    </>
  );
}
