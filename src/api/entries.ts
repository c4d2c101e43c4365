import { GET_JOIN_LEAGUE_DETAILS, JOINED_LEAGUES_BY_MATCH_ID } from '../core/endpoints';
import { entryFeeSplit, type EntryFeeSplit } from '../core/entryFeeSplit';
import { orZero } from '../core/lists';
import { hasMatchBegun } from '../core/matchPhase';
import { hasJoined } from '../core/placesLeft';
import { promoContext } from '../core/promoCodes';
import { sameId, type Id } from '../core/records/id';
import type { JoinedLeaguesAnswer, League } from '../core/records/league';
import type { MatchData } from '../core/records/match';
import type { PromoCodeEntry } from '../core/records/offers';
import { serverTime } from '../core/serverTime';
import { type Dispatch, store, type Task } from '../core/store';
import { awaitListed } from './awaitListed';
import { setTooltipCoachMarks } from './hints';
import { complete, get, getOr, post, task, type Answer, type ServerTexts } from './http/request';
import { isClosedFor, type JoinAnswer } from './joinAnswer';
import { leaguesByMatchId } from './leagues';
import {
  certainOutcome,
  endOf,
  found,
  isGone,
  isRefusal,
  LONGEST,
  type Find,
  namesBefore,
  NOTHING_DONE,
  responseOrResult,
  UNCLEAR,
} from './lostResponses';
import { creatingLeague, entering, tell } from './money';
import { getPromoCodes, getPromocodeForLeagues } from './promoCodes';
import { renewWallet } from './renewWallet';
import { showJoined } from './showEntry';
import { unfinished } from './unfinished';
import { getWallet } from './wallet';

/** A fee that has been sent, and may have been taken. */
export interface OpenEntry {
  /** The name of its subject. */
  id: string;
  matchId: Id;
  since: number;
  /** Where a league was there already: it, and who enters. */
  into?: { leagueId: Id; squads: readonly Id[] };
  /** Where one will be new among the user's: those that he had before, or has entered since. */
  beside?: readonly string[];
  /** What is known of the new one. */
  like?: Kind;
}

/** By what a league is told from others: its owner and his name for it, or what a similar one shares. */
type Kind = Pick<League, 'name' | 'user_id' | 'league_type'> & { entry_fee?: number | string };

export const openEntries = unfinished<OpenEntry>('openEntries');

const LEAGUES_MISSING = 'No money was deducted. Check your connection and try again.';

/** Why other squads than those of a late entry have to wait. */
const MAY_COME = {
  title: UNCLEAR.title,
  message: 'Your other squad may still join. Try again in a minute.',
} satisfies ServerTexts;

const NOT_IN = {
  title: 'Not joined yet',
  message: 'This may still go through. The same squad pays only once.',
} satisfies ServerTexts;

const tooLate = ({ matchStatus }: MatchData = {}): ServerTexts => ({
  title: matchStatus === 'cancelled' ? 'Match got cancelled' : 'Match started',
  message: "You have not joined. If it still goes through, we'll tell you.",
});

const FEE_CHANGED = {
  message: 'No money was deducted. The entry fee has changed: please check it.',
} satisfies ServerTexts;

/** What the user has read before he pressed. */
export interface ShownPrice {
  fee: EntryFeeSplit['entryFeeAfterDiscount'];
  promoCode?: PromoCodeEntry;
}

/** In ms. If the current fee takes longer to load, the user joins at the shown price. */
const FEE_TIMEOUT = 5000;

/** The server needs a moment until its wallet knows of an entry. */
const SETTLING = 300;

const nameOf = ({ id }: League): string => String(id);

/** A league counts for one entry: the others that are open go on looking for theirs. */
const counted = (entries: readonly OpenEntry[], by: string, league?: League) =>
  entries.map((entry) =>
    league && entry.beside && entry.id !== by
      ? { ...entry, beside: [...entry.beside, nameOf(league)] }
      : entry,
  );

/** An entry has come to its end, and has led into this league, if into any. */
export function endEntry(
  { id, matchId }: Pick<OpenEntry, 'id' | 'matchId'>,
  league?: League,
): Promise<void> {
  if (league) void store.dispatch(awaitListed(matchId, league));
  return openEntries.change((entries) =>
    counted(entries, id, league).filter((entry) => entry.id !== id),
  );
}

/**
 * Keeps an entry until it has an end, in case the app has one before. Its answer may have been overtaken by
 * another payment's, and a refusal means that the balances are not as they were shown: the wallet itself has
 * to tell.
 */
