import type { CreateLeagueBody } from '../../../api/joinLeague';
import { isPlaystoreBuild } from '../../../core/config';
import { shortfall, sumRupees } from '../../../core/format/rupees';
import { toNumber } from '../../../core/lists';
import {
  hasAgeAndState,
  isClearedByAadhaar,
  type PaidPlayUser,
} from '../../../core/money/paidPlay';
import type { Id } from '../../../core/records/id';
import type { PrivateLeagueBreakup, WinnersBreakupRow } from '../../../core/records/league';
import type { WalletBalance } from '../../../core/records/wallet';
import { emptyBalance } from '../../../core/store/userReducer';
import { validationMessage } from '../../../core/validation/validationMessage';

/** "UnLimited" leagues accept as many squads as the fee allows. "Practice" leagues are free. */
export type PrivateLeagueKind = 'UnLimited' | 'Limited' | 'Practice';

const MAX_NAME = 15;
const hasOnlyPlainCharacters = (name: string): boolean => /^[a-z\d ]*$/i.test(name);

/** True if NEXT is enabled. Names that are too long or blank are refused after the tap. */
export const canSubmitName = (name: string): boolean => name !== '' && hasOnlyPlainCharacters(name);

export function getNameError(name: string): string | undefined {
  const texts = validationMessage.leagueName;
  if (!name.trim()) return texts.emptyError;
  if (!hasOnlyPlainCharacters(name)) return texts.validationError;
  return name.length > MAX_NAME ? texts.maxError : undefined;
}

/** Returns "allowed", or what the user must complete before a league for cash. */
export function checkCashAllowed(
  user: PaidPlayUser,
  isPlaystore = isPlaystoreBuild,
): 'allowed' | 'profile' | 'aadhaar' {
  const isProfileComplete = isPlaystore ? !!user.userData.state : hasAgeAndState(user);
  if (!isProfileComplete) return 'profile';
  return isPlaystore && !isClearedByAadhaar(user) ? 'aadhaar' : 'allowed';
}

const MIN_FEE = 5;
const MAX_FEE = 5750;
/** In rupees, for all squads together. */
const MAX_TOTAL_FEES = 11500;
/** From this fee on, the form accepts only two squads. */
const MIN_FEE_FOR_TWO_SQUADS = 3922;
/** From this fee on, the winner takes all. */
const MIN_FEE_FOR_ONE_WINNER = 1900;

/** `text` is shown, `value` is the rounded number. `isBlank`: the user has emptied the field. */
interface NumberField {
  text: string;
  value: number | '';
  isBlank: boolean;
}

export interface PrivateLeagueForm {
  kind: PrivateLeagueKind;
  fee: NumberField;
  /** Limited leagues only. The maximum number of squads. */
  teams: NumberField;
  hasMultipleWinners: boolean;
  /** The number of squads that the selected prize split requires. */
  minimumEntries?: number;
}

/** The initial state. Unlike a field that the user has emptied, it is not `isBlank`. */
export const emptyNumberField: NumberField = { text: '', value: '', isBlank: false };

/** Rounds numbers. Keeps other text so that the user can correct it. */
export function toNumberField(text: string): NumberField {
  const value = Math.round(Number(text));
  if (!text.trim()) return { text: '', value, isBlank: true };
  return { text: Number.isNaN(value) ? text : String(value), value, isBlank: false };
}

export const getAmount = ({ value }: NumberField): number => Number(value);

const isWhole = ({ value }: NumberField): boolean => /^\d*$/.test(String(value));

/** The total of all fees is limited. Without a fee, any number of squads can enter. */
export const getMaxEntries = (fee: number): number =>
  fee > 0 ? Math.floor(MAX_TOTAL_FEES / fee) : Infinity;

export const canHaveMultipleWinners = (fee: number): boolean =>
  fee > 0 && fee < MIN_FEE_FOR_ONE_WINNER;

/** Limited leagues pay out 85% of the fees. */
const getPrize = ({ fee, teams }: PrivateLeagueForm): number =>
  getAmount(teams) * getAmount(fee) * 0.85;
/** In rupees. For higher prizes, limited leagues show "-" and no prize split. */
const MAX_SHOWN_PRIZE = 9999;

const getWholePrize = (form: PrivateLeagueForm): number => Math.floor(getPrize(form));

export const canChooseBreakup = (form: PrivateLeagueForm): boolean =>
  form.hasMultipleWinners &&
  canHaveMultipleWinners(getAmount(form.fee)) &&
  getPrize(form) < MAX_SHOWN_PRIZE;

/** In leagues for two squads, each user has only one. */
export const canChooseMultipleEntry = ({ fee, teams }: PrivateLeagueForm): boolean =>
  getAmount(teams) >= 3 && getMaxEntries(getAmount(fee)) !== 2;

export function getFeeError({ fee }: Pick<PrivateLeagueForm, 'fee'>): string | undefined {
  const texts = validationMessage.entryFeePrivateLeague;
  const amount = getAmount(fee);
  if (fee.isBlank || amount === 0) return texts.emptyError;
  if (amount > MAX_FEE) return texts.maxError;
  if (amount < MIN_FEE) return texts.minError;
  return isWhole(fee) ? undefined : texts.decimalError;
}

