import { useState } from 'react';

import { Icon, IconButton, Button, TextView } from '../../ui/UiKit';
import { icons } from '../../ui/icons';
import { palette } from '../../ui/palette';
import { Sample, Section } from './Section';

const looks = [
  { name: 'primary', look: { primary: true, borderRadius: 4 } },
  { name: 'secondary', look: { secondary: true, borderRadius: 4 } },
  { name: 'tertiary', look: { tertiary: true } },
  { name: 'quaternary', look: { quaternary: true, borderRadius: 4 } },
] as const;

export function Buttons() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);

  return (
    <Section title="Buttons">
      {looks.map(({ name, look }) => {
        const label =
          name === 'secondary' || name === 'tertiary' ? { btnDark: true } : { btnLight: true };
        return (
          <Sample key={name} name={name}>
            <Button {...look} onPress={press}>
              <TextView {...label}>Join league</TextView>
            </Button>
            <Button {...look} sm>
              <TextView {...label}>Small</TextView>
            </Button>
            <Button {...look} disabled>
              <TextView {...label}>Disabled</TextView>
            </Button>
            <Button {...look} loading>
              <TextView {...label}>Loading</TextView>
            </Button>
            <Button {...look} shimmerAnimation>
              <TextView {...label}>Light sweep</TextView>
            </Button>
          </Sample>
        );
      })}
      <Sample name="Answers while disabled; one press in 1.2 seconds">
        <Button
          primary
          disabled
          disabledWithFeedBack
          disabledToastTitle="Invalid Request"
          disabledToastBody="Enter a valid mobile number"
        >
          <TextView btnLight>Next</TextView>
        </Button>
        <Button primary enablethrottle onPress={press}>
          <TextView btnLight>Pressed {presses} times</TextView>
        </Button>
      </Sample>
      <Sample name="Two lines">
        <Button primary width={240} borderRadius={25}>
          <TextView btnLight>Create a squad and join the league</TextView>
        </Button>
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
        <Button primary chat>
          <TextView btnLight>Accept challenge</TextView>
        </Button>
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
