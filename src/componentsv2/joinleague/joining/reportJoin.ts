import { logRegistration } from '../../../api/session/sessionStart';
import { callAllEvents } from '../../../core/analytics';
import { eventPrefix } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import { appEvents } from '../../../platform/appEvents';

const eventCodes: Record<string, string | undefined> = {
  pyramid: 'sprstr',
  double_your_money: 'mtplr',
  hit_a_four: 'mtplr',
  hit_a_six: 'mtplr',
};

const getEventCode = ({
  league_type: type = '',
  max_limit: maxLimit,
}: League): string | undefined => {
  if (type === 'head_to_head') return Number(maxLimit) > 2 ? 'btls' : 'h2h';
  return eventCodes[type];
};

interface Join {
  /** As loaded before the join, with the balances of that time. */
  league: League;
  leagueId: Id;
  matchId: Id;
  sportId?: Id;
  userId?: Id;
  squads: readonly Id[];
  fee: number | 'FREE';
}

/** Reports a join to analytics, the attribution service and the social network. */
export function reportJoin({
  league,
  leagueId,
  matchId,
  sportId,
  userId,
  squads,
  fee,
}: Join): void {
  const values = {
    league_id: leagueId,
    entry_fee: fee,
    league_type: league.league_type,
    bonus_amount: league.wallet_bonus_amount,
    withdrawal_amount: league.wallet_withdrawal_amount,
    unutilized_amount: league.wallet_unutilized_amount,
  };
  const eventCode = getEventCode(league);
  if (eventCode) {
    const sport = eventPrefix(sportId);
    const squad_id = [...squads];
    callAllEvents(`${sport}_${eventCode}_slct_sqdandjn`, userId, {
      ...values,
      squad_id,
      match_id: matchId,
    });
  }
  const name = 'league_joined';
  logRegistration(name, values);
  appEvents.logEvent(name, values);
}