export function getTeamsLabel({ fee, hasMultipleWinners }: PrivateLeagueForm): string {
  if (getAmount(fee) >= MIN_FEE_FOR_TWO_SQUADS) return 'No. of teams(minimum 2)';
  return hasMultipleWinners
    ? 'No. of teams (from 6-100 teams)'
    : 'No. of teams (from 2 - 100 teams)';
}

export function getTeamsError(form: PrivateLeagueForm): string | undefined {
  const { teams: field, hasMultipleWinners, minimumEntries = 0 } = form;
  const texts = validationMessage.noOfTeams;
  const teams = getAmount(field);
  const fee = getAmount(form.fee);
  const isBelowMinimum = teams < minimumEntries;
  const hasError =
    field.isBlank ||
    field.value === 0 ||
    !isWhole(field) ||
    teams > 100 ||
    teams > getMaxEntries(fee) ||
    (hasMultipleWinners && (teams < 6 || isBelowMinimum));
  if (!hasError) return undefined;

  if (field.isBlank || field.value === '') {
    return hasMultipleWinners ? texts.winnerError : texts.emptyError;
  }
  if (!isWhole(field)) return texts.decimalError;
  if (hasMultipleWinners && teams < 6) return texts.winnerError;
  if ((fee > MIN_FEE_FOR_TWO_SQUADS && teams >= 3) || teams > getMaxEntries(fee))
    return texts.noOfTeamsError;
  return isBelowMinimum ? texts.minimumEntriesError : texts.validationError;
}

/** True if CREATE is enabled. It stays enabled with most of the errors that the fields show. */
export function canCreate({ kind, fee, teams }: PrivateLeagueForm): boolean {
  const amount = getAmount(fee);
  const entries = getAmount(teams);
  if (fee.isBlank) return false;
  if (kind === 'UnLimited') return amount >= MIN_FEE && amount <= MAX_FEE;
  return !teams.isBlank && (amount < MIN_FEE_FOR_TWO_SQUADS ? entries >= 2 : entries === 2);
}

export function isComplete(form: PrivateLeagueForm): boolean {
  const hasAmount = (field: NumberField) => !field.isBlank && !!getAmount(field);
  return (
    hasAmount(form.fee) &&
    (form.kind !== 'Limited' || (hasAmount(form.teams) && getWholePrize(form) >= 1))
  );
}

/**
 * Returns what the creator lacks for the entry fee. Bonus cash cannot pay it. Returns 0 until the
 * balance is loaded, since the server checks it, too.
 */
export function getAmountToDeposit(fee: NumberField, wallet: WalletBalance): number {
  if (wallet === emptyBalance) return 0;
  const available = sumRupees(wallet.withdrawal_amount, wallet.unutilized_amount);
  return shortfall(getAmount(fee), available);
}

type BreakupChoice = 'Less' | 'Medium' | 'More';

/** Returns the ids of the first three splits. With "More", the most squads win. */
export function getBreakupChoices(
  breakups: PrivateLeagueBreakup | undefined,
): Partial<Record<BreakupChoice, string>> {
  const [Less, Medium, More] = Object.keys(breakups ?? {});
  return { Less, Medium, More };
}

export const formatRanks = ({ from, to }: WinnersBreakupRow): string =>
  from === to ? `Rank ${to}` : `Rank ${from}-${to}`;

/** In rupees if the total of the fees is known, otherwise in percent. */
export function formatBreakupShare(
  form: PrivateLeagueForm,
  { percentage }: WinnersBreakupRow,
): string {
  const collected = getAmount(form.fee) * getAmount(form.teams);
  return form.kind === 'Limited' && collected
    ? `₹${Math.floor((collected * toNumber(percentage)) / 100)}`
    : `${percentage}%`;
}

export function getLimitedPrizeText(form: PrivateLeagueForm): string {
  if (!getPrize(form)) return 'Free';
  return getPrize(form) > MAX_SHOWN_PRIZE ? '-' : `₹ ${getWholePrize(form)}`;
}

interface CreateChoices {
  leagueName: string;
  matchId: Id;
  selectedSquad?: Id;
  allowsMultipleEntry: boolean;
  isPublic: boolean;
  breakupId?: string;
}

export function buildLeagueRequest(
  form: PrivateLeagueForm,
  choices: CreateChoices,
): CreateLeagueBody {
  const fee = getAmount(form.fee);
  const isUnlimited = form.kind === 'UnLimited';
  return {
    name: choices.leagueName,
    match_id: choices.matchId,
    multiple_squad_allowed: choices.allowsMultipleEntry,
    squad_id: choices.selectedSquad,
    entry_fee: fee,
    winning_criteria: 1,
    is_public: choices.isPublic,
    ...(form.hasMultipleWinners &&
      fee < MIN_FEE_FOR_ONE_WINNER && {
        is_multipleWinners: true,
        breakup_id: choices.breakupId ?? false,
      }),
    winning_amount: isUnlimited ? 'unlimited' : getWholePrize(form),
    max_limit: isUnlimited ? (fee > 0 ? getMaxEntries(fee) : 200) : getAmount(form.teams),
  };
}

export const buildPracticeLeagueRequest = (
  leagueName: string,
  matchId: Id,
  selectedSquad: Id | undefined,
): CreateLeagueBody => ({
  entry_fee: 0,
  match_id: matchId,
  max_limit: 'unlimited',
  multiple_squad_allowed: true,
  name: leagueName,
  squad_id: selectedSquad,
  winning_amount: 0,
  winning_criteria: 1,
});
