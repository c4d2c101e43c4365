/*
 * Runs lineupWarning on a made-up match, varying the number of playing players and the match
 * fields by row.
 */
import { lineupWarning } from './lineupWarning';
import type { MatchData } from './records/match';

/**
 * Ids are the strings "0" to "29", and those below `playing` are in the lineup.
 */
const players = (playing: number) =>
  Array.from({ length: 30 }, (_, id) => ({ id: String(id), is_playing: id < playing }));

test.each<[string, number, MatchData, ReturnType<typeof lineupWarning>]>([
  ['one team', 11, {}, { missing: 2, isFinal: false }],
  ['both teams', 22, {}, { missing: 2, isFinal: true }],
  ['a part of them', 14, {}, undefined],
  ['both kabaddi teams', 14, { sportId: '3' }, { missing: 2, isFinal: true }],
  ['unofficial ones', 22, { is_unconfirmed_xi: true }, undefined],
  ['probable ones', 22, { playing_xi_added: false }, undefined],
  ['those of a match that has started', 22, { match_status: 'ongoing' }, undefined],
])('lineups: %s', (_, playing, record, warning) => {
  // Ids 1 and 2 play in each row, while 50 and 51 are not in the list, so two are missing. The
  // numeric ids only match if they are compared as strings.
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
