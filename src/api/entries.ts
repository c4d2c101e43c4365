import { GET_JOIN_LEAGUE_DETAILS, JOINED_LEAGUES_BY_MATCH_ID } from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { JoinedLeaguesAnswer, League } from '../core/records/league';
import { type Dispatch, store } from '../core/store';
import type { Readable } from './http/numberNames';
import { complete, get, post, type Answer, type ServerTexts } from './http/request';
import type { JoinAnswer } from './joinAnswer';
import {
  certainOutcome,
  isGone,
  looking,
  type Look,
  newBeside,
  NOTHING_DONE,
  paying,
} from './lostAnswers';
import { creatingLeague, entering, isUnderWay } from './money';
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
  /** Where one will be new among the user's: those that he had before. */
  beside?: readonly string[];
}

export const openEntries = unfinished<OpenEntry>('openEntries');

/** The server needs a moment until its wallet knows of an entry. */
const SETTLING = 300;

let onTheirWay = 0;
let haveMet = false;

/**
 * Keeps an entry until it has an end, in case the app has one before. The answers of two entries may
 * overtake each other, and then the wallet itself has to tell what both have left in it.
 */
async function kept<Outcome>(
  entry: Omit<OpenEntry, 'since'>,
  end: () => Promise<Outcome>,
): Promise<Outcome> {
  onTheirWay += 1;
  haveMet ||= onTheirWay > 1;
  try {
    await openEntries.keep({ ...entry, since: Date.now() });
    const outcome = await end();
    await openEntries.forget(entry.id);
    if (haveMet) setTimeout(() => void store.dispatch(getWallet()), SETTLING);
    return outcome;
  } finally {
    onTheirWay -= 1;
    haveMet &&= onTheirWay > 0;
  }
}

/** Sends an entry. An answer without a league says nothing about it, and counts as none. */
const sendEntry =
  <T extends JoinAnswer & Readable<T>, Refusal>(address: string, body: object) =>
  async (): Promise<Answer<T, Refusal>> => {
    const answer = await post<T, Refusal>(address, body, paying);
    const { id, is_rejoin } = (answer.ok && answer.data) || {};
    return answer.ok && id === undefined && !is_rejoin ? NOTHING_DONE : answer;
  };

const nameOf = ({ id }: League): string => String(id);

async function joinedLeagues(matchId: Id): Promise<Answer<League[]>> {
  const address = complete(JOINED_LEAGUES_BY_MATCH_ID, matchId);
  const answer = await get<JoinedLeaguesAnswer>(address, looking);
  return answer.failed ? answer : { ...answer, data: answer.data.leagues ?? [] };
}

/** Those whose entry has had its end. */
const entered = new Set<string>();

/** The way to look for a league that is new among the user's, and that no other entry has led to. */
const findNewLeague = ({ id, matchId, beside = [] }: Omit<OpenEntry, 'since'>): Look<League> =>
  newBeside(
    beside,
    async () => {
      const answer = await joinedLeagues(matchId);
      if (answer.failed) return answer;
      const isOther = (league: League) => {
        const subject = entering(nameOf(league));
        // A full league may have room again, and be the one that is joined in its place.
        return entered.has(nameOf(league)) || (subject.name !== id && isUnderWay(subject));
      };
      return { ...answer, data: answer.data.filter((league) => !isOther(league)) };
    },
    nameOf,
  );

/**
 * Sends what brings the user into a league that has no id yet. Where the answer got lost, it is the
 * league that is new among the user's.
 */
export async function enterNewLeague(
  dispatch: Dispatch,
  address: string,
  body: { match_id: Id; league_id?: Id },
): Promise<Answer<League & ServerTexts>> {
  const { match_id: matchId, league_id: fullLeague } = body;
  const before = await joinedLeagues(matchId);
  if (!before.ok) return NOTHING_DONE;
  const { name: id } = fullLeague === undefined ? creatingLeague(matchId) : entering(fullLeague);
  const entry = { id, matchId, beside: before.data.map(nameOf) };
  const answer = await kept(entry, () =>
    certainOutcome(sendEntry<League & ServerTexts, ServerTexts>(address, body), async () => {
      await dispatch(getWallet());
      return findNewLeague(entry)();
    }),
  );
  if (answer.ok) entered.add(nameOf(answer.data));
  // This answer has no balances, and a refusal means that they are not as they were shown.
  void dispatch(getWallet());
  return answer;
}

/** Enters the squads into a league. Where the answer got lost, the league tells whether they are in it. */
export async function enterLeague(
  address: string,
  body: { match_id: Id; league_id: Id },
  squads: readonly Id[],
): Promise<Answer<JoinAnswer, JoinAnswer>> {
  const { match_id: matchId, league_id: leagueId } = body;
  const entry = { id: entering(leagueId).name, matchId, into: { leagueId, squads } };
  const answer = await kept(entry, () =>
    certainOutcome(sendEntry<JoinAnswer, JoinAnswer>(address, body), () =>
      findEntries(leagueId, squads),
    ),
  );
  if (answer.ok) entered.add(String(leagueId));
  return answer;
}

/** Whether the squads are in the league: a squad can enter it only once. */
export async function findEntries(league_id: Id, squads: readonly Id[]) {
  const address = complete(GET_JOIN_LEAGUE_DETAILS, league_id);
  const answer = await get<JoinAnswer, JoinAnswer>(address, looking);
  if (!answer.ok) return isGone(answer) ? null : undefined;
  const { joined_squad_ids: joined = [] } = answer.data;
  return squads.every((id) => joined.some((other) => sameId(other, id))) ? answer.data : null;
}

/** What has become of an entry that the app has left unfinished. */
export async function findEntry(entry: OpenEntry) {
  const { into } = entry;
  const league = await (into ? findEntries(into.leagueId, into.squads) : findNewLeague(entry)());
  if (league) entered.add(nameOf(league));
  return league;
}
