import { hasNumber, hasWhiteSpace } from '../../../core/textChecks';
import { validationMessage } from '../../../core/validationMessage';

/** The friend's code, which is the friend's team name. */
interface ReferralEntry {
  code: string;
  /** The field's own rules refuse it, or the server knows no team name like it. */
  error?: 'invalid' | 'unknownName';
  /** Somebody has this name. */
  isConfirmed: boolean;
  /** Nobody could say whether somebody has it: the server decides when the code is sent. */
  isCheckFailed?: boolean;
}

export type ReferralAction =
  | { type: 'change'; text: string; isInvalid: boolean }
  | { type: 'confirm' }
  | { type: 'response'; text: string; isTaken?: boolean };

/** The code of an invite counts until the server says otherwise. */
export const createReferralEntry = (code: string | null): ReferralEntry => ({
  code: code ?? '',
  isConfirmed: !!code,
});

export function referralReducer(state: ReferralEntry, action: ReferralAction): ReferralEntry {
  switch (action.type) {
    // Also at the end of editing, with the same text: what is known of it holds on.
    case 'change': {
      const { text: code, isInvalid } = action;
      if (code === state.code)
        return isInvalid && !state.error ? { ...state, error: 'invalid' } : state;
      return { code, isConfirmed: false, error: isInvalid ? 'invalid' : undefined };
    }
    case 'confirm':
      return { ...state, error: undefined };
    case 'response': {
      const { text, isTaken } = action;
      // It may come after the user has typed on.
      if (text !== state.code) return state;
      if (isTaken === undefined) return { ...state, isCheckFailed: true };
      return { code: text, isConfirmed: isTaken, error: isTaken ? undefined : 'unknownName' };
    }
  }
}

/** Whether the server can know such a name. */
export const isLongEnough = (code: string): boolean => code.length >= 4;

const texts = validationMessage.referral;

/** What the user reads under the field. */
export function getReferralMessage({ code, error }: ReferralEntry): string {
  if (!error) return '';
  if (!code.trim()) return texts.emptyError;
  if (hasWhiteSpace(code)) return texts.BlankSpaceError;
  if (hasNumber(code)) return 'Username should contain atleast one alphabet.';
  if (code.length > 15) return texts.maxError;
  if (!isLongEnough(code)) return texts.validationError;
  return error === 'unknownName' ? 'referral is not available' : '';
}
