import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { AadharWarnCard } from '../../ui/AadharWarnCard';
import { InputBox } from '../../ui/InputBox';
import { palette } from '../../ui/palette';
import { TextView } from '../../ui/TextView';
import { useEnsureLoaded } from '../../ui/useEnsureLoaded';
import { canSubmitName, getNameError } from './privateleague/privateLeague';
import { PrivateLeagueScreen } from './privateleague/PrivateLeagueScreen';

/** Lower than this, the picture makes way for the field. */
const ROOM_FOR_PICTURE = 400;

/** The first step to a private league: what it is called. */
export function PrivateLeagueName(props: LeagueScreenProps<Routes['PrivateLeagueName']>) {
  const { navigation, actions, commonReducer, leaguesReducer } = props;
  const { matchId } = navigation.state.params ?? {};
  const [name, setName] = useState('');
  const [isChecked, setChecked] = useState(false);
  const [isLow, setLow] = useState(palette.windowHeight < ROOM_FOR_PICTURE);
  const error = getNameError(name);

  const begin = useEffectEvent(() => void actions.getWallet());
  useEffect(() => begin(), []);
  // The last step offers what is in it.
  const { getPrivateLeagueBreakup: breakups } = leaguesReducer;
  useEnsureLoaded(!!breakups, () => actions.getPrivateLeagueBreakup());

  const change = (text: string) => {
    setName(text);
    setChecked(true);
  };
  const submit = () => {
    setChecked(true);
    if (!error) navigation.navigate('SelectPrivateLeague', { matchId, leagueName: name });
  };

  return (
    <PrivateLeagueScreen
      step={1}
      matchId={matchId}
      hasInput={!!name.trim()}
      label="NEXT"
      disabled={!canSubmitName(name)}
      onNext={submit}
      notice={
        !isLow && (
          <AadharWarnCard
            isDocked
            shakeAnimation={commonReducer.shakeAnimation}
            actions={actions}
          />
        )
      }
      onLayout={({ nativeEvent }) => setLow(nativeEvent.layout.height < ROOM_FOR_PICTURE)}
    >
      {!isLow && (
        <Image source={require('../../imagesv2/privateleagues/name.svg')} style={styles.picture} />
      )}
      <TextView h1 align="center" mb={isLow ? 12 : 24} accessibilityRole="header">
        What is your League should {'\n'} be called as?
      </TextView>
      <InputBox
        name="leagueName"
        label="Your League Name"
        max={15}
        value={name}
        onChange={change}
        onBlur={change}
        onSubmitEditing={submit}
        showValidationError={isChecked}
        validationError={error}
      />
    </PrivateLeagueScreen>
  );
}

const styles = StyleSheet.create({
  picture: { width: 200, height: 152, alignSelf: 'center', marginVertical: 16 },
});
