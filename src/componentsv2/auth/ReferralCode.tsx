import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type TextInput } from 'react-native';

import { get } from '../../api/http/request';
import { callAllEvents, callUserExperiorEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { REFERRAL_CODE } from '../../core/endpoints';
import { referralStepKey } from '../../core/storage/referralStep';
import { appStorage, storeData } from '../../core/storage/storage';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { InputBox } from '../../ui/forms/InputBox';
import { breaksRules } from '../../ui/forms/inputRules';
import { DOUBLE_TAP_WINDOW } from '../../ui/hooks/tapRun';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { getReferralMessage } from './profile/referralReducer';
import { useReferralEntry } from './profile/useReferralEntry';
import { leaveSignUp } from './step/leaveSignUp';
import { SignInStep } from './step/SignInStep';
import { useContinueWhenChecked } from './step/useContinueWhenChecked';

/** In ms. The server gets at least this much time to reject the code before it is submitted. */
const MIN_CHECK_DURATION = 500;

const codeRules = {
  type: 'referral',
  min: 4,
  max: 15,
  dontAllowSpace: true,
  validationType: 'validateNonSpecialCharacters',
} as const;

function logEvent(event: string, payload?: { referral: string }): void {
  callAllEvents(event, false, { ...payload });
  callUserExperiorEvents(event, { ...payload });
}

/** Loads the referral code that the server has stored for the user. */
async function fetchProposedCode(): Promise<string | undefined> {
  const response = await get<{ referral_code?: string }>(REFERRAL_CODE);
  return response.ok ? response.data.referral_code : undefined;
}

export function ReferralCode({ actions, navigation, userReducer }: AuthScreenProps) {
  const { referral: invitedBy, userData } = userReducer;
  const { entry, change, confirm } = useReferralEntry(invitedBy, actions.checkTeamName);
  const { code, error, isConfirmed, isCheckFailed } = entry;
  const [isSending, setSending] = useState(false);
  const [openedAt] = useState(() => performance.now());
  const field = useRef<TextInput>(null);
  const [ifFocused] = useIfFocused(code);

  const fillIn = (proposedCode?: string) => {
    if (!proposedCode) return;
    field.current?.focus();
    change(proposedCode, false);
  };
  const loadProposedCode = useEffectEvent(() =>
    fetchProposedCode().then(ifFocused(fillIn), () => {}),
  );
  useEffect(() => {
    if (!isPlaystoreBuild) void loadProposedCode();
  }, []);

  useEffect(() => {
    // The session may end while this screen loads. The next user must not return to this step.
    if (userData.id) void storeData(referralStepKey, 'open');
  }, [userData.id]);
  // Not when the screen closes, since swiping the app away closes it, too.
  const finish: typeof navigation.navigate = (...target) => {
    void appStorage.remove([referralStepKey]);
    navigation.navigate(...target);
  };

  // A friend's link may open the app while this screen is visible.
  const applyInvite = useEffectEvent(() => {
    if (invitedBy && invitedBy !== code) change(invitedBy, false);
  });
  useEffect(() => applyInvite(), [invitedBy]);

  const isChecked = isConfirmed || !!isCheckFailed || error !== undefined;
  const submit = () => {
    if (error) return;
    setSending(true);
    logEvent('referral_code_submit', { referral: code });
    const navigate = ifFocused(finish);
    void actions.newReferralCode({ referral_code: code }, { navigate }, () => setSending(false));
  };
  const [isWaiting, continueWhenChecked, cancel] = useContinueWhenChecked(
    isChecked,
    submit,
    MIN_CHECK_DURATION,
  );

  // Copied codes often end with a space.
  const handleChange = (text: string) => {
    const typed = text.trim();
    if (typed !== code) cancel();
    change(typed, breaksRules(typed, codeRules));
  };

  const handlePress = () => {
    if (code) {
      if (isWaiting || isSending) return;
      confirm();
      continueWhenChecked();
      return;
    }
    // Ignores the second tap of a double tap on NEXT in the previous step.
    if (performance.now() - openedAt > DOUBLE_TAP_WINDOW) {
      logEvent('no_referral_code_submit');
      finish('MatchesList');
    }
  };

  return (
    <SignInStep
      color="#3C3B9F"
      picture={require('../../imagesv2/authentication/referral-code.svg')}
      title="One last thing. Got Referral code?"
      subtitle="Ask your friend for the code."
      input={code}
      onLogout={() => leaveSignUp(navigation, actions)}
      disablesBackButton
      showsToastsWhenCovered
      action={
        <Button
          tertiary
          label={code ? "LET'S PLAY" : 'SKIP'}
          loading={isSending || isWaiting}
          onPress={handlePress}
          disabled={code !== '' && error !== undefined}
          disabledWithFeedBack={!isSending && !isWaiting}
          disabledToastTitle="Invalid Request"
          disabledToastBody={
            getReferralMessage(entry) || 'Referral code should contain Alphabets and Numbers'
          }
        />
      }
    >
      <InputBox
        name="referral_code"
        label="Enter referral code"
        {...codeRules}
        inputRef={field}
        value={code}
        onChange={handleChange}
        onBlur={handleChange}
        showValidationError={error !== undefined}
        validationError={getReferralMessage(entry)}
        emptyError="referral cannot be empty"
        referral={isConfirmed}
      />
    </SignInStep>
  );
}
