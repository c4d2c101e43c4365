/*
 * Builds the football and kabaddi timeline components from one factory; they differ in the
 * function that turns match data into entries. A component reads the store into a snapshot instead
 * of subscribing to it. It takes a new snapshot when the offscreen flag changes or when a pull to
 * refresh has finished loading. The entries become list rows, and an empty snapshot shows
 * `NoScore` instead.
 */
import { Image } from 'expo-image';
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MatchData } from '../../../core/records/match';
import { store } from '../../../core/store';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { List } from '../../../ui/layout/List';
import { OffscreenContext } from '../../../ui/overlays/openModals';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import type { SceneProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { NoScore } from '../fullscore/NoScore';
import { refreshPoints } from '../fullscore/useLoadPlayerPoints';
import { getFootballTimeline } from './getFootballTimeline';
import { getKabaddiTimeline } from './getKabaddiTimeline';
import type { TimelineEntry } from './timelineEntry';
import { timelinePictures } from './timelinePictures';

type TimelineProps = Pick<SceneProps, 'matchId' | 'sportId' | 'matchStatus' | 'actions'>;

/**
 * Call this at module level, as below. A call during render would create a new component type each
 * time, and React would then discard the snapshot.
 */
const createTimeline = (getEntries: (match: MatchData) => TimelineEntry[]) =>
  function Timeline({ matchId, sportId, matchStatus, actions }: TimelineProps) {
    const isOffscreen = use(OffscreenContext);
    // The `matchStatus` prop comes last in the spread, so it overrides the stored one. A match
    // that is absent from the store spreads as nothing.
    const takeSnapshot = () => ({
      isOffscreen,
      entries: getEntries({ ...store.getState().leaguesReducer.matchData[matchId], matchStatus }),
    });
    // The list does not change while the user reads it. It updates when they return or pull to
    // refresh.
    const [snapshot, setSnapshot] = useState(takeSnapshot);
    // Setting state during render makes React render again at once. The new snapshot holds the
    // current flag, so the condition is then false; without the flag in the snapshot this would
    // loop.
    if (isOffscreen !== snapshot.isOffscreen) setSnapshot(takeSnapshot);
    const refresh = async () => {
      // Both loads must succeed before the snapshot is replaced. If one rejects, the old entries
      // stay.
      await Promise.all([actions.getLiveScore(matchId, sportId), refreshPoints(matchId, actions)]);
      setSnapshot(takeSnapshot);
    };
    const { entries } = snapshot;
    if (entries.length === 0) return <NoScore {...{ matchId, matchStatus }} />;
    return (
      <List
        data={entries}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <TimelineRow {...item} isLast={index === entries.length - 1} />
        )}
        onRefresh={refresh}
        contentContainerStyle={styles.page}
      />
    );
  };

export const FootballTimeline = createTimeline(getFootballTimeline);
export const KabaddiTimeline = createTimeline(getKabaddiTimeline);

/**
 * The connecting line is left out below the last row. `trimStart` is needed because some texts
 * begin with a space, such as ' of the match'.
 */
function TimelineRow(props: TimelineEntry & { isLast: boolean }) {
  const { picture, colour, title, text, teamLogo, team, isMajor, isLast } = props;
  return (
    <View style={styles.moment}>
      <View style={styles.side}>
        <Image
          source={picture && timelinePictures[picture]}
          recyclingKey={picture}
          style={styles.picture}
        />
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={[styles.content, isMajor && styles.major]}>
        <View style={styles.title}>
          <TextView smallBold truncate lineHeight={20} style={{ color: colour }}>
            {title}
          </TextView>
          {!!teamLogo && <TeamLogo uri={teamLogo} team={team} size={15} />}
        </View>
        <TextView extraSmallLight lineHeight={16}>
          {text.trimStart()}
        </TextView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  moment: { flexDirection: 'row', gap: 12 },
  side: { width: 40, alignItems: 'center' },
  picture: { width: 40, height: 40 },
  line: { flex: 1, width: 2, backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  content: { flex: 1, gap: 2, minHeight: 40, marginBottom: 16 },
  major: {
    ...card,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
