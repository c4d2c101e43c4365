import { hasNumber, hasWhiteSpace } from '../../../core/textChecks';
import { validationMessage } from '../../../core/validationMessage';

/** The friend's code, which is the friend's team name. */
interface ReferralEntry {
  code: string;
  /** The field's own rules refuse it, or the server knows no team name like it. */
  mark?: 'refused' | 'available';
  /** Somebody has this name. */
  referral: boolean;
  /** Nobody could say whether somebody has it: the server decides when the code is sent. */
  isUnclear?: boolean;
}

export type ReferralEvent =
  | { type: 'change'; text: string; isRefused: boolean }
  | { type: 'play' }
  | { type: 'answer'; text: string; isTaken?: boolean };

/** The code of an invite counts until the server says otherwise. */
export const invitedWith = (code: string | null): ReferralEntry => ({
  code: code ?? '',
  referral: !!code,
});

export function enterReferral(entry: ReferralEntry, event: ReferralEvent): ReferralEntry {
  switch (event.type) {
    // Also at the end of editing, with the same text: what is known of it holds on.
    case 'change': {
      const { text: code, isRefused } = event;
      if (code === entry.code)
        return isRefused && !entry.mark ? { ...entry, mark: 'refused' } : entry;
      return { code, referral: false, mark: isRefused ? 'refused' : undefined };
    }
    case 'play':
      return { ...entry, mark: undefined };
    case 'answer': {
      const { text, isTaken } = event;
      // It may come after the user has typed on.
      if (text !== entry.code) return entry;
      if (isTaken === undefined) return { ...entry, isUnclear: true };
      return { code: text, referral: isTaken, mark: isTaken ? undefined : 'available' };
    }
  }
}

/** Whether the server can know such a name. */
export const isLongEnough = (code: string): boolean => code.length >= 4;

const texts = validationMessage.referral;

/** What the user reads under the field. */
export function referralMessage({ code, mark }: ReferralEntry): string {
  if (!mark) return '';
  if (!code.trim()) return texts.emptyError;
  if (hasWhiteSpace(code)) return texts.BlankSpaceError;
  if (hasNumber(code)) return 'Username should contain atleast one alphabet.';
  if (code.length > 15) return texts.maxError;
  if (!isLongEnough(code)) return texts.validationError;
  return mark === 'available' ? 'referral is not available' : '';
}
