import { GET_JOIN_LEAGUE_DETAILS, JOINED_LEAGUES_BY_MATCH_ID } from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { JoinedLeaguesAnswer, League } from '../core/records/league';
import type { Dispatch } from '../core/store';
import { complete, get, post, type Answer, type ServerTexts } from './http/request';
import type { JoinAnswer } from './joinAnswer';
import { certainOutcome, looking, newIn, NOTHING_DONE, paying } from './lostAnswers';
import { getWallet } from './wallet';

/** Sends an entry. An answer without a league says nothing about it, and counts as none. */
const sendEntry =
  <T extends JoinAnswer, Refusal>(address: string, body: object) =>
  async (): Promise<Answer<T, Refusal>> => {
    const answer = await post<T, Refusal>(address, body, paying);
    const { id, is_rejoin } = (answer.ok && answer.data) || {};
    return answer.ok && id === undefined && !is_rejoin ? NOTHING_DONE : answer;
  };

/**
 * Sends what brings the user into a league that has no id yet. Where the answer got lost, it is the
 * league that is new among the user's.
 */
export async function enterNewLeague(
  dispatch: Dispatch,
  address: string,
  body: { match_id: Id },
): Promise<Answer<League & ServerTexts>> {
  const joined = complete(JOINED_LEAGUES_BY_MATCH_ID, body.match_id);
  const findLeague = await newIn<League>(
    async () => {
      const answer = await get<JoinedLeaguesAnswer>(joined, looking);
      return answer.failed ? answer : { ...answer, data: answer.data.leagues ?? [] };
    },
    ({ id }) => id,
  );
  const answer = await certainOutcome(
    sendEntry<League & ServerTexts, ServerTexts>(address, body),
    findLeague &&
      (async () => {
        await dispatch(getWallet());
        return findLeague();
      }),
  );
  // This answer has no balances.
  if (answer.ok) void dispatch(getWallet());
  return answer;
}

/** Enters the squads into a league. Where the answer got lost, the league tells whether they are in it. */
export const enterLeague = (
  address: string,
  body: { league_id: Id },
  squads: readonly Id[],
): Promise<Answer<JoinAnswer, JoinAnswer>> =>
  certainOutcome(sendEntry<JoinAnswer, JoinAnswer>(address, body), () =>
    findEntries(body.league_id, squads),
  );

/** Whether the squads are in the league: a squad can enter it only once. */
export async function findEntries(league_id: Id, squads: readonly Id[]) {
  const address = complete(GET_JOIN_LEAGUE_DETAILS, league_id);
  const answer = await get<JoinAnswer, JoinAnswer>(address, looking);
  if (!answer.ok) return undefined;
  const { joined_squad_ids: joined = [] } = answer.data;
  return squads.every((id) => joined.some((other) => sameId(other, id))) ? answer.data : null;
}
