import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { checkEarlierDeposits, warnOfUnbookedDeposit } from '../../api/deposits';
import { callAllEvents } from '../../core/analytics';
import { eventPrefix } from '../../core/matches/sports';
import { store } from '../../core/store';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Checkbox } from '../../ui/forms/Checkbox';
import { InputBox } from '../../ui/forms/InputBox';
import { SegmentedSwitch } from '../../ui/forms/SegmentedSwitch';
import { ToggleButton } from '../../ui/forms/ToggleButton';
import { useAfterRender } from '../../ui/hooks/useAfterRender';
import { usePending } from '../../ui/hooks/usePending';
import { TextView } from '../../ui/TextView';
import { Deposit } from './privateleague/deposit/Deposit';
import { FormBlock } from './privateleague/FormBlock';
import { LeagueSummary } from './privateleague/LeagueSummary';
import {
  buildLeagueRequest,
  canChooseBreakup,
  canChooseMultipleEntry,
  canCreate,
  canHaveMultipleWinners,
  getAmount,
  getAmountToDeposit,
  getBreakupChoices,
  getFeeError,
  getTeamsError,
  getTeamsLabel,
  isComplete,
} from './privateleague/privateLeague';
import { PrivateLeagueScreen } from './privateleague/PrivateLeagueScreen';
import { PrizeBreakupTable } from './privateleague/PrizeBreakupTable';
import { useCreateLeague } from './privateleague/useCreateLeague';
import { useLeagueForm } from './privateleague/useLeagueForm';

export function CreatePrivateLeague(props: LeagueScreenProps<Routes['CreatePrivateLeague']>) {
  const { navigation, actions, leaguesReducer, userReducer } = props;
  const { params = {} } = navigation.state;
  const { matchId = '', leagueName = '', selectedSquad, selectedLeague = 'UnLimited' } = params;
  const match = leaguesReducer.matchData[matchId];
  const breakups = leaguesReducer.getPrivateLeagueBreakup;
  const leagueForm = useLeagueForm(selectedLeague, breakups);
  const { form, breakupId } = leagueForm;
  const { fee, hasMultipleWinners } = form;
  const [allowsMultipleEntry, setMultipleEntry] = useState(true);
  const [isPublic, setPublic] = useState(true);
  const [isDepositing, setDepositing] = useState(false);

  const amountToDeposit = getAmountToDeposit(fee, userReducer.walletBalance);
  const [isCreating, create, ignoreFurtherTaps] = useCreateLeague(
    { actions, navigation, matchStatus: match?.matchStatus },
    buildLeagueRequest(form, {
      leagueName,
      matchId,
      selectedSquad,
      allowsMultipleEntry,
      isPublic,
      breakupId,
    }),
  );
  /** An earlier deposit may have arrived since the balance was loaded. */
  const [isCheckingWallet, addMoney] = usePending(async () => {
    const tappedAt = performance.now();
    await checkEarlierDeposits(actions.getWallet);
    const deposit_amount = getAmountToDeposit(fee, store.getState().userReducer.walletBalance);
    if (deposit_amount === 0) ignoreFurtherTaps();
    else if (navigation.isFocused() && !(await warnOfUnbookedDeposit(tappedAt))) {
      navigation.navigate('AddMoney', { deposit_amount, matchId });
    }
  });
  const handlePress = () => {
    if (isComplete(form)) {
      if (amountToDeposit === 0) create();
      else addMoney();
    }
    const sport = eventPrefix(match?.sportId);
    callAllEvents(`${sport}_pvtleg_${selectedLeague}_crtandsav`, userReducer.userData.id);
  };

  const warnOfLowFee = useAfterRender(() => {
    const amount = getAmount(fee);
    if (selectedLeague !== 'Limited' || amount <= 0 || amount >= 5) return;
    actions.showErrorMessage({
      title: 'Increase your Winning Amount',
      description: 'Entry Fee cannot be less than Rs 5',
      isSuccess: false,
    });
  });

  if (isDepositing) {
    return (
      <Deposit actions={actions} userReducer={userReducer} onEnd={() => setDepositing(false)} />
    );
  }

  const breakupIds = getBreakupChoices(breakups);
  const breakupLevels = ['More', 'Medium', 'Less'] as const;
  return (
    <PrivateLeagueScreen
      step={4}
      matchId={matchId}
      hasInput={!!(fee.text || form.teams.text)}
      label={amountToDeposit === 0 ? 'CREATE' : `ADD RS. ${amountToDeposit}`}
      disabled={!canCreate(form)}
      loading={isCreating || isCheckingWallet}
      onNext={handlePress}
      enablethrottle
    >
      <View style={styles.form}>
        <InputBox
          type="number"
          name="entryFee"
          label="Entry Fee (5 - 5750 Rs)"
          value={fee.text}
          onChange={leagueForm.changeFee}
          onBlur={warnOfLowFee}
          showValidationError={!!getFeeError(form)}
          validationError={getFeeError(form)}
        />
        {selectedLeague !== 'UnLimited' && (
          <InputBox
            type="number"
            name="teams"
            label={getTeamsLabel(form)}
            value={form.teams.text}
            onChange={leagueForm.changeTeams}
            onBlur={warnOfLowFee}
            showValidationError={!!getTeamsError(form)}
            validationError={getTeamsError(form)}
          />
        )}
        {canChooseMultipleEntry(form) && (
          <FormBlock title="Multiple entry">
            <SegmentedSwitch
              label="Multiple entry"
              options={['Yes', 'No']}
              selected={allowsMultipleEntry ? 'Yes' : 'No'}
              onSelect={(option) => setMultipleEntry(option === 'Yes')}
            />
          </FormBlock>
        )}
        {canHaveMultipleWinners(getAmount(fee)) && (
          <FormBlock title="Winners">
            <View style={styles.winners}>
              <TextView
                small={hasMultipleWinners}
                smallBold={!hasMultipleWinners}
                opacity={hasMultipleWinners ? 0.6 : 1}
              >
                Winner Takes All
              </TextView>
              <ToggleButton
                accessibilityLabel="Winner Takes All"
                from="winners"
                selectedTab={!hasMultipleWinners}
                tabChange={leagueForm.toggleWinners}
              />
              <TextView
                small={!hasMultipleWinners}
                smallBold={hasMultipleWinners}
                opacity={hasMultipleWinners ? 1 : 0.6}
              >
                Multiple Winners
              </TextView>
            </View>
          </FormBlock>
        )}
        {canChooseBreakup(form) && (
          <FormBlock title="Winners Breakup">
            <SegmentedSwitch
              label="Winners Breakup"
              options={breakupLevels}
              selected={breakupLevels.find((option) => breakupIds[option] === breakupId)}
              onSelect={(option) => leagueForm.pickBreakup(breakupIds[option])}
            />
            <PrizeBreakupTable form={form} rows={leagueForm.breakup} />
          </FormBlock>
        )}
        <LeagueSummary form={form} />
        <Checkbox label="Make league as public" active={isPublic} onChange={setPublic} />
      </View>
    </PrivateLeagueScreen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  winners: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
