/*
 * Tests the warning in two ways: the table uses players without teams, so that the counts and
 * match fields decide, and the last test adds teams, one of which has no lineup yet.
 */
import type { MatchData } from '../records/match';
import { lineupWarning } from './lineupWarning';

const players = (playing: number) =>
  Array.from({ length: 30 }, (_, id) => ({ id: String(id), is_playing: id < playing }));

test.each<[string, number, MatchData, ReturnType<typeof lineupWarning>]>([
  ['the lineup of one team', 11, {}, { missing: 2, isFinal: false }],
  ['the lineups of both teams', 22, {}, { missing: 2, isFinal: true }],
  ['incomplete lineups', 14, {}, undefined],
  ['the lineups of both kabaddi teams', 14, { sportId: '3' }, { missing: 2, isFinal: true }],
  ['unofficial lineups', 22, { is_unconfirmed_xi: true }, undefined],
  ['lineups that are not announced yet', 22, { playing_xi_added: false }, undefined],
  ['the lineups of a match that has started', 22, { match_status: 'ongoing' }, undefined],
])('the warning for %s', (_, playing, record, warning) => {
  // Without a team_id, all players share the team undefined, which counts as announced once one of
  // them plays. So 50 and 51, who are not in the list, are missing.
  const squad = { squad: [{ id: 1 }, { id: 2 }, { id: 50 }, { id: 51 }] };
  const match: MatchData = {
    sportId: 1,
    match_status: 'upcoming',
    playing_xi_added: true,
    ...record,
  };
  expect(lineupWarning(squad, match, players(playing))).toEqual(warning);
  expect(lineupWarning({ squad: [{ id: 1 }] }, match, players(playing))).toBeUndefined();
});

test('only players of a team with an announced lineup are missing', () => {
  // Team 1 has ids 0 to 14, of which 0 to 10 play. Nobody plays in team 2 yet.
  const lineups = Array.from({ length: 30 }, (_, id) => ({
    id,
    team_id: id < 15 ? 1 : 2,
    is_playing: id < 11,
  }));
  const match: MatchData = { sportId: 1, match_status: 'upcoming', playing_xi_added: true };
  // Id 1 plays, 12 is left out by team 1, and 20 and 21 still wait for team 2, so one is missing.
  const squad = { squad: [{ id: '1' }, { id: '12' }, { id: '20' }, { id: '21' }] };
  expect(lineupWarning(squad, match, lineups)).toEqual({ missing: 1, isFinal: false });
  const hasLeftTeam = { squad: [{ id: '1' }, { id: '50' }] };
  expect(lineupWarning(hasLeftTeam, match, lineups)).toEqual({ missing: 1, isFinal: false });
});
