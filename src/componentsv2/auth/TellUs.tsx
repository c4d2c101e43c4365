import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { sourceIcons } from '../../imagesv2/authentication/sourceIcons';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { InputBox } from '../../ui/forms/InputBox';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { Icon } from '../../ui/Icon';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { SignInStep } from './step/SignInStep';

const color = '#4E43B5';

const sources = [
  { label: 'Facebook', icon: sourceIcons.facebook },
  { label: 'Telegram', icon: sourceIcons.telegram },
  { label: 'Instagram', icon: sourceIcons.instagram },
  { label: 'Youtube', icon: sourceIcons.youtube },
  { label: 'Articles', icon: sourceIcons.articles },
  { label: 'Ads', icon: sourceIcons.ads },
  { label: 'Friends', icon: sourceIcons.friends },
];

export function TellUs({ actions, navigation, commonReducer }: AuthScreenProps) {
  const [acquisition_source, setSource] = useState('');
  const [heardFrom, setHeardFrom] = useState('');
  const [loading, setLoading] = useState(false);
  const isOther = acquisition_source === 'other';
  const source = isOther ? heardFrom : acquisition_source;
  const [ifFocused] = useIfFocused(source);

  const submit = () => {
    setLoading(true);
    const openNextStep = ifFocused(() =>
      navigation.navigate('ReferralCode', { transition: 'bottomTransition' }),
    );
    void actions.addAcquisitionSource({ acquisition_source: source }, ({ failed }) => {
      setLoading(false);
      if (!failed) openNextStep();
    });
  };

  return (
    <SignInStep
      color={color}
      picture={require('../../imagesv2/authentication/tell_us.svg')}
      title="Okay, tell us Who told you about Zorvani?"
      subtitle="We are like Fight Club, you know what we mean 😜"
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck()}
      scrollsToEnd={isOther}
      action={
        <Button
          tertiary
          label="NEXT"
          loading={loading}
          onPress={submit}
          disabled={!source}
          disabledWithFeedBack
          disabledToastTitle="Invalid Request"
          disabledToastBody="Please tell us who told you to proceed"
        />
      }
    >
      <View style={styles.chips}>
        {sources.map(({ label, icon }) => (
          <Chip
            key={label}
            label={label}
            icon={icon}
            isChosen={acquisition_source === label}
            onPress={() => setSource(label)}
          />
        ))}
        <Chip label="Other" isChosen={isOther} onPress={() => setSource('other')} />
      </View>
      {isOther && (
        <InputBox
          type="text"
          label="Type from where you head"
          max={50}
          autoFocus
          value={heardFrom}
          onChange={setHeardFrom}
          onBlur={setHeardFrom}
        />
      )}
    </SignInStep>
  );
}

interface ChipProps {
  label: string;
  icon?: string;
  isChosen: boolean;
  onPress: () => void;
}

const isNarrow = palette.windowWidth <= 400;
const iconSize = isNarrow ? 20 : 24;

function Chip({ label, icon, isChosen, onPress }: ChipProps) {
  const textColor = isChosen ? color : '#FFF';
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      hitSlop={3}
      onPress={onPress}
      style={[styles.chip, isChosen && styles.chosen]}
    >
      {icon && <Icon name={icon} width={iconSize} height={iconSize} fillColor={textColor} />}
      <TextView smallBold style={{ color: textColor }}>
        {label}
      </TextView>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    marginBottom: 16,
  },
  chip: {
    flexGrow: 1,
    flexBasis: '40%',
    height: isNarrow ? 38 : 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: '#FFF',
    borderRadius: 25,
    backgroundColor: color,
  },
  chosen: { backgroundColor: '#FFF' },
});
