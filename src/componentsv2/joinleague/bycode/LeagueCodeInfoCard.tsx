import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import type { League } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { PromoCodeEntry } from '../../../core/records/offers';
import type { Navigation } from '../../../shell/NavigationService';
import { LeagueAbout } from '../../leagues/leaguescomponent/info/LeagueAbout';
import { PrizeSection } from '../../leagues/leaguescomponent/info/PrizeSection';

interface LeagueCodeInfoCardProps {
  league: League;
  matchStatus?: MatchStatus;
  promocodeForLeague?: readonly PromoCodeEntry[];
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'getParam'>;
  /** The scroll offset of the screen, in points. */
  scrolled: number;
}

export const LeagueCodeInfoCard = (props: LeagueCodeInfoCardProps) => {
  const { promocodeForLeague, scrolled, ...about } = props;
  const { league, matchStatus } = about;
  return (
    <View style={styles.card}>
      <LeagueAbout {...about} codes={promocodeForLeague} onCodeCard />
      <PrizeSection {...{ league, matchStatus, scrolled }} onCodeCard />
    </View>
  );
};

const styles = StyleSheet.create({ card: { gap: 16, paddingBottom: 16 } });
