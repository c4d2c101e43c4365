import { View } from 'react-native';

import type { Id } from '../../../core/records/id';
import { actions } from '../../../api';
import { CountDown } from '../../../ui/CountDown';
import { TextView } from '../../../ui/TextView';

export interface PickSquadHeaderProps {
  squadName: string;
  matchDate?: string;
  matchId: Id;
  serverTimeDiff?: number;
}

/** What is being built, for which match, and how much time is left. */
export function PickSquadHeader(props: PickSquadHeaderProps) {
  const { squadName, matchDate, matchId, serverTimeDiff } = props;
  return (
    <View style={{ alignItems: 'center' }}>
      <TextView h3>Pick {squadName}</TextView>
      {!!matchDate && (
        <CountDown
          callFromComponent="Matchheader"
          {...{ matchDate, matchId, serverTimeDiff, actions }}
        />
      )}
    </View>
  );
}
