import { LeagueCard, type LeagueCardProps } from './LeagueCard';
import { LeagueCardH2H } from './LeagueCardH2H';
import { LeagueCardMultiplier } from './LeagueCardMultiplier';

/** The card for the league's type. The user can't open or join the league from it. */
export function DisabledLeagueCard(props: Omit<LeagueCardProps, 'disabled' | 'fromInfoModal'>) {
  switch (props.league.league_type) {
    case 'winner_takes_all':
    case 'pyramid':
    case 'all_star':
      return <LeagueCard {...props} fromInfoModal disabled />;
    case 'head_to_head':
      return <LeagueCardH2H {...props} disabled />;
    case 'double_your_money':
    case 'hit_a_four':
    case 'hit_a_six':
      return <LeagueCardMultiplier {...props} disabled />;
    default:
      return null;
  }
}
