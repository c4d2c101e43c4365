import { StyleSheet, View } from 'react-native';

import { disambiguateNames } from '../../core/matches/players';
import { sameId } from '../../core/records/id';
import type { Player, Squad } from '../../core/records/squad';
import { DashedLine } from '../DashedLine';
import { PlayerName } from './PlayerName';
import { SquadMark } from './SquadMark';
import { TeamLogo } from './TeamLogo';

interface SquadLeadersProps {
  squad: Squad;
  superSub?: Player | null;
}

export function SquadLeaders({ squad, superSub }: SquadLeadersProps) {
  const players = disambiguateNames(squad.squad ?? []);
  const withId = (id: Squad['captain']) => players.find((player) => sameId(player.id, id));
  const captain = withId(squad.captain);
  const viceCaptain = withId(squad.vice_captain);
  const names = [captain, viceCaptain, superSub].map((player) => player?.short_name);
  return (
    <>
      <Leader player={captain} names={names} mark="captain" />
      <Leader player={viceCaptain} names={names} mark="viceCaptain" />
      {!!superSub?.short_name && (
        <>
          <DashedLine style={styles.line} />
          <Leader player={superSub} names={names} mark="superSub" />
        </>
      )}
    </>
  );
}

interface LeaderProps {
  player?: Player;
  /** All names on the card, which get the same font size. */
  names: readonly (string | undefined)[];
  mark: 'captain' | 'viceCaptain' | 'superSub';
}

const Leader = ({ player, names, mark }: LeaderProps) => (
  <View style={styles.leader}>
    <TeamLogo uri={player?.team_logo} team={player?.team_short_name} size={18} />
    <PlayerName
      name={player?.short_name}
      siblingNames={names}
      textTransform="capitalize"
      containerStyle={styles.name}
    />
    <SquadMark role={mark} size={20} />
  </View>
);

const styles = StyleSheet.create({
  leader: {
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  name: { flex: 1 },
  line: { marginVertical: 4, marginHorizontal: 10 },
});
