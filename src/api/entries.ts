import { GET_JOIN_LEAGUE_DETAILS, JOINED_LEAGUES_BY_MATCH_ID } from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { JoinedLeaguesAnswer, League } from '../core/records/league';
import type { Dispatch } from '../core/store';
import { complete, get, post, type Answer, type ServerTexts } from './http/request';
import type { JoinAnswer } from './joinAnswer';
import { looking, newIn, outcome, paying, UNCLEAR } from './money';
import { getWallet } from './wallet';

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
  const answer = await outcome(
    post<League & ServerTexts>(address, body, paying),
    async () => {
      await dispatch(getWallet());
      return findLeague();
    },
    UNCLEAR,
  );
  // It does not tell what the fee has left.
  if (answer.ok) void dispatch(getWallet());
  return answer;
}

/** Whether the squads are in the league: a squad can enter it only once. */
export async function findEntries(league_id: Id, squads: readonly Id[]) {
  const address = complete(GET_JOIN_LEAGUE_DETAILS, league_id);
  const answer = await get<JoinAnswer, JoinAnswer>(address, looking);
  const joined = answer.ok ? answer.data.joined_squad_ids : undefined;
  if (!answer.ok || !joined) return undefined;
  return squads.every((id) => joined.some((other) => sameId(other, id))) ? answer.data : null;
}
