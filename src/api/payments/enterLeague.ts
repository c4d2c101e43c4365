import { GET_JOIN_LEAGUE_DETAILS, JOINED_LEAGUES_BY_MATCH_ID } from '../../core/endpoints';
import { entryFeeSplit, type EntryFeeSplit } from '../../core/leagues/entryFeeSplit';
import { hasJoined } from '../../core/leagues/placesLeft';
import { promoContext } from '../../core/leagues/promoCodes';
import { orZero } from '../../core/lists';
import { hasMatchBegun } from '../../core/matches/matchPhase';
import { sameId, type Id } from '../../core/records/id';
import type { JoinedLeaguesResponse, League } from '../../core/records/league';
import type { MatchData } from '../../core/records/match';
import type { PromoCodeEntry } from '../../core/records/offers';
import { serverTime } from '../../core/serverTime';
import { type Action, type Dispatch, store, type Thunk } from '../../core/store';
import { setTooltipCoachMarks } from '../hints';
import {
  appendEncoded,
  get,
  getOrDefault,
  post,
  thunk,
  type ApiResponse,
  type ServerTexts,
} from '../http/request';
import { leaguesByMatchId } from '../leagues';
import { getPromoCodes, getPromocodeForLeagues } from '../promoCodes';
import { failureToast } from '../toast';
import { waitForToastTurn } from '../waitForToastTurn';
import { canJoinNoMore, type JoinResponse } from './joinResponse';
import { loadUntilLeagueListed } from './loadUntilLeagueListed';
import { isGone, isRefusal, NOTHING_DONE, STILL_CHECKING, toResponse } from './lostResponses';
import { creatingLeague, enteringLeague, isInProgress, notifyScreens } from './moneyOperations';
import {
  checkPayment,
  findNewIn,
  type FindPayment,
  type PendingPayment,
  pendingPayments,
  PROCESSING_TIME,
  readKnownIds,
  removePayment,
  type ResultList,
  sendPayment,
} from './pendingPayments';
import { refreshWallet } from './refreshWallet';
import { showJoinedLeague } from './showJoinedLeague';

const LEAGUES_MISSING = 'No money was deducted. Check your connection and try again.';

/** Shown if other squads were sent before, and may still join. */
const OTHERS_MAY_JOIN = {
  title: STILL_CHECKING.title,
  message: 'Your other squad may still join. Try again in a minute.',
} satisfies ServerTexts;

const NOT_JOINED_YET = {
  title: 'Not joined yet',
  message: 'This may still go through. The same squad pays only once.',
} satisfies ServerTexts;

const hasStarted = (match?: MatchData): boolean => hasMatchBegun(match, serverTime());

/** After a restart, the match may not be loaded. */
export const notJoinedToast = (matchId: Id = ''): Action => {
  const match = store.getState().leaguesReducer.matchData[matchId];
  const hint = hasStarted(match) ? '' : ' You can join again until the match starts.';
  return failureToast('Earlier league not joined', `No money was deducted.${hint}`);
};

const matchStarted = ({ matchStatus }: MatchData = {}): ServerTexts => ({
  title: matchStatus === 'cancelled' ? 'Match got cancelled' : 'Match started',
  message: "You have not joined. If it still goes through, we'll tell you.",
});

const FEE_CHANGED = {
  message: 'No money was deducted. The entry fee has changed: please check it.',
} satisfies ServerTexts;

/** The price on the button that the user has pressed. */
export interface ShownPrice {
  fee: EntryFeeSplit['entryFeeAfterDiscount'];
  promoCode?: PromoCodeEntry;
}

/** In ms. If the current fee takes longer to load, the user joins at the shown price. */
const FEE_TIMEOUT = 5000;

/** In ms. The server updates the wallet a little after the response. */
const WALLET_DELAY = 300;

/**
 * Sends the payment for a league. Afterwards, the wallet is loaded: responses may overtake each
 * other, and a refusal means that the balances differ from those on the screen.
 */
async function payForLeague<T extends JoinResponse, Refusal>(
  payment: Omit<PendingPayment, 'since'> & { matchId: Id },
  send: () => Promise<ApiResponse<T, Refusal>>,
  findResult: FindPayment<T & Refusal>,
  canRetry = false,
): Promise<ApiResponse<T, Refusal>> {
  const response = await sendPayment(payment, send, findResult, {
    isComplete: ({ id, is_rejoin }) => id !== undefined || !!is_rejoin,
    idOf: (league) => (league.is_rejoin ? undefined : String(league.id)),
    canRetry,
  });
  if (response.ok && !response.data.is_rejoin) {
    void store.dispatch(loadUntilLeagueListed(payment.matchId, response.data));
  }
  setTimeout(refreshWallet, WALLET_DELAY);
  return response;
}