async function kept<T extends JoinAnswer, Refusal>(
  subject: Omit<OpenEntry, 'since'>,
  end: () => Promise<Answer<T, Refusal>>,
): Promise<Answer<T, Refusal>> {
  const entry = { ...subject, since: Date.now() };
  await openEntries.keep(entry);
  const answer = await end();
  const hasEntered = answer.ok && !answer.data.is_rejoin;
  if (entry.into && answer.failed && answer.isLate) void store.dispatch(followEntry(entry));
  else await endEntry(entry, hasEntered ? answer.data : undefined);
  setTimeout(renewWallet, SETTLING);
  return answer;
}

/** An answer without a league says nothing about the entry. */
const isTelling = ({ id, is_rejoin }: JoinAnswer): boolean => id !== undefined || !!is_rejoin;

/**
 * Whether the squads cost more than was shown: the league's fee has risen, or was lower for one that has entered
 * elsewhere. Those that are in already, by an earlier try, are paid for: the server takes none of them twice.
 */
async function isDearer(
  leagueId: Id,
  squads: readonly Id[],
  shown: ShownPrice | undefined,
): Promise<boolean> {
  if (!shown) return false;
  const address = complete(GET_JOIN_LEAGUE_DETAILS, leagueId);
  const { ok, data: league } = await get<League>(address, { timeout: FEE_TIMEOUT });
  if (!ok || squads.some((id) => hasJoined(league, id))) return false;
  const { entryFeeAfterDiscount } = entryFeeSplit(league, squads.length, shown.promoCode);
  return orZero(entryFeeAfterDiscount) > orZero(shown.fee);
}

async function joinedLeagues(matchId: Id): Promise<Answer<League[]>> {
  const address = complete(JOINED_LEAGUES_BY_MATCH_ID, matchId);
  const answer = await getOr<JoinedLeaguesAnswer>(address, {});
  return answer.failed ? answer : { ...answer, data: answer.data.leagues ?? [] };
}

const plain = (name: unknown): string => String(name).trim().toLowerCase();

/** Whether a league can be the new one. What a server does not tell speaks for none and against none. */
function isLike(league: League, like: Kind = {}): boolean {
  const isSame = (field: keyof Kind) =>
    like[field] === undefined || league[field] === undefined || sameId(like[field], league[field]);
  // Only private leagues have a name.
  if (like.name !== undefined && plain(like.name) !== plain(league.name)) return false;
  return isSame('user_id') && isSame('league_type') && isSame('entry_fee');
}

/** The way to look for a league that is new among the user's, and that no other entry has led to. */
const findNewLeague =
  (entry: Omit<OpenEntry, 'since'>): Find<League> =>
  async () => {
    const answer = await joinedLeagues(entry.matchId);
    if (!answer.ok) return isGone(answer) ? null : undefined;
    let found: League | undefined;
    await openEntries.change((entries) => {
      const { beside = [] } = entries.find(({ id }) => id === entry.id) ?? entry;
      found = answer.data.find((league) => {
        const { name } = entering(nameOf(league));
        // A full league may have room again, and be the one that is joined in its place.
        const isOther = name !== entry.id && entries.some(({ id }) => id === name);
        return !isOther && !beside.includes(nameOf(league)) && isLike(league, entry.like);
      });
      return counted(entries, entry.id, found);
    });
    return found ?? null;
  };

/**
 * Sends what brings the user into a league that has no id yet. Where the answer got lost, it is the
 * league that is new among the user's.
 */
export async function enterNewLeague(
  dispatch: Dispatch,
  address: string,
  body: { match_id: Id; league_id?: Id; name?: string; entry_fee?: number | string },
  shown?: ShownPrice,
): Promise<Answer<League & ServerTexts>> {
  const { match_id: matchId, league_id: fullLeague, name, entry_fee } = body;
  const [before, hasRisen] = await Promise.all([
    joinedLeagues(matchId),
    fullLeague !== undefined && isDearer(fullLeague, [], shown),
  ]);
  const beside = namesBefore(before, nameOf);
  if (!beside) return { ...NOTHING_DONE, data: { message: LEAGUES_MISSING } };
  if (hasRisen) return { ...NOTHING_DONE, data: FEE_CHANGED };
  const { leaguesReducer, userReducer } = store.getState();
  const { name: id } = fullLeague === undefined ? creatingLeague(matchId) : entering(fullLeague);
  const full = leaguesReducer.joinLeagueDetailsByMatchId[matchId]?.[String(fullLeague)];
  const like =
    fullLeague === undefined
      ? { name, entry_fee, user_id: userReducer.userData.id }
      : { league_type: full?.league_type, entry_fee: full?.entry_fee };
  const entry = { id, matchId, beside, like };
  const look = async () => {
    await dispatch(getWallet());
    return findNewLeague(entry)();
  };
  const send = () => responseOrResult(post<JoinAnswer, ServerTexts>(address, body), look);
  const answer = await kept(entry, () => certainOutcome(send, look, isTelling));
  // The similar league has filled up, too.
  const isRefused = answer.ok && answer.data.is_rejoin;
  return isRefused ? { ok: false, failed: true, status: 409, data: answer.data } : answer;
}

