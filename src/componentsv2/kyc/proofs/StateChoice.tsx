import type { Dispatch, SetStateAction } from 'react';
import { Keyboard } from 'react-native';

import { stateList } from '../../../core/constants';
import { InputDropDown } from '../../../ui/InputDropDown';
import { RestrictedStateModal } from '../../../ui/RestrictedStateModal';
import { ScreenModal } from '../../../ui/ScreenModal';
import { StateListSheet } from '../../../ui/StateListSheet';

/** What lies over the form: the list, or that nobody may play for money there. */
export type StateCover = 'states' | 'barred' | undefined;

interface StateChoiceProps {
  /** Two-letter code. */
  state: string;
  /** States where nobody may play for money, by code and by name. */
  restrictedStates: readonly string[];
  cover: StateCover;
  setCover: Dispatch<SetStateAction<StateCover>>;
  onPick: (code: string) => void;
  /** The state is known already, so there is no field for it. */
  isHidden?: boolean;
  disabled?: boolean;
}

/** The field for a state, and what opens over it. */
export function StateChoice(props: StateChoiceProps) {
  const { state, restrictedStates, cover, setCover, onPick, isHidden, disabled } = props;
  const close = () => setCover(undefined);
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
            setCover('states');
          }}
        />
      )}
      <StateListSheet
        header="Select States"
        selectedValue={state}
        stateList={stateList}
        isOpen={cover === 'states'}
        onPick={({ value }) => onPick(value)}
        onClose={() => setCover((now) => (now === 'states' ? undefined : now))}
      />
      {cover === 'barred' && (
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
