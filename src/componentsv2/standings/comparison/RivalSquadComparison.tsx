import type { ReactElement } from 'react';
import { View } from 'react-native';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { Scroll } from '../../../ui/Scroll';
import { TextView } from '../../../ui/TextView';

export interface RivalSquadComparisonProps {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  leagueId: Id;
  /** The rival's row of the standings. */
  rivalInfo?: LeagueEntry;
  /** The user's own row, which tells what was won. */
  ownInfo?: LeagueEntry;
  /** Both are first, and nobody has won. */
  isTied?: boolean;
  /** Scrolls with the squads: the league, and what has come of it. */
  header?: ReactElement;
  /** Loads what the header shows, when the view is pulled down. */
  onRefresh?: () => unknown;
  actions: Actions;
  navigation: Navigation;
}

/** The squads of a one-to-one league beside each other. */
export const RivalSquadComparison = (props: RivalSquadComparisonProps) => (
  <Scroll onRefresh={props.onRefresh}>
    {props.header}
    <View style={{ flexDirection: 'row', justifyContent: 'space-around', padding: 16 }}>
      {[props.rivalInfo, props.ownInfo].map((entry, side) => (
        <TextView
          key={side}
          h2
        >{`${entry?.user_profile_name ?? '-'} ${entry?.total_points ?? 0}`}</TextView>
      ))}
    </View>
  </Scroll>
);
