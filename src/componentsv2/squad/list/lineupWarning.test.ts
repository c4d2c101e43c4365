/*
 * Runs one squad of four against lineups of different sizes and circumstances and compares the
 * resulting warnings.
 */
import { type KnownLineup, lineupWarning } from './lineupWarning';

/**
 * The ids are strings from "0", while the squad has numbers, so matching needs a conversion.
 * Eleven players cover 1 and 2 but not 50 and 51: two are missing.
 */
const players = (count: number) => Array.from({ length: count }, (_, id) => ({ id: String(id) }));

test.each<[string, number, Partial<KnownLineup>, ReturnType<typeof lineupWarning>]>([
  ['one team', 11, {}, { missing: 2, isFinal: false }],
  ['both teams', 22, {}, { missing: 2, isFinal: true }],
  ['a part of them', 14, {}, undefined],
  ['both kabaddi teams', 14, { sportId: 3 }, { missing: 2, isFinal: false }],
  ['unofficial ones', 22, { isPoorBroadcastMatch: true }, undefined],
  ['probable ones', 22, { playingElevenAnnounced: false }, undefined],
  ['those of a match that has started', 22, { matchStatus: 'ongoing' }, undefined],
])('lineups: %s', (_, playing, lineup, warning) => {
  const squad = { squad: [{ id: 1 }, { id: 2 }, { id: 50 }, { id: 51 }] };
  const known: KnownLineup = {
    sportId: 1,
    matchStatus: 'upcoming',
    playingElevenAnnounced: true,
    playingElevenPlayers: players(playing),
    ...lineup,
  };
  expect(lineupWarning(squad, known)).toEqual(warning);
  // A squad without missing players gets no warning in any case.
  expect(lineupWarning({ squad: [{ id: 1 }] }, known)).toBeUndefined();
});
