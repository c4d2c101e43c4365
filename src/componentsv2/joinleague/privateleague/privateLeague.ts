import type { CreateLeagueBody } from '../../../api/squads';
import { isPlaystoreBuild } from '../../../core/config';
import { toNumber } from '../../../core/lists';
import { hasAgeAndState, isClearedByAadhaar, type PaidPlayUser } from '../../../core/paidPlay';
import type { Id } from '../../../core/records/id';
import type { PrivateLeagueBreakup, WinnersBreakupRow } from '../../../core/records/league';
import type { WalletBalance } from '../../../core/records/wallet';
import { shortfall, sumRupees } from '../../../core/rupees';
import { emptyBalance } from '../../../core/store/userReducer';
import { validationMessage } from '../../../core/validationMessage';

/** "UnLimited" takes as many entries as the fee allows, "Practice" costs and pays nothing. */
export type PrivateLeagueKind = 'UnLimited' | 'Limited' | 'Practice';

const MAX_NAME = 15;
const hasOnlyPlainCharacters = (name: string): boolean => /^[a-z\d ]*$/i.test(name);

/** Whether the name can be handed in. What is wrong with it otherwise is told then. */
export const canSubmitName = (name: string): boolean => name !== '' && hasOnlyPlainCharacters(name);

export function getNameError(name: string): string | undefined {
  const texts = validationMessage.leagueName;
  if (!name.trim()) return texts.emptyError;
  if (!hasOnlyPlainCharacters(name)) return texts.validationError;
  return name.length > MAX_NAME ? texts.maxError : undefined;
}

/** What a tap on "For Cash" leads to: the choice, or first the user's age and state, or Aadhaar. */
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
/** Most that all entries together may cost. */
const MAX_TOTAL_FEES = 11500;
/** From this fee on there is room for two squads only. */
const MIN_FEE_FOR_TWO_SQUADS = 3922;
/** From this fee on one winner takes all. */
const MIN_FEE_FOR_ONE_WINNER = 1900;

/** A number field: what it shows, the whole number that this stands for, and whether it was emptied. */
interface NumberField {
  text: string;
  value: number | '';
  isBlank: boolean;
}

export interface PrivateLeagueForm {
  kind: PrivateLeagueKind;
  fee: NumberField;
  /** How many squads may enter a limited league. */
  teams: NumberField;
  hasMultipleWinners: boolean;
  /** The fewest entries that the chosen split of the prize takes. */
  minimumEntries?: number;
}

/** A field into which nothing has been typed. */
export const emptyNumberField: NumberField = { text: '', value: '', isBlank: false };

/** The field after something was typed. What is no number stays as it is, so that it can be corrected. */
export function toNumberField(text: string): NumberField {
  const value = Math.round(Number(text));
  if (!text.trim()) return { text: '', value, isBlank: true };
  return { text: Number.isNaN(value) ? text : String(value), value, isBlank: false };
}

export const getAmount = ({ value }: NumberField): number => Number(value);

const isWhole = ({ value }: NumberField): boolean => /^\d*$/.test(String(value));

/** How many squads a fee allows; without a fee any number. */
export const getMaxEntries = (fee: number): number =>
  fee > 0 ? Math.floor(MAX_TOTAL_FEES / fee) : Infinity;

export const canHaveMultipleWinners = (fee: number): boolean =>
  fee > 0 && fee < MIN_FEE_FOR_ONE_WINNER;

/** What a limited league pays of all fees. */
const getPrize = ({ fee, teams }: PrivateLeagueForm): number =>
  getAmount(teams) * getAmount(fee) * 0.85;
/** A limited league that pays more is not told its prizes. */
const MAX_SHOWN_PRIZE = 9999;

const getWholePrize = (form: PrivateLeagueForm): number => Math.floor(getPrize(form));

/** Whether the creator chooses how several winners share. */
export const canChooseBreakup = (form: PrivateLeagueForm): boolean =>
  form.hasMultipleWinners &&
  canHaveMultipleWinners(getAmount(form.fee)) &&
  getPrize(form) < MAX_SHOWN_PRIZE;

/** Whether there is room for several squads of one user. */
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

/** Whether CREATE can be pressed. Most of what the fields complain about does not prevent it. */
export function canCreate({ kind, fee, teams }: PrivateLeagueForm): boolean {
  const amount = getAmount(fee);
  const entries = getAmount(teams);
  if (fee.isBlank) return false;
  if (kind === 'UnLimited') return amount >= MIN_FEE && amount <= MAX_FEE;
  return !teams.isBlank && (amount < MIN_FEE_FOR_TWO_SQUADS ? entries >= 2 : entries === 2);
}

/** Whether the league has all that it needs to be sent. */
export function isComplete(form: PrivateLeagueForm): boolean {
  const hasAmount = (field: NumberField) => !field.isBlank && !!getAmount(field);
  return (
    hasAmount(form.fee) &&
    (form.kind !== 'Limited' || (hasAmount(form.teams) && getWholePrize(form) >= 1))
  );
}

/**
 * The deposit that the creator needs for his own entry. Bonus cash does not count. While nobody knows the
 * balance, nobody is asked to pay in: the server looks whether there is enough.
 */
export function getAmountToDeposit(fee: NumberField, wallet: WalletBalance): number {
  if (wallet === emptyBalance) return 0;
  const available = sumRupees(wallet.withdrawal_amount, wallet.unutilized_amount);
  return shortfall(getAmount(fee), available);
}

type BreakupChoice = 'Less' | 'Medium' | 'More';

/** The first three splits on offer, by the share of the squads that win. */
export function getBreakupChoices(
  breakups: PrivateLeagueBreakup | undefined,
): Partial<Record<BreakupChoice, string>> {
  const [Less, Medium, More] = Object.keys(breakups ?? {});
  return { Less, Medium, More };
}

export const formatRanks = ({ from, to }: WinnersBreakupRow): string =>
  from === to ? `Rank ${to}` : `Rank ${from}-${to}`;

/** What a rank gets: rupees as soon as the total is known. */
export function formatBreakupShare(
  form: PrivateLeagueForm,
  { percentage }: WinnersBreakupRow,
): string {
  const collected = getAmount(form.fee) * getAmount(form.teams);
  return form.kind === 'Limited' && collected
    ? `₹${Math.floor((collected * toNumber(percentage)) / 100)}`
    : `${percentage}%`;
}

/** The prize of a limited league; "-" where it is more than such a league may pay. */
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

/** A league for fun, which is created without the form. */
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