/**
 * True if the squads cost more than the user has read: the league's fee has risen, or a discount is
 * used up. Squads that are in the league by an earlier attempt are paid for already.
 */
async function isDearer(
  leagueId: Id,
  squads: readonly Id[],
  shown: ShownPrice | undefined,
): Promise<boolean> {
  if (!shown) return false;
  const url = appendEncoded(GET_JOIN_LEAGUE_DETAILS, leagueId);
  const { ok, data: league } = await get<League>(url, { timeout: FEE_TIMEOUT });
  if (!ok || squads.some((id) => hasJoined(league, id))) return false;
  const { entryFeeAfterDiscount } = entryFeeSplit(league, squads.length, shown.promoCode);
  return orZero(entryFeeAfterDiscount) > orZero(shown.fee);
}

const normalizeName = (name: unknown): string => String(name).trim().toLowerCase();

/** True if this may be the new league. Fields that the server omits are not compared. */
const isLike = (league: League, { name, ...like }: PendingPayment['like'] = {}): boolean =>
  // Only private leagues have a name.
  (name === undefined || normalizeName(name) === normalizeName(league.name)) &&
  (['user_id', 'league_type', 'entry_fee'] as const).every(
    (field) =>
      like[field] === undefined ||
      league[field] === undefined ||
      sameId(like[field], league[field]),
  );

/** The user's leagues of a match. */
const joinedLeagues = (matchId: Id): ResultList<League> => ({
  async load() {
    const url = appendEncoded(JOINED_LEAGUES_BY_MATCH_ID, matchId);
    const response = await getOrDefault<JoinedLeaguesResponse>(url, {});
    return response.failed ? response : { ...response, data: response.data.leagues ?? [] };
  },
  idOf: ({ id }) => String(id),
  canBeResult(league, { like }, others) {
    // Another payment may be joining this league, since full leagues can have room again.
    const { name } = enteringLeague(league.id ?? '');
    return !others.some(({ id }) => id === name) && isLike(league, like);
  },
});

/**
 * Creates a league, or joins one like `league_id`, which is full. The new league has no id before
 * the response.
 */
export async function enterNewLeague(
  url: string,
  body: { match_id: Id; league_id?: Id; name?: string; entry_fee?: number | string },
  shown?: ShownPrice,
): Promise<ApiResponse<League & ServerTexts>> {
  const { match_id: matchId, league_id: fullLeague, name, entry_fee } = body;
  const leagues = joinedLeagues(matchId);
  const [known, hasRisen] = await Promise.all([
    readKnownIds(leagues),
    fullLeague !== undefined && isDearer(fullLeague, [], shown),
  ]);
  if (!known) return { ...NOTHING_DONE, data: { message: LEAGUES_MISSING } };
  if (hasRisen) return { ...NOTHING_DONE, data: FEE_CHANGED };
  const { leaguesReducer, userReducer } = store.getState();
  const { name: id } =
    fullLeague === undefined ? creatingLeague(matchId) : enteringLeague(fullLeague);
  const full = leaguesReducer.joinLeagueDetailsByMatchId[matchId]?.[String(fullLeague)];
  const like =
    fullLeague === undefined
      ? { name, entry_fee, user_id: userReducer.userData.id }
      : { league_type: full?.league_type, entry_fee: full?.entry_fee };
  const payment = { id, type: 'league', matchId, like, ...known } as const;
  const findResult = findNewIn<JoinResponse>(leagues);
  const send = () => post<JoinResponse, ServerTexts>(url, body);
  const response = await payForLeague(payment, send, findResult);
  // The similar league is full, too.
  const isRefused = response.ok && response.data.is_rejoin;
  return isRefused ? { ok: false, failed: true, status: 409, data: response.data } : response;
}

/**
 * Joins a league with these squads. If that may still go through later, the user can send the same
 * squads again, and others only once it cannot.
 */
