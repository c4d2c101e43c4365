import { useState } from 'react';

import { callAllEvents } from '../../core/analytics';
import { stateList } from '../../core/constants';
import type { AuthScreenProps } from '../../shell/wrappers';
import { RestrictedStateModal } from '../../ui/account/RestrictedStateModal';
import { Button } from '../../ui/Button';
import { InputDropDown } from '../../ui/forms/InputDropDown';
import { StateListSheet } from '../../ui/forms/StateListSheet';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { ScreenModal } from '../../ui/overlays/ScreenModal';
import { palette } from '../../ui/theme/palette';
import { leaveSignUp } from './step/leaveSignUp';
import { SignInStep } from './step/SignInStep';

/** Playing for money is illegal in some states. */
export function SelectState({ actions, navigation, userReducer }: AuthScreenProps) {
  const [selectedState, setSelectedState] = useState('');
  const [isWarned, setWarned] = useState(false);
  const [stateOpen, setStateOpen] = useState(false);
  const [loading, setLoading] = useState(false);
  const [ifFocused] = useIfFocused(selectedState);
  const { restricted_states } = userReducer.restrictedStates;
  const isRestricted = (state: string) => restricted_states.includes(state);

  const pick = (state: string) => {
    setSelectedState(state);
    setWarned(isRestricted(state));
  };
  const submit = async () => {
    callAllEvents('select_state', false, { State: selectedState });
    setLoading(true);
    const { mobile_number = '' } = userReducer.userData;
    await actions.verifyState(selectedState, mobile_number, ifFocused(navigation.navigate));
    setLoading(false);
  };

  return (
    <>
      <SignInStep
        color="#1A89C8"
        picture={require('../../imagesv2/authentication/select_state.svg')}
        title="Select your Planet"
        subtitle="Kidding! Select the state you belong to"
        onLogout={() => leaveSignUp(navigation, actions)}
        disablesBackButton
        action={
          <Button
            tertiary
            label="NEXT"
            loading={loading}
            disabled={!selectedState || isRestricted(selectedState)}
            onPress={() => void submit()}
          />
        }
      >
        <InputDropDown
          stateList={stateList}
          defaultValue={selectedState}
          label="Select your State"
          color={palette.ink}
          onPress={() => setStateOpen(true)}
        />
      </SignInStep>
      {isWarned && (
        <ScreenModal onBack={() => setWarned(false)}>
          <RestrictedStateModal
            buttonLabel="Okay"
            restrictedStates={restricted_states}
            confirmAction={() => {
              callAllEvents('illegal_state', false, { State: selectedState });
              setWarned(false);
            }}
          />
        </ScreenModal>
      )}
      <StateListSheet
        header="Select States"
        selectedValue={selectedState}
        stateList={stateList}
        isOpen={stateOpen}
        onPick={({ value }) => pick(value)}
        onClose={() => setStateOpen(false)}
      />
    </>
  );
}
