import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import type { Player, Squad } from '../../../core/records/squad';

export interface KnownLineup {
  sportId: Id;
  matchStatus?: MatchStatus;
  /** The match's players who are playing, as far as that is known. */
  playingElevenPlayers?: readonly Player[];
  playingElevenAnnounced?: boolean;
  /** The lineup comes from unofficial sources. */
  isPoorBroadcastMatch?: boolean;
}

interface LineupWarning {
  /** How many of the squad's players are not playing. */
  missing: number;
  /** Both teams are complete, so that nobody will be added. */
  isFinal: boolean;
}

const BOTH_TEAMS = 22;
const ONE_TEAM = 11;
const KABADDI_TEAMS = 14;

/** What there is to say about a squad once the lineups are out; nothing where they can still change. */
export function lineupWarning(squad: Squad, lineup: KnownLineup): LineupWarning | undefined {
  const { playingElevenPlayers: playing = [] } = lineup;
  const isKnown =
    playing.length === BOTH_TEAMS ||
    playing.length === ONE_TEAM ||
    (Number(lineup.sportId) === 3 && playing.length >= KABADDI_TEAMS);
  if (!isKnown || !lineup.playingElevenAnnounced) return undefined;
  if (lineup.matchStatus !== 'upcoming' || lineup.isPoorBroadcastMatch) return undefined;

  const ids = new Set(playing.map(({ id }) => String(id)));
  const missing = squad.squad?.filter(({ id }) => !ids.has(String(id))).length ?? 0;
  return missing > 0 ? { missing, isFinal: playing.length === BOTH_TEAMS } : undefined;
}
