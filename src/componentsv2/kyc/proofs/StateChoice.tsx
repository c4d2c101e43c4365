import type { Dispatch, SetStateAction } from 'react';
import { Keyboard } from 'react-native';

import { stateList } from '../../../core/constants';
import { RestrictedStateModal } from '../../../ui/account/RestrictedStateModal';
import { InputDropDown } from '../../../ui/forms/InputDropDown';
import { StateListSheet } from '../../../ui/forms/StateListSheet';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';

/** The list of states, or the message that paid play is forbidden in the selected one. */
export type StateOverlay = 'states' | 'barred' | undefined;

interface StateChoiceProps {
  /** Two-letter code. */
  state: string;
  /** Codes and names of states where paid play is forbidden. */
  restrictedStates: readonly string[];
  overlay: StateOverlay;
  setOverlay: Dispatch<SetStateAction<StateOverlay>>;
  onPick: (code: string) => void;
  /** Hides the field, but not the overlay. */
  isHidden?: boolean;
  disabled?: boolean;
}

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
        onClose={() => setOverlay((current) => (current === 'states' ? undefined : current))}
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
