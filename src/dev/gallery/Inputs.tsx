import { useState } from 'react';

import { stateList } from '../../core/constants';
import {
  Button,
  Checkbox,
  DropDownPicker,
  InputBox,
  InputDropDown,
  OTPTextView,
  Radiobutton,
  TextView,
  ToggleButton,
} from '../../ui/UiKit';
import { Sample, Section } from './Section';

const fields = [
  { type: 'text', label: 'Name' },
  { type: 'password', label: 'Password' },
  { type: 'clear', label: 'Referral code' },
  { type: 'paste', label: 'League code' },
  { type: 'search', label: 'Find a rival', apiCheck: true },
  { type: 'team_name', label: 'Team name', teamNameCheck: true },
  { type: 'promo', label: 'Promo code', showClearButton: true },
  { type: 'text', label: 'No entry', disabled: true },
];

export function Inputs() {
  const [isOn, setOn] = useState(false);
  const [texts, setTexts] = useState<Record<string, string>>({ Password: 'secret' });
  const [hasCode, showCode] = useState(false);
  const [state, setState] = useState('KA');
  const store = (text: string, name: string) => setTexts({ ...texts, [name]: text });

  return (
    <Section title="Inputs">
      <Sample name="InputBox">
        {fields.map((field) => (
          <InputBox
            key={field.label}
            {...field}
            name={field.label}
            value={texts[field.label] ?? ''}
            onChange={store}
          />
        ))}
        <InputBox
          type="mobile"
          label="Mobile number"
          value="12345"
          showValidationError
          validationError="Enter a valid mobile number"
        />
        <InputBox type="ifsc" label="IFSC" value="HDFC0000053" ifscMessage="HDFC Bank, Bengaluru" />
      </Sample>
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
      </Sample>
      <Sample name="Checkbox">
        <Checkbox label="I am 18 years or older" active={isOn} onChange={setOn} />
        <Checkbox label="I agree to the terms" active={false} isError />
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
      <Sample name="OTPTextView">
        {/* It takes the focus, and the page would open here. */}
        {hasCode ? (
          <OTPTextView verifyOTPClick={() => showCode(false)} />
        ) : (
          <Button quaternary sm borderRadius={4} onPress={() => showCode(true)}>
            <TextView>Enter a code</TextView>
          </Button>
        )}
      </Sample>
    </Section>
  );
}
