import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { isPlaystoreBuild } from '../../core/config';
import { isClearedByAadhaar } from '../../core/money/paidPlay';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { AadharWarnCard } from '../../ui/account/AadharWarnCard';
import { TextView } from '../../ui/TextView';
import { LeagueKindCard } from './privateleague/LeagueKindCard';
import { checkCashAllowed, type PrivateLeagueKind } from './privateleague/privateLeague';
import { PrivateLeagueScreen } from './privateleague/PrivateLeagueScreen';

export function SelectPrivateLeague(props: LeagueScreenProps<Routes['SelectPrivateLeague']>) {
  const { navigation, actions, commonReducer, userReducer } = props;
  const { matchId, leagueName } = navigation.state.params ?? {};
  const isCleared = isClearedByAadhaar(userReducer);
  const [kind, setKind] = useState<PrivateLeagueKind>(isCleared ? 'UnLimited' : 'Practice');

  const loadLeagues = useEffectEvent(() => {
    if (matchId !== undefined) void actions.getLeaguesInfoForAMatch('1', matchId);
  });
  useEffect(() => loadLeagues(), []);

  const chooseCash = () => {
    const decision = checkCashAllowed(userReducer);
    if (decision === 'profile') navigation.navigate('QuickCheck');
    else if (decision === 'aadhaar') actions.updateAadhaarShakeAnimation(1);
    else setKind('UnLimited');
  };
  const openNextStep = () =>
    navigation.navigate('PickPrivateLeagueSquad', { matchId, selectedLeague: kind, leagueName });

  return (
    <PrivateLeagueScreen
      step={2}
      matchId={matchId}
      label="NEXT"
      onNext={openNextStep}
      notice={
        <AadharWarnCard isDocked shakeAnimation={commonReducer.shakeAnimation} actions={actions} />
      }
    >
      <TextView h1 align="center" mt={8} mb={24} accessibilityRole="header" style={styles.question}>
        For what you want to create private league?
      </TextView>
      <LeagueKindCard
        title="For Cash"
        description="Never gets cancelled. Need min 2 entries"
        image={require('../../imagesv2/privateleagues/unlimited.svg')}
        imageSize={{ width: 209, height: 82 }}
        isChosen={kind === 'UnLimited'}
        isDimmed={isPlaystoreBuild && !isCleared}
        onPress={chooseCash}
      />
      <LeagueKindCard
        title="For Free"
        description="No winnings, just practice league."
        image={require('../../imagesv2/privateleagues/practice.svg')}
        imageSize={{ width: 93, height: 66 }}
        isChosen={kind === 'Practice'}
        onPress={() => setKind('Practice')}
      />
    </PrivateLeagueScreen>
  );
}

const styles = StyleSheet.create({
  question: { paddingHorizontal: 16 },
});
