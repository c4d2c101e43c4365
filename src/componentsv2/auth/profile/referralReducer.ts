import { hasNumber, hasWhiteSpace } from '../../../core/validation/textChecks';
import { validationMessage } from '../../../core/validation/validationMessage';

/** The referral code is the friend's team name. */
interface ReferralEntry {
  code: string;
  /** "invalid" if the field's rules reject it, "unknownName" if no user has this team name. */
  error?: 'invalid' | 'unknownName';
  /** A user has this team name. */
  isConfirmed: boolean;
  /** The check failed. The server decides when the code is submitted. */
  isCheckFailed?: boolean;
}

export type ReferralAction =
  | { type: 'change'; text: string; isInvalid: boolean }
  | { type: 'hideError' }
  | { type: 'response'; text: string; isTaken?: boolean };

/** The code of an invitation counts as valid until the server rejects it. */
export const createReferralEntry = (code: string | null): ReferralEntry => ({
  code: code ?? '',
  isConfirmed: !!code,
});

export function referralReducer(state: ReferralEntry, action: ReferralAction): ReferralEntry {
  switch (action.type) {
    // Also dispatched on blur, with the same text. The result of the check is kept then.
    case 'change': {
      const { text: code, isInvalid } = action;
      if (code === state.code)
        return isInvalid && !state.error ? { ...state, error: 'invalid' } : state;
      return { code, isConfirmed: false, error: isInvalid ? 'invalid' : undefined };
    }
    case 'hideError':
      return { ...state, error: undefined };
    case 'response': {
      const { text, isTaken } = action;
      // The user has changed the text in the meantime.
      if (text !== state.code) return state;
      if (isTaken === undefined) return { ...state, isCheckFailed: true };
      return { code: text, isConfirmed: isTaken, error: isTaken ? undefined : 'unknownName' };
    }
  }
}

/** Team names have at least 4 characters. */
export const isLongEnough = (code: string): boolean => code.length >= 4;

const texts = validationMessage.referral;

export function getReferralMessage({ code, error }: ReferralEntry): string {
  if (!error) return '';
  if (!code.trim()) return texts.emptyError;
  if (hasWhiteSpace(code)) return texts.BlankSpaceError;
  if (hasNumber(code)) return 'Username should contain atleast one alphabet.';
  if (code.length > 15) return texts.maxError;
  if (!isLongEnough(code)) return texts.validationError;
  return error === 'unknownName' ? 'referral is not available' : '';
}
