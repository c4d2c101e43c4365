import type { CreateLeagueBody } from '../../../api/squads';
import { toNumber } from '../../../core/lists';
import type { Id } from '../../../core/records/id';
import type { PrivateLeagueBreakup, WinnersBreakupRow } from '../../../core/records/league';
import type { WalletBalance } from '../../../core/records/wallet';
import { addUp, toPaise } from '../../../core/rupees';
import { validationMessage } from '../../../core/validationMessage';

/** "UnLimited" takes as many entries as the fee allows, "Practice" costs and pays nothing. */
export type PrivateLeagueKind = 'UnLimited' | 'Limited' | 'Practice';

const MIN_FEE = 5;
const MAX_FEE = 5750;
/** Most that all entries together may cost. */
const MAX_COLLECTED = 11500;
/** From this fee on there is room for two squads only. */
const FEE_FOR_TWO = 3922;
/** From this fee on one winner takes all. */
const ONE_WINNER_FEE = 1900;

/** A number field: what it holds, rounded, and whether its text is blank. */
export interface NumberField {
  value: number | '';
  isBlank: boolean;
}

export interface PrivateLeagueForm {
  kind: PrivateLeagueKind;
  fee: NumberField;
  /** Of a limited league. */
  teams: NumberField;
  hasMultipleWinners: boolean;
  /** Of the chosen split. */
  minimumEntries?: number;
}

/** What a field keeps of the text that was typed. */
export const roundEntry = (text: string): number => Math.round(Number(text));

export const amountOf = ({ value }: NumberField): number => Number(value);

const isWhole = ({ value }: NumberField): boolean => /^\d*$/.test(String(value));

/** How many squads a fee allows; without a fee any number. */
export const maxEntries = (fee: number): number =>
  fee > 0 ? Math.floor(MAX_COLLECTED / fee) : Infinity;

export const mayHaveMultipleWinners = (fee: number): boolean => fee > 0 && fee < ONE_WINNER_FEE;

export const limitedPrize = ({ fee, teams }: PrivateLeagueForm): number =>
  Math.floor(amountOf(teams) * amountOf(fee) * 0.85);

export function feeError({ fee }: Pick<PrivateLeagueForm, 'fee'>): string | undefined {
  const texts = validationMessage.entryFeePrivateLeague;
  const amount = amountOf(fee);
  if (fee.isBlank || amount === 0) return texts.emptyError;
  if (amount > MAX_FEE) return texts.maxError;
  if (amount < MIN_FEE) return texts.minError;
  return isWhole(fee) ? undefined : texts.decimalError;
}

export function teamsError(form: PrivateLeagueForm): string | undefined {
  const { teams: field, hasMultipleWinners, minimumEntries = 0 } = form;
  const texts = validationMessage.noOfTeams;
  const teams = amountOf(field);
  const fee = amountOf(form.fee);
  const isBelowMinimum = teams < minimumEntries;
  const isWrong =
    field.isBlank ||
    field.value === 0 ||
    !isWhole(field) ||
    teams > 100 ||
    teams > maxEntries(fee) ||
    (hasMultipleWinners && (teams < 6 || isBelowMinimum));
  if (!isWrong) return undefined;

  if (field.isBlank || field.value === '') {
    return hasMultipleWinners ? texts.winnerError : texts.emptyError;
  }
  if (!isWhole(field)) return texts.decimalError;
  if (hasMultipleWinners && teams < 6) return texts.winnerError;
  if ((fee > FEE_FOR_TWO && teams >= 3) || teams > maxEntries(fee)) return texts.noOfTeamsError;
  return isBelowMinimum ? texts.minimumEntriesError : texts.validationError;
}

/** Whether CREATE can be pressed. Most of what the fields complain about does not prevent it. */
export function canCreate({ kind, fee, teams }: PrivateLeagueForm): boolean {
  const amount = amountOf(fee);
  const entries = amountOf(teams);
  if (fee.isBlank) return false;
  if (kind === 'UnLimited') return amount >= MIN_FEE && amount <= MAX_FEE;
  return !teams.isBlank && (amount < FEE_FOR_TWO ? entries >= 2 : entries === 2);
}

/** The fields that a press of CREATE finds without a value; with none the league can be sent. */
export function fieldsToFill(form: PrivateLeagueForm): ('fee' | 'teams')[] {
  const isEmpty = (field: NumberField) => field.isBlank || !amountOf(field);
  const fields: ('fee' | 'teams')[] = [];
  if (isEmpty(form.fee)) fields.push('fee');
  if (form.kind === 'Limited' && (isEmpty(form.teams) || !(limitedPrize(form) >= 1))) {
    fields.push('teams');
  }
  return fields;
}

/** What the wallet lacks for the creator's own entry. Bonus cash does not count. */
export function missingForFee(fee: NumberField, wallet: WalletBalance): number {
  const available = addUp(wallet.withdrawal_amount, wallet.unutilized_amount);
  return amountOf(fee) > available ? toPaise(amountOf(fee) - available) : 0;
}

export type BreakupChoice = 'Less' | 'Medium' | 'More';

/** The first three splits on offer, by the share of the squads that win. */
export function breakupChoices(
  breakups: PrivateLeagueBreakup | undefined,
): Partial<Record<BreakupChoice, string>> {
  const [Less, Medium, More] = Object.keys(breakups ?? {});
  return { Less, Medium, More };
}

/** What a rank gets: rupees as soon as the total is known. */
export function breakupShare(form: PrivateLeagueForm, { percentage }: WinnersBreakupRow): string {
  const collected = amountOf(form.fee) * amountOf(form.teams);
  return form.kind === 'Limited' && collected
    ? `₹${Math.floor((collected * toNumber(percentage)) / 100)}`
    : `${percentage}%`;
}

/** The prize of a limited league; "-" where it is more than such a league may pay. */
export function limitedPrizeText(form: PrivateLeagueForm): string {
  const collected = amountOf(form.fee) * amountOf(form.teams);
  if (!collected) return 'Free';
  return collected * 0.85 > 9999 ? '-' : `₹ ${limitedPrize(form)}`;
}

interface CreateChoices {
  leagueName: string;
  matchId: Id;
  selectedSquad: Id;
  allowsMultipleEntry: boolean;
  isPublic: boolean;
  breakupId?: string;
}

export function createLeagueRequest(
  form: PrivateLeagueForm,
  choices: CreateChoices,
): CreateLeagueBody {
  const fee = amountOf(form.fee);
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
      fee < ONE_WINNER_FEE && { is_multipleWinners: true, breakup_id: choices.breakupId ?? false }),
    winning_amount: isUnlimited ? 'unlimited' : limitedPrize(form),
    max_limit: isUnlimited ? (fee > 0 ? maxEntries(fee) : 200) : amountOf(form.teams),
  };
}

/** A league for fun, which is created without the form. */
export const practiceLeagueRequest = (
  leagueName: string,
  matchId: Id,
  selectedSquad: Id,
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
