import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { addUserToClub } from '../../../api/chat/clubRooms';
import { sameId } from '../../../core/records/id';
import type { ClubInviteRecord } from '../../../core/records/social';
import { store } from '../../../core/store';
import { useSubmit } from '../../../ui/hooks/usePending';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { icons, miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { ChatHost } from '../room/chatHost';

interface ClubInviteCardProps {
  content: ClubInviteRecord;
  host: ChatHost;
}

export function ClubInviteCard({ content, host }: ClubInviteCardProps) {
  const { id: clubId = '', club_name: name = '', dp } = content;
  const { actions, navigation, userId } = host;

  const onDecided = (status: 'approved' | 'rejected') => {
    void actions.getPendingClubRequest(clubId);
    void actions.clubDetails(clubId);
    if (status === 'rejected') return;
    const { myGraphqlId: chatUserId } = store.getState().socialReducer;
    addUserToClub({ chatUserId, userId, clubId }).catch(() => {});
    if (navigation.isFocused()) navigation.navigate('ClubDetail', { clubId });
  };
  const decide = async (status: 'approved' | 'rejected') => {
    let isSaved = await actions.userAcceptOrRejectRequest(status, userId, clubId);
    // The request may have succeeded without a response.
    if (!isSaved) {
      await actions.userClub((club) => {
        isSaved = status === 'approved' && sameId(club?.id, clubId);
      });
      void actions.userClubInvites();
    }
    if (isSaved) onDecided(status);
  };
  const [isAccepting, accept] = useSubmit(() => decide('approved'));
  const [isRejecting, reject] = useSubmit(() => decide('rejected'));
  const isBusy = isAccepting || isRejecting;

  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        onPress={() => navigation.navigate('ClubDetail', { clubId })}
        style={styles.club}
      >
        <Image source={dp} style={styles.picture} />
        <View style={styles.words}>
          <TextView extraSmall truncate opacity={0.6}>
            You're invited to my
          </TextView>
          <TextView smallBold truncate>
            {name} Club
          </TextView>
        </View>
      </Pressable>
      <IconButton
        accessibilityLabel="Reject"
        width={36}
        height={40}
        bgColor={palette.emptyState}
        disabled={isBusy}
        style={[styles.button, isBusy && styles.busy]}
        onPress={reject}
      >
        <Icon name={icons.close} width={18} height={18} fillColor={palette.red} />
      </IconButton>
      <IconButton
        accessibilityLabel="Accept"
        width={36}
        height={40}
        bgColor={palette.buttonGreen}
        disabled={isBusy}
        style={[styles.button, isBusy && styles.busy]}
        onPress={accept}
      >
        <Icon name={miscIcons.tickWhite} width={24} height={24} />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    width: '80%',
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
  },
  club: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  picture: { width: 40, height: 40, borderRadius: 20, backgroundColor: palette.emptyState },
  words: { flex: 1, minWidth: 0 },
  button: { borderRadius: 8 },
  busy: { opacity: 0.4 },
});
