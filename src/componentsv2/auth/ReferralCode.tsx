import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type TextInput } from 'react-native';

import { get } from '../../api/http/request';
import { callAllEvents, callUserExperiorEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { REFERRAL_CODE } from '../../core/endpoints';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { InputBox } from '../../ui/InputBox';
import { breaksRules } from '../../ui/inputRules';
import { DOUBLE_TAP_WINDOW } from '../../ui/tapRun';
import { useIfFocused } from '../../ui/useIfFocused';
import { referralMessage } from './profile/referralEntry';
import { useReferralEntry } from './profile/useReferralEntry';
import { leaveSignUp } from './step/leave';
import { SignInStep } from './step/SignInStep';
import { useContinueWhenChecked } from './step/useContinueWhenChecked';

/** For so long at least the server can still refuse the code after a press. */
const SOONEST = 500;

const codeRules = {
  type: 'referral',
  min: 4,
  max: 15,
  dontAllowSpace: true,
  validationType: 'validateNonSpecialCharacters',
} as const;

function logEverywhere(event: string, payload?: { referral: string }): void {
  callAllEvents(event, false, { ...payload });
  callUserExperiorEvents(event, { ...payload });
}

/** The code that the server holds for the user. */
async function proposedCode(): Promise<string | undefined> {
  const response = await get<{ referral_code?: string }>(REFERRAL_CODE);
  return response.ok ? response.data.referral_code : undefined;
}

/** The last step: who was invited names the friend. */
export function ReferralCode({ actions, navigation, userReducer }: AuthScreenProps) {
  const { referral: invite } = userReducer;
  const { entry, change, play } = useReferralEntry(invite, actions.checkTeamName);
  const { code, mark, referral, isUnclear } = entry;
  const [isSending, setSending] = useState(false);
  const [openedAt] = useState(() => performance.now());
  const field = useRef<TextInput>(null);
  const [ifFocused] = useIfFocused(code);

  const fillIn = (proposed?: string) => {
    if (!proposed) return;
    field.current?.focus();
    change(proposed, false);
  };
  const propose = useEffectEvent(() => proposedCode().then(ifFocused(fillIn), () => {}));
  useEffect(() => {
    if (!isPlaystoreBuild) void propose();
  }, []);

  // The friend who is asked for the code here may send a link.
  const takeInvite = useEffectEvent(() => {
    if (invite && invite !== code) change(invite, false);
  });
  useEffect(() => takeInvite(), [invite]);

  const isKnown = referral || !!isUnclear || mark !== undefined;
  const submit = () => {
    if (mark) return;
    setSending(true);
    logEverywhere('referral_code_submit', { referral: code });
    const navigate = ifFocused(navigation.navigate);
    void actions.newReferralCode({ referral_code: code }, { navigate }, () => setSending(false));
  };
  const [isAsking, continueWhenChecked, forget] = useContinueWhenChecked(isKnown, submit, SOONEST);

  // A code that was copied from a message often has a blank at its end.
  const enter = (text: string) => {
    const typed = text.trim();
    if (typed !== code) forget();
    change(typed, breaksRules(typed, codeRules));
  };

  const press = () => {
    if (code) {
      if (isAsking || isSending) return;
      play();
      continueWhenChecked();
      return;
    }
    // The second half of a double tap on the last page's NEXT must not skip this one.
    if (performance.now() - openedAt > DOUBLE_TAP_WINDOW) {
      logEverywhere('no_referral_code_submit');
      navigation.navigate('MatchesList');
    }
  };

  return (
    <SignInStep
      color="#3C3B9F"
      picture={require('../../imagesv2/authentication/referral-code.svg')}
      title="One last thing. Got Referral code?"
      line="Ask your friend for the code."
      about={code}
      onLogout={() => leaveSignUp(navigation, actions)}
      blocksBack
      alwaysToasts
      action={
        <Button
          tertiary
          label={code ? "LET'S PLAY" : 'SKIP'}
          loading={isSending || isAsking}
          onPress={press}
          disabled={code !== '' && mark !== undefined}
          disabledWithFeedBack={!isSending && !isAsking}
          disabledToastTitle="Invalid Request"
          disabledToastBody={
            referralMessage(entry) || 'Referral code should contain Alphabets and Numbers'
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
        onChange={enter}
        onBlur={enter}
        showValidationError={mark !== undefined}
        validationError={referralMessage(entry)}
        emptyError="referral cannot be empty"
        referral={referral}
      />
    </SignInStep>
  );
}