export async function enterLeague(
  url: string,
  body: { match_id: Id; league_id: Id },
  squads: readonly Id[],
  shown?: ShownPrice,
): Promise<ApiResponse<JoinResponse, JoinResponse>> {
  const { match_id: matchId, league_id: leagueId } = body;
  const { name: id } = enteringLeague(leagueId);
  const [payments, hasRisen] = await Promise.all([
    pendingPayments.readAll(),
    isDearer(leagueId, squads, shown),
  ]);
  const earlierPayment = payments.find((payment) => payment.id === id);
  const mayStillJoin = !!earlierPayment && Date.now() - earlierPayment.since < PROCESSING_TIME;
  const isOther = earlierPayment?.joining?.squads.some(
    (one) => !squads.some((other) => sameId(other, one)),
  );
  if (mayStillJoin && isOther) return { ...NOTHING_DONE, data: OTHERS_MAY_JOIN };
  if (hasRisen) return { ...NOTHING_DONE, data: FEE_CHANGED };
  const findResult = () => findJoinedLeague(leagueId, squads);
  const send = async () => {
    const response = await post<JoinResponse, JoinResponse>(url, body);
    // The server may refuse them, or call the league full, since the first attempt went through.
    const isRejected = isRefusal(response) || (response.ok && response.data.is_rejoin);
    const league = earlierPayment && isRejected && (await findResult());
    return league ? toResponse(league) : response;
  };
  const payment = { id, type: 'league', matchId, joining: { leagueId, squads } } as const;
  const result = await payForLeague(payment, send, findResult, true);
  if (!result.failed || !result.isTimeout) {
    const isFull = !!result.data?.is_rejoin;
    if (!mayStillJoin || (!result.failed && !isFull)) return result;
    // The server has refused only this attempt. The checks of the earlier one may have ended in the
    // meantime, so they start again.
    await pendingPayments.save({ ...earlierPayment, isRefused: !isFull });
    void store.dispatch(followJoin(id));
    // The earlier one may have taken the last slot. Joining a similar league could then cost twice.
    return isFull ? { ...NOTHING_DONE, data: STILL_CHECKING } : result;
  }
  void store.dispatch(followJoin(id));
  const match = store.getState().leaguesReducer.matchData[matchId];
  return { ...result, data: hasStarted(match) ? matchStarted(match) : NOT_JOINED_YET };
}

/**
 * The league if every squad is in it, or some of them. Null if not, undefined if the request
 * failed.
 */
export async function findJoinedLeague(
  league_id: Id,
  squads: readonly Id[],
  quantity: 'every' | 'some' = 'every',
) {
  const url = appendEncoded(GET_JOIN_LEAGUE_DETAILS, league_id);
  const response = await get<JoinResponse, JoinResponse>(url);
  if (!response.ok) return isGone(response) ? null : undefined;
  return squads[quantity]((id) => hasJoined(response.data, id)) ? response.data : null;
}

/** Finds the league of a stored payment. */
export const findLeague: FindPayment<League> = async (payment) => {
  const { matchId = '', joining } = payment;
  return joining
    ? findJoinedLeague(joining.leagueId, joining.squads)
    : findNewIn(joinedLeagues(matchId))(payment);
};

/**
 * Goes on checking a join in the background, and shows its result. The user may join again in the
 * meantime.
 */
export const followJoin = (id: string): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const findPending = async () =>
      (await pendingPayments.readAll()).find((payment) => payment.id === id);
    const payment = await findPending();
    if (!payment?.joining) return;
    const { leagueId, squads } = payment.joining;
    const complete = await checkPayment(payment, findLeague);
    // An earlier attempt may have gone through with fewer squads.
    const findSome = () => findJoinedLeague(leagueId, squads, 'some');
    const league = complete === null ? await checkPayment(payment, findSome, 0) : complete;
    if (league !== undefined) await waitForToastTurn();
    // If the user has joined again, the newer payment shows the result.
    const latest = await findPending();
    if (!latest || latest.since > payment.since) return;
    await removePayment(payment, league ? String(league.id) : undefined);
    if (league) showFoundLeague(dispatch, payment, league);
    else if (league === null && !latest.isRefused && !isInProgress({ name: id }))
      dispatch(notJoinedToast(payment.matchId));
  });

/** Shows the league of a payment whose result was found later. */
export function showFoundLeague(
  dispatch: Dispatch,
  { matchId = '', joining }: PendingPayment,
  league: League,
): void {
  void dispatch(loadUntilLeagueListed(matchId, league));
  void dispatch(leaguesByMatchId(matchId));
  refreshWallet();
  if (!joining) return;
  const operation = enteringLeague(joining.leagueId);
  const squads = joining.squads.filter((id) => hasJoined(league, id));
  notifyScreens(operation, { type: 'joined', squads });
  if (canJoinNoMore(league)) notifyScreens(operation, { type: 'closed' });
  showJoinedLeague(dispatch, league);
  // During a new user's tour, the app has no tab bar. Only the first league ends the tour.
  dispatch(setTooltipCoachMarks(false));
  // The join may have used a promo code, so the codes are loaded again.
  void dispatch(getPromoCodes(promoContext(league)));
  void dispatch(getPromocodeForLeagues());
}