/**
 * Enters the squads into a league. Where the answer stays away, the league tells whether they are in it. If they
 * are not, they can be sent again, and others once the first can come in no more.
 */
export async function enterLeague(
  address: string,
  body: { match_id: Id; league_id: Id },
  squads: readonly Id[],
  shown?: ShownPrice,
): Promise<Answer<JoinAnswer, JoinAnswer>> {
  const { match_id: matchId, league_id: leagueId } = body;
  const entry = { id: entering(leagueId).name, matchId, into: { leagueId, squads } };
  const [open, hasRisen] = await Promise.all([
    openEntries.all(),
    isDearer(leagueId, squads, shown),
  ]);
  const earlier = open.find(({ id }) => id === entry.id);
  const isOther = earlier?.into?.squads.some((id) => !squads.some((other) => sameId(other, id)));
  if (isOther && Date.now() - earlier!.since < LONGEST) {
    return { ...NOTHING_DONE, data: MAY_COME };
  }
  if (hasRisen) return { ...NOTHING_DONE, data: FEE_CHANGED };
  const look = () => findEntries(leagueId, squads);
  const send = async () => {
    const answer = await responseOrResult(post<JoinAnswer, JoinAnswer>(address, body), look);
    // Refused, or the league is full, because they have come in by the first try.
    const isOut = isRefusal(answer) || (answer.ok && answer.data.is_rejoin);
    const league = earlier && isOut && (await look());
    return league ? found(league) : answer;
  };
  const answer = await kept(entry, () => certainOutcome(send, look, isTelling, true));
  if (!answer.failed || !answer.isLate) return answer;
  const match = store.getState().leaguesReducer.matchData[matchId];
  return { ...answer, data: hasMatchBegun(match, serverTime()) ? tooLate(match) : NOT_IN };
}

/** Whether the squads are in the league: a squad can enter it only once. */
export async function findEntries(league_id: Id, squads: readonly Id[]) {
  const address = complete(GET_JOIN_LEAGUE_DETAILS, league_id);
  const answer = await get<JoinAnswer, JoinAnswer>(address);
  if (!answer.ok) return isGone(answer) ? null : undefined;
  return squads.every((id) => hasJoined(answer.data, id)) ? answer.data : null;
}

/** What has become of an entry that the app has left unfinished. */
export const findEntry = (entry: OpenEntry) =>
  entry.into ? findEntries(entry.into.leagueId, entry.into.squads) : findNewLeague(entry)();

/** Looks on for squads that were not in the league yet, and holds nobody up who sends them again. */
export const followEntry = (entry: OpenEntry): Task<Promise<void>> =>
  task(async (dispatch) => {
    const league = await endOf(() => findEntry(entry), entry.since);
    const isLatest = ({ id, since }: OpenEntry) => id === entry.id && since === entry.since;
    if (!(await openEntries.all()).some(isLatest)) return;
    await endEntry(entry, league ?? undefined);
    if (league) tellEntered(dispatch, entry, league);
  });

/** What was left behind has led into a league after all. */
export function tellEntered(
  dispatch: Dispatch,
  { matchId, into }: OpenEntry,
  league: League,
): void {
  void dispatch(leaguesByMatchId(matchId));
  renewWallet();
  if (!into) return;
  const subject = entering(into.leagueId);
  tell(subject, { type: 'joined', squads: into.squads });
  if (isClosedFor(league)) tell(subject, { type: 'closed' });
  showJoined(dispatch, league);
  // As long as a new user's tour lasts, the app has no tab bar, and only a first league ends it.
  dispatch(setTooltipCoachMarks(false));
  // A promo code may have lost a use by it, which no answer has told.
  void dispatch(getPromoCodes(promoContext(league)));
  void dispatch(getPromocodeForLeagues());
}
