/*
 * Builds the URL for the players of a match: the id fills the template first, then the sport
 * selects the endpoint.
 */
import { fillTemplate, GET_PLAYERS_BY_EVENT_AND_MATCH_ID } from '../core/endpoints';
import { getSportsEndpoint } from '../core/matches/sports';
import type { Id } from '../core/records/id';

export const playersUrl = (sport: string, matchId: Id): string =>
  getSportsEndpoint(fillTemplate(GET_PLAYERS_BY_EVENT_AND_MATCH_ID, { match_id: matchId }), sport);
