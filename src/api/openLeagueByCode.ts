import { NavigationService } from '../shell/NavigationService';
import { actions } from '.';

/** Opens the league with this invite code, where the user can join it. */
export async function openLeagueByCode(
  code: string,
  sporttype = 'cricket',
  activeTab?: string,
): Promise<void> {
  await actions.getLeagueByCode(sporttype, code, (league) => {
    const { match_id: matchId, sport_id, total_joined_squads: totalJoinedSquads } = league ?? {};
    if (!matchId) return;
    void actions.leaguesByMatchId(matchId);
    if (!sport_id) return;
    NavigationService.navigate('Leagues', {
      sporttype,
      matchId,
      sport_id,
      leagueCode: code,
      totalJoinedSquads,
      fromInvite: true,
      invitedAt: Date.now(),
      league_id: undefined,
      ...(activeTab && { activeTab }),
    });
  });
}
