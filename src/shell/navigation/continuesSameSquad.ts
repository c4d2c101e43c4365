import { getLeavePrompt, type RouteParams } from '../NavigationService';

const getSquadId = ({ matchId, userTeamId, isEdit = false }: RouteParams = {}): string =>
  JSON.stringify([String(matchId), String(userTeamId), isEdit]);

/**
 * Whether `PickSquad` is opened for the squad that it holds already, unsaved: a new one of the same match, or
 * the same saved one. Then it goes on with that, even if it is for another league now.
 */
export const continuesSameSquad = (
  key: string,
  current?: RouteParams,
  requested?: RouteParams,
): boolean => getLeavePrompt(key) !== undefined && getSquadId(current) === getSquadId(requested);
