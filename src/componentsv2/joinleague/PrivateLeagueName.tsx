import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { AadharWarnCard } from '../../ui/account/AadharWarnCard';
import { InputBox } from '../../ui/forms/InputBox';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { canSubmitName, getNameError } from './privateleague/privateLeague';
import { PrivateLeagueScreen } from './privateleague/PrivateLeagueScreen';

/** In points. With less height, such as above the keyboard, the image is hidden. */
const MIN_HEIGHT_FOR_IMAGE = 400;

export function PrivateLeagueName(props: LeagueScreenProps<Routes['PrivateLeagueName']>) {
  const { navigation, actions, commonReducer, leaguesReducer } = props;
  const { matchId } = navigation.state.params ?? {};
  const [name, setName] = useState('');
  const [isErrorShown, setErrorShown] = useState(false);
  const [isCompact, setCompact] = useState(palette.windowHeight < MIN_HEIGHT_FOR_IMAGE);
  const error = getNameError(name);

  const loadWallet = useEffectEvent(() => void actions.getWallet());
  useEffect(() => loadWallet(), []);
  // Loaded early for the last step, `CreatePrivateLeague`.
  const { getPrivateLeagueBreakup: breakups } = leaguesReducer;
  useEnsureLoaded(!!breakups, () => actions.getPrivateLeagueBreakup());

  const changeName = (text: string) => {
    setName(text);
    setErrorShown(true);
  };
  const submit = () => {
    setErrorShown(true);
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
        !isCompact && (
          <AadharWarnCard
            isDocked
            shakeAnimation={commonReducer.shakeAnimation}
            actions={actions}
          />
        )
      }
      onLayout={({ nativeEvent }) => setCompact(nativeEvent.layout.height < MIN_HEIGHT_FOR_IMAGE)}
    >
      {!isCompact && (
        <Image source={require('../../imagesv2/privateleagues/name.svg')} style={styles.picture} />
      )}
      <TextView h1 align="center" mb={isCompact ? 12 : 24} accessibilityRole="header">
        What is your League should {'\n'} be called as?
      </TextView>
      <InputBox
        name="leagueName"
        label="Your League Name"
        max={15}
        value={name}
        onChange={changeName}
        onBlur={changeName}
        onSubmitEditing={submit}
        showValidationError={isErrorShown}
        validationError={error}
      />
    </PrivateLeagueScreen>
  );
}

const styles = StyleSheet.create({
  picture: { width: 200, height: 152, alignSelf: 'center', marginVertical: 16 },
});
