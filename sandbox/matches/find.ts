/*
 * Looks up what a request names and checks that a match still takes entries, so that route
 * handlers can go on with values that exist. Each failure ends in `refuse`, which must not return:
 * the code after it relies on the lookup or check having succeeded.
 */
import type { FastifyRequest } from 'fastify';
import { refuse, worldOf, type Fields } from '../http';
import type { User } from '../users/users';
import type { League } from './league';
import type { LiveMatch } from './match';
import type { SavedSquad } from './squads';

export const requireMatch = (
  request: FastifyRequest,
  fields: Fields,
  name = 'match_id',
): LiveMatch =>
  worldOf(request).matches.match(fields.id(name)) ??
  refuse(404, 'Match not found', 'This match is not in the list any more.');

/** Accepts the league's id or its invite code. */
export const requireLeague = (
  request: FastifyRequest,
  fields: Fields,
  name = 'league_id',
): League =>
  worldOf(request).matches.league(fields.text(name)) ??
  refuse(404, 'League not found', 'Check the league code again.');

/**
 * Searches only this user's squads for this match, so the id of somebody else's squad gives the
 * same 404. Ids are compared as text, so 7 and '7' are equal.
 */
export const squadOf = (match: LiveMatch, user: User, id: unknown): SavedSquad =>
  match.squads.of(user).find((squad) => String(squad.id) === String(id)) ??
  refuse(404, 'Squad not found', 'Create a squad for this match first.');

export function requireUpcoming({ isUpcoming, record }: LiveMatch): void {
  if (isUpcoming) return;
  const isCalledOff = record.match_status === 'cancelled';
  refuse(409, isCalledOff ? 'Match got cancelled' : 'Match started', 'Try some other match');
}

/**
 * The closed check comes first, so a closed match gets its own message whether or not it is still
 * upcoming.
 */
export function requireLeaguesOpen(match: LiveMatch): void {
  if (match.isClosed) {
    refuse(409, 'Match will open soon', "Leagues for this match hasn't created yet.");
  }
  requireUpcoming(match);
}
