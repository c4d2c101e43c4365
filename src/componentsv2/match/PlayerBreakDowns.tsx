import type { LeagueScreenProps } from '../../shell/wrappers';
import type { PlayerBreakDownParams } from './breakdown/playerBreakDownParams';
import { PlayerPoints } from './breakdown/PlayerPoints';

type Opened = LeagueScreenProps<PlayerBreakDownParams>;

function breakdownOf(sport: 'cricket' | 'football' | 'kabaddi', { navigation }: Opened) {
  const { player, matchId, is_playing: isPlaying } = navigation.state.params ?? {};
  return <PlayerPoints {...{ sport, player, matchId, isPlaying }} goBack={navigation.goBack} />;
}

export const CricketPlayerBreakDown = (props: Opened) => breakdownOf('cricket', props);
export const FootballPlayerBreakDown = (props: Opened) => breakdownOf('football', props);
export const KBPlayerBreakDown = (props: Opened) => breakdownOf('kabaddi', props);
