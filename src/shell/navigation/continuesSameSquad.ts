import { getLeavePrompt, type RouteParams } from '../NavigationService';

const getSquadId = ({ matchId, userTeamId, isEdit = false }: RouteParams = {}): string =>
  JSON.stringify([String(matchId), String(userTeamId), isEdit]);

/**
 * True if `PickSquad` already holds unsaved changes of the requested squad: a new squad for the
 * same match, or the same saved squad. The user then continues with these, even if the league is
 * another one.
 */
export const continuesSameSquad = (
  key: string,
  current?: RouteParams,
  requested?: RouteParams,
): boolean => getLeavePrompt(key) !== undefined && getSquadId(current) === getSquadId(requested);
