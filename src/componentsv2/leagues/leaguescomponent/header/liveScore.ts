import type { MatchData } from '../../../../core/records/match';
import type { Innings, MatchDetails } from '../../../../core/records/score';

export interface TeamInnings {
  first?: Innings;
  second?: Innings;
}

/**
 * Assigns the innings to the teams. The server numbers them in the order of play, and omits innings
 * that have not started.
 */
export function getInningsByTeam({ t1name, t2name, matchDetails = {} }: MatchData) {
  const { innings1, innings2, innings3, innings4 } = matchDetails;
  const pickInningsOfTeam1 = (expected?: Innings, other?: Innings) =>
    expected?.team_name === t1name || other?.team_name === t2name ? expected : other;
  const pickInningsOfTeam2 = (expected?: Innings, other?: Innings) =>
    expected?.team_name === t2name || other?.team_name === t1name ? expected : other;
  const team1: TeamInnings = {
    first: pickInningsOfTeam1(innings1, innings2),
    second: pickInningsOfTeam1(innings3, innings4),
  };
  const team2: TeamInnings = {
    first: pickInningsOfTeam2(innings2, innings1),
    second: pickInningsOfTeam2(innings4, innings3),
  };
  return { team1, team2 };
}

/** Returns "120/3" and, except in test matches, "( 15.2 )". */
export function formatInnings({ first, second }: TeamInnings, isTest: boolean) {
  const score = (innings: Innings) => `${innings.score ?? 0}/${innings.wkts ?? 0}`;
  if (!first) return undefined;
  if (isTest) return { score: second ? `${score(first)} &  ${score(second)}` : score(first) };
  return { score: score(first), overs: Number(first.overs) > 0 ? `( ${first.overs} )` : '( 0 )' };
}

const hasBegun = (innings: Innings | undefined): innings is Innings =>
  !!innings && (Number(innings.score) > 0 || !!innings.batting_stats?.length);

/** Returns the current run rate, and in a chase also the required one. */
export function formatRunRate({ innings1, innings2 }: MatchDetails): string {
  if (!hasBegun(innings2)) return `CRR: ${innings1?.runrate ?? 0}`;
  const { runrate = 0, req_run_rate: needed } = innings2;
  return Number(needed) ? `CRR: ${runrate} | RRR: ${needed}` : `CRR: ${runrate}`;
}

/** Returns the elapsed minutes, up to 40. The clock of each half counts down from 20:00. */
export function getKabaddiMinute({ events, match_info_match_info: info }: MatchDetails): number {
  const last = events?.at(-1);
  if (!info || !last) return 40;
  if (Number(info.status) === 2) return events?.some(({ game_state: half }) => half === 2) ? 40 : 0;
  const minutesLeft = Number.parseInt(last.event_time ?? '', 10) || 0;
  return Math.abs(20 - minutesLeft) + (last.game_state === 2 ? 20 : 0);
}

/** Undefined unless the match is live and the referee has added time. */
export const formatAddedTime = ({ matchStatus, matchDetails }: MatchData): string | undefined =>
  matchStatus === 'ongoing' && Number(matchDetails?.added_time) > 0
    ? `+${matchDetails?.added_time}`
    : undefined;
