import { useCallback } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { profileParams } from '../../../core/profileParams';
import type { Id } from '../../../core/records/id';
import type { RivalListEntry } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { RivalRow, rivalRowHeight, RivalTitles } from '../../../ui/game/RivalRows';
import { Delayed } from '../../../ui/layout/Delayed';
import { VirtualizedRows } from '../../../ui/layout/VirtualizedRows';
import { Loader } from '../../../ui/Loader';
import { useRivalPages } from './useRivalPages';

interface RivalsTabProps {
  rivals: readonly RivalListEntry[];
  userId?: Id;
  actions: Pick<Actions, 'getAllFriendsList'>;
  navigation: Pick<Navigation, 'navigate'>;
}

export function RivalsTab({ rivals, userId, actions, navigation }: RivalsTabProps) {
  const { step, loadMore } = useRivalPages(actions);
  const { navigate } = navigation;
  const open = useCallback(
    (rival: RivalListEntry) => {
      const { id: friendId, team_name: teamName, level: xp } = rival;
      const profilePicture = rival.profile_photo_small;
      callAllEvents('prf_rvlprfandstats', userId);
      navigate(
        'OtherUserProfile',
        profileParams(friendId, { teamName, friendId, profilePicture, xp }),
      );
    },
    [navigate, userId],
  );

  if (rivals.length === 0) {
    if (step === 'first') return <Loader />;
    return (
      <View style={styles.empty}>
        <EmptyState
          imageUrl={require('../../../imagesv2/chat/rivals-shake-hands.svg')}
          width={120}
          height={120}
          description=" You have no rivals. Find users in leagues and make them your rivals or search for rivals with their team names."
        >
          <Button
            primary
            sm
            width={200}
            label="+ ADD A Rival"
            onPress={() => {
              callAllEvents('prf_search_for_rivals', userId);
              navigate('AddFriend');
            }}
          />
        </EmptyState>
      </View>
    );
  }
  return (
    <View>
      <RivalTitles />
      <VirtualizedRows
        data={rivals}
        rowHeight={rivalRowHeight}
        onEndReached={loadMore}
        renderRow={(rival, index) => (
          <RivalRow
            key={rival.id ?? index}
            rival={rival}
            isShaded={index % 2 === 1}
            onPress={open}
          />
        )}
      />
      {step === 'more' && (
        <Delayed waitBeforeShow={500}>
          <ActivityIndicator size="large" color="#FFF" style={styles.more} />
        </Delayed>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { paddingVertical: 32 },
  more: { padding: 16 },
});
