/*
 * Shows the dropdowns, radio buttons and toggles with live state. One boolean drives all radio
 * buttons and both toggles, so a press on any of them moves the others too. The first two
 * dropdowns get no state from here, while the picker reports its choice back.
 */
import { useState } from 'react';

import { stateList } from '../../core/constants';
import { DropDownPicker, InputDropDown, Radiobutton, ToggleButton } from '../../ui/UiKit';
import { Sample, Section } from './Section';

export function Inputs() {
  // False at first, so "Private" and the long label are active, "Public" is not, and the first
  // toggle gets tab 1. Choosing "Private" reports true, which is negated to keep this false.
  const [isOn, setOn] = useState(false);
  // A value from stateList, not a label: onChangeItem takes the value out of the chosen item, and
  // it goes back in as defaultValue.
  const [state, setState] = useState('KA');

  return (
    <Section title="Inputs">
      <Sample name="InputDropDown">
        <InputDropDown stateList={stateList} label="Select your State" />
        <InputDropDown stateList={stateList} label="Select your State" defaultValue="KA" />
      </Sample>
      <Sample name="DropDownPicker">
        <DropDownPicker
          items={stateList}
          placeholder="Select a Leaderboard"
          defaultValue={state}
          onChangeItem={({ value }) => setState(value)}
        />
      </Sample>
      <Sample name="Radiobutton" row>
        <Radiobutton label="Public" active={isOn} onChange={setOn} />
        <Radiobutton label="Private" active={!isOn} onChange={(active) => setOn(!active)} />
        <Radiobutton
          label="Only people who have the code of the league, and those whom they invite"
          active={!isOn}
          onChange={(active) => setOn(!active)}
        />
      </Sample>
      <Sample name="ToggleButton" row>
        <ToggleButton
          accessibilityLabel="Rival requests"
          selectedTab={isOn ? 2 : 1}
          tabChange={() => setOn(!isOn)}
        />
        <ToggleButton
          accessibilityLabel="Private league"
          from="private"
          selectedTab={isOn}
          tabChange={() => setOn(!isOn)}
        />
      </Sample>
    </Section>
  );
}
