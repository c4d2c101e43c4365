import { StyleSheet, View } from 'react-native';

import type { ProfileFieldsResponse } from '../../api/profile';
import { callAllEvents, callUserExperiorEvents } from '../../core/analytics';
import { storeTourCompleted } from '../../core/storage/newUserTour';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { InputBox } from '../../ui/forms/InputBox';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useTimedFlag } from '../../ui/hooks/useTimedFlag';
import { TextView } from '../../ui/TextView';
import { getTeamNameMessage, isUnchecked, isUsable } from './profile/teamNameReducer';
import { useTeamNameChoice } from './profile/useTeamNameChoice';
import { leaveSignUp } from './step/leaveSignUp';
import { SignInStep } from './step/SignInStep';
import { useContinueWhenChecked } from './step/useContinueWhenChecked';

export function TeamName({ actions, navigation }: AuthScreenProps) {
  const { choice, check, change, endEditing, pick } = useTeamNameChoice(actions.checkTeamName);
  const loading = useTimedFlag(2000);
  const { name, suggestions } = choice;
  const [ifFocused] = useIfFocused(name);

  const handleProfile = async (profile: ProfileFieldsResponse, openNextStep: () => void) => {
    if (!profile.team_name) return;
    // Shows the tour on the dashboard.
    await storeTourCompleted(false);
    const event = 'new_user_sign_up_successfull';
    callAllEvents(event, false, { mobileNumber: profile.mobile_number });
    callUserExperiorEvents(event, { mobile_number: profile.mobile_number });
    openNextStep();
  };

  const submit = () => {
    callAllEvents('select_teamname', false, { teamname: name });
    callUserExperiorEvents('submit_teamname', { teamname: name });
    loading.begin();
    const openNextStep = ifFocused(() =>
      navigation.navigate('ReferralCode', { transition: 'bottomTransition' }),
    );
    void actions.addProfileFields(
      { team_name: name },
      ({ data }) => void handleProfile(data, openNextStep),
    );
  };

  const [isWaiting, continueWhenChecked, cancel] = useContinueWhenChecked(
    !isUnchecked(choice) && !choice.apiCheck,
    () => {
      if (!choice.availability && navigation.isFocused()) submit();
    },
  );
  const handleNext = () => {
    if (!isUnchecked(choice)) return submit();
    if (isWaiting) return;
    continueWhenChecked();
    check(name);
  };

  const pickSuggestion = (suggestion: string) => {
    pick(suggestion);
    callAllEvents('teamname_suggestion', false, { teamname: suggestion });
    callUserExperiorEvents('teamname_suggestion', { teamname: suggestion });
  };

  return (
    <SignInStep
      color="#6508AE"
      picture={require('../../imagesv2/authentication/name_pic.svg')}
      title="Enter a unique nick name for us to call you."
      subtitle="It should be way cooler than your real name"
      input={name}
      scrollsToEnd={suggestions.length > 0}
      onLogout={() => leaveSignUp(navigation, actions)}
      disablesBackButton
      action={
        <Button
          tertiary
          label="NEXT"
          enablethrottle
          loading={loading.isOn || isWaiting}
          onPress={handleNext}
          disabled={!isUsable(choice) && !isUnchecked(choice)}
          disabledWithFeedBack={!loading.isOn}
          disabledToastTitle="Invalid Request"
          disabledToastBody={
            name
              ? getTeamNameMessage(choice) || 'Username should contain Alphabets and Numbers'
              : 'Please enter username to proceed'
          }
        />
      }
    >
      <InputBox
        name="team_name"
        type="team_name"
        label="Enter your nick name"
        min={4}
        max={15}
        dontAllowSpace
        validationType="validateNonSpecialCharacters"
        autoFocus
        value={name}
        onChange={(...typed) => {
          cancel();
          change(...typed);
        }}
        onBlur={endEditing}
        onSubmitEditing={submit}
        showValidationError={choice.availability !== undefined}
        validationError={getTeamNameMessage(choice)}
        emptyError="Username cannot be empty"
        apiCheck={choice.apiCheck}
        teamNameCheck={choice.teamNameCheck}
        suggestionClick={choice.suggestionClick}
      />
      {suggestions.length > 0 && (
        <View style={styles.suggestions}>
          <TextView light>Select one of these</TextView>
          <View style={styles.row}>
            {suggestions.slice(0, 3).map((suggestion) => (
              <Button
                key={suggestion}
                hyperlink
                style={styles.suggestion}
                onPress={() => pickSuggestion(suggestion)}
              >
                <TextView small underline truncate>
                  {suggestion}
                </TextView>
              </Button>
            ))}
          </View>
        </View>
      )}
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  suggestions: { marginTop: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -8 },
  suggestion: { minHeight: 44 },
});
