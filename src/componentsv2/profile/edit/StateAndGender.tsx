import { useState } from 'react';

import { stateList } from '../../../core/constants';
import { RestrictedStateModal } from '../../../ui/account/RestrictedStateModal';
import { InputDropDown } from '../../../ui/forms/InputDropDown';
import { StateListSheet } from '../../../ui/forms/StateListSheet';
import { useInsets } from '../../../ui/hooks/useInsets';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { genders } from './profileForm';
import type { ProfileFormState } from './useProfileForm';

interface StateAndGenderProps {
  form: ProfileFormState;
  restrictedStates: readonly string[];
}

/** The fields that the user selects from a list. */
export function StateAndGender({ form, restrictedStates }: StateAndGenderProps) {
  const { values, change } = form;
  const { bottom } = useInsets();
  const [overlay, setOverlay] = useState<'states' | 'genders' | 'barred'>();
  const close = () => setOverlay(undefined);
  // A list also closes itself after a choice. The notice about the state must stay open then.
  const closeList = () => setOverlay((open) => (open === 'barred' ? open : undefined));
  return (
    <>
      <InputDropDown
        stateList={stateList}
        defaultValue={values.state}
        label="Select your State"
        onPress={() => setOverlay('states')}
      />
      <InputDropDown
        stateList={genders}
        defaultValue={values.gender}
        label="Choose your Gender"
        onPress={() => setOverlay('genders')}
      />

      <StateListSheet
        header="Select States"
        height={480}
        selectedValue={values.state}
        stateList={stateList}
        isOpen={overlay === 'states'}
        onPick={({ value }) => {
          change('state', value, !value);
          setOverlay(restrictedStates.includes(value) ? 'barred' : undefined);
        }}
        onClose={closeList}
      />
      <StateListSheet
        header="Select Gender"
        height={192 + bottom}
        selectedValue={values.gender}
        stateList={genders}
        isOpen={overlay === 'genders'}
        onPick={({ value }) => change('gender', value)}
        onClose={closeList}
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
