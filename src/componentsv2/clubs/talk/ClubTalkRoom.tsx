import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { endClubTalk } from '../../../api/clubTalk';
import type { Id } from '../../../core/records/id';
import type { Club } from '../../../core/records/social';
import type { SocialState } from '../../../core/store/socialReducer';
import type { Navigation } from '../../../shell/NavigationService';
import { Icon } from '../../../ui/Icon';
import { Loader } from '../../../ui/Loader';
import { CommunityGuidelinesModal } from '../../../ui/overlays/CommunityGuidelinesModal';
import { TextView } from '../../../ui/TextView';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { ClubTalkRoomView } from './ClubTalkRoomView';
import { ClubTalkStartView } from './ClubTalkStartView';
import { startTalk } from './startTalk';
import { useTalk } from './useTalk';

interface ClubTalkRoomProps {
  club: Club & { id: Id };
  userId: Id;
  /** True while it is unknown whether other members are talking. */
  isLoading: boolean;
  socialReducer: Pick<
    SocialState,
    'clubTalkMembers' | 'joinSucceedAgora' | 'audioAgora' | 'loadingClubTalk'
  >;
  navigation: Pick<Navigation, 'navigate'>;
}

export function ClubTalkRoom(props: ClubTalkRoomProps) {
  const { club, userId, isLoading, socialReducer, navigation } = props;
  const { clubTalkMembers, joinSucceedAgora, audioAgora, loadingClubTalk } = socialReducer;
  const { members = [], createdBy } = clubTalkMembers;
  const isLeaving = useTalk((talk) => talk.isLeaving);
  const isInTalk = joinSucceedAgora.length > 0;
  const start = () => void startTalk(club, userId);

  const isEmpty = members.length === 0 && !isInTalk;
  if (isLeaving || (isEmpty && isLoading)) {
    return (
      <View style={styles.page}>
        <Loader description="Loading Club" />
        <GuidelinesLink />
      </View>
    );
  }
  if (isEmpty) {
    return (
      <ClubTalkStartView isBusy={loadingClubTalk} start={start}>
        <GuidelinesLink />
      </ClubTalkStartView>
    );
  }
  return (
    <ClubTalkRoomView
      {...{ club, userId, members, createdBy, isInTalk, navigation, start }}
      isMuted={audioAgora}
      isBusy={loadingClubTalk}
      leave={() => void endClubTalk()}
    />
  );
}

function GuidelinesLink() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setOpen(true)} style={styles.link}>
        <Icon name={miscIcons.exclamation} width={16} height={16} fillColor={palette.secondary} />
        <TextView style={styles.green}>Community guidelines</TextView>
      </Pressable>
      <CommunityGuidelinesModal
        visible={isOpen}
        cancelAction={() => setTimeout(() => setOpen(false), 100)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: 16 },
  link: {
    minHeight: 44,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  green: { color: palette.secondary },
});
