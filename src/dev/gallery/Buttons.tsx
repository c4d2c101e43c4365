import { useState } from 'react';

import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { Icon, IconButton, Button, TextView } from '../../ui/UiKit';
import { Sample, Section } from './Section';

const variants = [
  { name: 'primary', look: { primary: true } },
  { name: 'secondary', look: { secondary: true } },
  { name: 'tertiary', look: { tertiary: true } },
  { name: 'quaternary', look: { quaternary: true } },
] as const;

export function Buttons() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);

  return (
    <Section title="Buttons">
      {variants.map(({ name, look: variant }) => (
        <Sample key={name} name={name}>
          <Button {...variant} label="Join league" onPress={press} />
          <Button {...variant} sm label="Small" />
          <Button {...variant} disabled label="Disabled" />
          <Button {...variant} loading label="Loading" />
          <Button {...variant} shimmerAnimation label="Light sweep" />
        </Sample>
      ))}
      <Sample name="Answers while disabled; one press in 1.2 seconds">
        <Button
          primary
          disabled
          disabledWithFeedBack
          disabledToastTitle="Invalid Request"
          disabledToastBody="Enter a valid mobile number"
          label="Next"
        />
        <Button primary enablethrottle label={`Pressed ${presses} times`} onPress={press} />
      </Sample>
      <Sample name="Two lines">
        <Button primary width={240} label="Create a squad and join the league" />
      </Sample>
      <Sample name="rounded, hyperlink, chat, no look" row>
        <Button rounded accessibilityLabel="Edit">
          <Icon name={icons.edit} width={24} height={24} fillColor={palette.primary} />
        </Button>
        <Button rounded width={38} height={38} disabled accessibilityLabel="Edit">
          <Icon name={icons.edit} width={20} height={20} fillColor={palette.primary} />
        </Button>
        <Button hyperlink>
          <TextView underline>Change number</TextView>
        </Button>
        <Button hyperlink disabled>
          <TextView underline>Change number</TextView>
        </Button>
        <Button>
          <TextView>No</TextView>
        </Button>
        <Button primary chat label="Accept challenge" />
      </Sample>
      <Sample name="IconButton" row>
        <IconButton width={44} height={44} accessibilityLabel="Back" onPress={press}>
          <Icon name={icons.back} />
        </IconButton>
        <IconButton
          width={44}
          height={44}
          bgColor={palette.lightforeground}
          style={{ borderRadius: 22 }}
          accessibilityLabel="Close"
          onPress={press}
        >
          <Icon name={icons.close} width={20} height={20} />
        </IconButton>
      </Sample>
    </Section>
  );
}
