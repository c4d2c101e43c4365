import { memo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { sameId, type Id } from '../../../core/records/id';
import type { LeaderboardStanding } from '../../../core/records/user';
import { UserRow } from '../../../ui/game/UserRow';
import { useStableCallback } from '../../../ui/hooks/useStableCallback';
import { List } from '../../../ui/layout/List';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface LeaderboardTableProps {
  leaderBoard: readonly LeaderboardStanding[];
  userId?: Id;
  header: ReactElement;
  onSelect: (standing: LeaderboardStanding) => void;
}

/** The ranks below the podium. */
export function LeaderboardTable(props: LeaderboardTableProps) {
  const { leaderBoard, userId, header } = props;
  const onSelect = useStableCallback(props.onSelect);
  return (
    <List
      data={leaderBoard}
      keyExtractor={({ user_id: id }, index) => String(id ?? index)}
      renderItem={({ item, index }) => (
        <Row
          standing={item}
          isOwn={sameId(item.user_id, userId)}
          isShaded={index % 2 === 1}
          onSelect={onSelect}
        />
      )}
      ListHeaderComponent={
        <>
          {header}
          <View style={styles.titles}>
            <TextView extraSmallLight>Rank</TextView>
            <TextView extraSmallLight style={styles.team}>
              Team
            </TextView>
            <TextView extraSmallLight>Points</TextView>
          </View>
        </>
      }
      contentContainerStyle={styles.list}
    />
  );
}

interface RowProps {
  standing: LeaderboardStanding;
  isOwn: boolean;
  isShaded: boolean;
  /** Must be stable, since rows are memoized. */
  onSelect: (standing: LeaderboardStanding) => void;
}

const Row = memo(function Row({ standing, isOwn, isShaded, onSelect }: RowProps) {
  const { rank, user_profile_name: name, profile_photo_small, amount, points } = standing;
  return (
    <UserRow
      sm
      rank={rank || null}
      name={name}
      picture={profile_photo_small}
      note={
        !!amount && (
          <TextView smallBold style={styles.amount}>
            {`₹${amount}`}
          </TextView>
        )
      }
      isCurrentUser={isOwn}
      isShaded={isShaded}
      onPress={isOwn ? undefined : () => onSelect(standing)}
    >
      <TextView smallBold style={tabular}>
        {points || '-'}
      </TextView>
    </UserRow>
  );
});

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  titles: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: palette.lightforeground,
  },
  team: { flex: 1 },
  amount: { ...tabular, color: '#fced33' },
});
