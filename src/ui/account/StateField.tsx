import { useState } from 'react';
import { Keyboard } from 'react-native';

import { stateList } from '../../core/constants';
import { InputDropDown } from '../forms/InputDropDown';
import { StateListSheet } from '../forms/StateListSheet';
import { ScreenModal } from '../overlays/ScreenModal';
import { RestrictedStateModal } from './RestrictedStateModal';

interface StateFieldProps {
  /** Two-letter code. */
  state?: string;
  /** Codes and names of states where paid play is forbidden. */
  restrictedStates: readonly string[];
  disabled?: boolean;
  /** In points. Replaces the default height of the list. */
  listHeight?: number;
  onPick: (code: string) => void;
}

/** The state in which the user lives. Shows a message if paid play is forbidden there. */
export function StateField(props: StateFieldProps) {
  const { state, restrictedStates, disabled, onPick } = props;
  const [overlay, setOverlay] = useState<'list' | 'restriction'>();
  return (
    <>
      <InputDropDown
        stateList={stateList}
        defaultValue={state}
        label="Select your State"
        onPress={() => {
          if (disabled) return;
          Keyboard.dismiss();
          setOverlay('list');
        }}
      />
      <StateListSheet
        header="Select States"
        height={props.listHeight}
        selectedValue={state}
        stateList={stateList}
        isOpen={overlay === 'list'}
        onPick={({ value }) => {
          onPick(value);
          if (restrictedStates.includes(value)) setOverlay('restriction');
        }}
        // The list also closes after a choice. The message must stay open then.
        onClose={() => setOverlay((current) => (current === 'list' ? undefined : current))}
      />
      {overlay === 'restriction' && (
        <StateRestriction
          restrictedStates={restrictedStates}
          onClose={() => setOverlay(undefined)}
        />
      )}
    </>
  );
}

interface StateRestrictionProps {
  restrictedStates: readonly string[];
  onClose: () => void;
}

export const StateRestriction = ({ restrictedStates, onClose }: StateRestrictionProps) => (
  <ScreenModal onBack={onClose}>
    <RestrictedStateModal
      buttonLabel="Okay"
      restrictedStates={restrictedStates}
      confirmAction={onClose}
    />
  </ScreenModal>
);
