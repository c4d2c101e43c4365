import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { subscribeToMissionProgress } from '../../../api/push/listener';
import type { MissionProgressNotice } from '../../../core/records/user';
import { SeasonMissionToast } from './SeasonMissionToast';

const GROUP_DURATION = 30_000;

/**
 * Shows the progress of missions from push messages. Toasts are stacked until 30 seconds pass
 * without a new one.
 */
export function SeasonMissions() {
  const [missions, setMissions] = useState<readonly MissionProgressNotice[]>([]);
  useEffect(
    () => subscribeToMissionProgress((mission) => setMissions((list) => [...list, mission])),
    [],
  );
  useEffect(() => {
    if (missions.length === 0) return;
    const timer = setTimeout(() => setMissions([]), GROUP_DURATION);
    return () => clearTimeout(timer);
  }, [missions]);

  return missions.map((mission, position) => (
    <View
      key={`${position} of ${missions.length}`}
      style={[styles.place, { bottom: 134 * position }]}
    >
      <SeasonMissionToast mission={mission} isAbove={position > 0} />
    </View>
  ));
}

const styles = StyleSheet.create({
  // Clips each toast, so that it disappears at the lower edge of its own area.
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 170,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
