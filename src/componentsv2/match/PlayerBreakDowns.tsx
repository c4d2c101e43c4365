/*
 * Provides one screen component per sport, each unpacking the route's params and handing them to
 * the shared PlayerPoints with its sport fixed.
 */
import type { LeagueScreenProps } from '../../shell/wrappers';
import type { PlayerBreakDownParams } from './breakdown/playerBreakDownParams';
import { PlayerPoints } from './breakdown/PlayerPoints';

type BreakDownProps = LeagueScreenProps<PlayerBreakDownParams>;

function renderBreakdown(
  sport: 'cricket' | 'football' | 'kabaddi',
  { navigation }: BreakDownProps,
) {
  // A route opened without params yields undefined for all three values instead of throwing, and
  // PlayerPoints copes with each being absent.
  const { player, matchId, is_playing: isPlaying } = navigation.state.params ?? {};
  return <PlayerPoints {...{ sport, player, matchId, isPlaying }} goBack={navigation.goBack} />;
}

export const CricketPlayerBreakDown = (props: BreakDownProps) => renderBreakdown('cricket', props);
export const FootballPlayerBreakDown = (props: BreakDownProps) =>
  renderBreakdown('football', props);
export const KBPlayerBreakDown = (props: BreakDownProps) => renderBreakdown('kabaddi', props);
