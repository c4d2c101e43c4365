import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Player } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import { Body, Header, Left, Right } from '../../../ui/Header';
import { EmptyState } from '../../../ui/EmptyState';
import { tabular } from '../../../ui/fonts';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { icons } from '../../../ui/icons';
import { RoleIcon } from '../../../ui/RoleIcon';
import { Screen } from '../../../ui/Screen';
import { Scroll } from '../../../ui/Scroll';
import { TeamLogo } from '../../../ui/TeamLogo';
import { TextView } from '../../../ui/TextView';
import { BreakupTable } from '../../squad/stats/BreakupTable';
import { breakdowns } from './matchBreakdown';

interface PlayerPointsProps {
  sport: keyof typeof breakdowns;
  player?: Player;
  isPlaying?: boolean;
  goBack: () => void;
}

/** How a player earned the points of a match. */
export function PlayerPoints({ sport, player = {}, isPlaying, goBack }: PlayerPointsProps) {
  const statistics = useSelector((state: RootState) => state.leaguesReducer);
  const sections = breakdowns[sport](statistics, player.player_id ?? '');
  return (
    <Screen
      onBack={goBack}
      header={
        <Header style={styles.header}>
          <Left>
            <IconButton accessibilityLabel="Back" width={50} height={50} onPress={goBack}>
              <Icon name={icons.back} width={22} height={22} />
            </IconButton>
          </Left>
          <Body customStyle={styles.middle}>
            {sport === 'cricket' && <RoleIcon player={player} size={20} />}
            <View style={styles.names}>
              <TextView h3 truncate accessibilityRole="header">
                {player.name}
              </TextView>
              {sport !== 'cricket' && (
                <TextView extraSmall opacity={0.8}>
                  {player.role}
                </TextView>
              )}
            </View>
            {sport === 'kabaddi' && <TeamLogo uri={player.team_logo} size={25} />}
          </Body>
          <Right customStyle={styles.points}>
            <TextView smallBold style={tabular}>{`${player.total_points ?? 0} pts`}</TextView>
          </Right>
        </Header>
      }
    >
      {isPlaying ? (
        <Scroll contentContainerStyle={styles.table}>
          <BreakupTable sections={sections} isCricket={sport === 'cricket'} />
        </Scroll>
      ) : (
        <EmptyState
          imageUrl={require('../../../imagesv2/ui/player_rested.svg')}
          description="This player hasn't played this match"
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { flexWrap: 'nowrap', minHeight: 56 },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 8 },
  names: { flexShrink: 1 },
  points: { width: 'auto', paddingHorizontal: 16 },
  table: { padding: 16 },
});
