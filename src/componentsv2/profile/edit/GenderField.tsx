import { useState } from 'react';

import { InputDropDown } from '../../../ui/forms/InputDropDown';
import { StateListSheet } from '../../../ui/forms/StateListSheet';
import { useInsets } from '../../../ui/hooks/useInsets';
import { genders } from './profileForm';

interface GenderFieldProps {
  gender?: string;
  onPick: (gender: string) => void;
}

export function GenderField({ gender, onPick }: GenderFieldProps) {
  const { bottom } = useInsets();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <InputDropDown
        stateList={genders}
        defaultValue={gender}
        label="Choose your Gender"
        onPress={() => setOpen(true)}
      />
      <StateListSheet
        header="Select Gender"
        height={192 + bottom}
        selectedValue={gender}
        stateList={genders}
        isOpen={isOpen}
        onPick={({ value }) => onPick(value)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
