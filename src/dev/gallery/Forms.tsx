/*
 * Renders the gallery section for text inputs, checkboxes and the code entry. Field and LinkField
 * wrap an InputBox with state of their own, so their samples can be edited. The two tables of
 * props below are mapped straight to InputBox with fixed values and no change handler, which pins
 * those samples to one state. The state in Forms serves the checkboxes and the code entry.
 */
import { useState, type ComponentProps } from 'react';

import { clipboard } from '../../platform/clipboard';
import { Button, Checkbox, InputBox, OTPTextView, TextView } from '../../ui/UiKit';
import { Sample, Section } from './Section';

/**
 * Taken from the component itself, so the tables below stop compiling when a prop of InputBox
 * changes its name or type.
 */
type Props = ComponentProps<typeof InputBox>;

/**
 * Spread into the live field and into two of the fixed samples, so all three pass the same texts.
 */
const mobile = {
  emptyError: 'Please enter your mobile number',
  validationError: 'Please enter a valid mobile number',
};
const size = {
  emptyError: 'Enter a number',
  validationError: 'At most 100 can join',
};
/**
 * Rendered with showValidationError set from the start, without waiting for an edit. The label is
 * also the React key, so two entries must not share one.
 */
const withErrors: Props[] = [
  { type: 'mobile', label: 'Mobile number', value: '5123', ...mobile },
  { type: 'mobile', label: 'Mobile number, empty', value: '', ...mobile },
  { type: 'text', label: 'Name on PAN Card', value: '', emptyError: 'PAN Name cannot be empty' },
  {
    type: 'team_name',
    label: 'Enter your nick name',
    value: 'Asha XI',
    validationError:
      'Username should not contain spaces or special characters, and it has to be at least 4 characters long.',
  },
];

/**
 * Keyed by label like the table above, but rendered without showValidationError.
 */
const withAdornment: Props[] = [
  { type: 'bank', label: 'Account number', value: '123456789012' },
  { type: 'search', label: 'League Code', value: 'ABCD1234', apiCheck: true },
  { type: 'team_name', label: 'Enter your nick name', value: 'AshaXI', teamNameCheck: true },
  { type: 'promo', label: 'Promo code', value: 'CRICKET50', showClearButton: true },
  {
    type: 'ifsc',
    label: 'IFSC',
    value: 'HDFC0000053',
    teamNameCheck: true,
    ifscMessage: 'HDFC Bank, Koramangala, Bengaluru',
  },
  { type: 'text', label: 'Not editable', value: 'Asha', disabled: true },
];

/** Keeps the text, as a screen would, and shows an error after editing. */
function Field(props: Props) {
  // The value prop only seeds the state. Later changes of that prop are ignored, because
  // value={text} comes after the spread and overrides it.
  const [text, setText] = useState(props.value ?? '');
  // Raised only on blur. Someone who types "5", "51" and so on sees no error until the field loses
  // focus.
  const [hasError, setHasError] = useState(false);
  return (
    <InputBox
      {...props}
      value={text}
      onChange={(next, _, isError) => {
        setText(next);
        // An edit can clear the error but not raise it. After a blur with an error, the message
        // stays while the text is still invalid and goes at the first valid change.
        if (!isError) setHasError(false);
      }}
      onBlur={(_, __, isError) => setHasError(isError)}
      showValidationError={hasError}
    />
  );
}

function LinkField() {
  // Also decides the type of the input: an empty link offers "paste", any other text offers
  // "clear".
  const [link, setLink] = useState('');
  // Only the paste branch waits, for the clipboard; clearing sets the empty text at once. The
  // caller discards the promise with void, since the callback has no use for it.
  const act = async (action: 'clear' | 'paste') =>
    setLink(action === 'paste' ? await clipboard.getText() : '');
  return (
    <InputBox
      type={link ? 'clear' : 'paste'}
      label="Enter URL"
      value={link}
      onChange={setLink}
      callback={(action) => void act(action)}
    />
  );
}

export function Forms() {
  // Shared by both checkboxes, so ticking one ticks the other, and the second loses its error at
  // the same moment.
  const [isAdult, setAdult] = useState(false);
  // Goes from false to true and is not set back here, so the code entry stays until the section
  // unmounts.
  const [isTyping, setTyping] = useState(false);
  // Only the length is checked: "123" still shows "Four digits", while "1234" shows "Verified
  // 1234".
  const [code, setCode] = useState('');

  return (
    <Section title="Forms">
      <Sample name="InputBox, checked at the end of editing">
        <Field type="mobile" label="Enter mobile number" {...mobile} />
        <Field type="password" label="Enter password in 5+ characters" value="secret" min={6} />
        <LinkField />
        <Field type="number" isNumber max={100} label="How many may join? (2 to 100)" {...size} />
        <Field showSearchIcon label="Search for a rival by the name of the squad or the number" />
        <Field showMultiLine label="Tell us more" validationError="Write a few words" />
      </Sample>
      <Sample name="Three in a row" row>
        {(['date', 'month', 'year'] as const).map((type) => (
          <InputBox
            key={type}
            type={type}
            label={{ date: 'DD', month: 'MM', year: 'YYYY' }[type]}
            keyboardType="numeric"
            style={{ flex: 1 }}
          />
        ))}
      </Sample>
      <Sample name="With an error">
        {withErrors.map((field) => (
          <InputBox key={field.label} {...field} showValidationError />
        ))}
      </Sample>
      <Sample name="With their marks">
        {withAdornment.map((field) => (
          <InputBox key={field.label} {...field} />
        ))}
      </Sample>
      <Sample name="Checkbox">
        <Checkbox label="Show my squads" active={isAdult} onChange={setAdult} />
        <Checkbox
          label="I am 18+ years old & not part of Andhra Pradesh, Assam, Odissa,Sikkim, Nagaland or Telangana and agree to Terms & Conditions"
          active={isAdult}
          onChange={setAdult}
          isError={!isAdult}
        />
      </Sample>
      <Sample name="OTPTextView">
        {/* Mounted on request, since it takes the focus and would scroll the page to it. */}
        {isTyping ? (
          <OTPTextView handleTextChange={setCode} verifyOTPClick={() => undefined} />
        ) : (
          <Button quaternary sm borderRadius={4} onPress={() => setTyping(true)}>
            <TextView>Enter a code</TextView>
          </Button>
        )}
        <TextView extraSmallLight>
          {code.length === 4 ? `Verified ${code}` : 'Four digits'}
        </TextView>
      </Sample>
    </Section>
  );
}
