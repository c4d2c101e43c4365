import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';

import { toggleClubTalkMute, toggleClubTalkSpeaker } from '../../../api/clubTalk';
import { profileParams } from '../../../core/profileParams';
import { sameId, type Id } from '../../../core/records/id';
import type { Club, ClubTalkMembers } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { footerStyle } from '../../../ui/theme/footerStyle';
import { palette } from '../../../ui/theme/palette';
import { ClubTalkTile } from './ClubTalkTile';
import { useTalk } from './useTalk';

interface ClubTalkRoomViewProps {
  club: Club;
  userId: Id;
  members: NonNullable<ClubTalkMembers['members']>;
  createdBy?: Id;
  isInTalk: boolean;
  isMuted: boolean;
  isBusy: boolean;
  start: () => void;
  leave: () => void;
  navigation: Pick<Navigation, 'navigate'>;
}

export function ClubTalkRoomView(props: ClubTalkRoomViewProps) {
  const { club, userId, members, createdBy, isInTalk, isMuted, isBusy, start, leave } = props;
  const isSpeakerOn = useTalk((talk) => talk.isLoudspeakerOn);
  const findMember = (memberId?: Id) => club.members?.find(({ id }) => sameId(id, memberId));
  const host = findMember(createdBy)?.team_name;

  const openProfile = (id?: Id) => {
    const { team_name: teamName, profile_photo_small: photo, level } = findMember(id) ?? {};
    const friend = { teamName, friendId: id, profilePicture: photo, xp: level };
    const params = { ...profileParams(id, friend), src: 'chat' };
    props.navigation.navigate('OtherUserProfile', params);
  };
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false}>
        {!!host && (
          <View style={styles.host}>
            <TextView smallBold>{`${host} started this club Talk`}</TextView>
            <TextView extraSmall opacity={0.8} mt={4}>
              Once you join, you can navigate to any page in app without stopping Talk.
            </TextView>
          </View>
        )}
        <View style={styles.grid}>
          {members.map(({ id, team_name: name, ...photos }) => {
            const isViewer = sameId(id, userId);
            return (
              <ClubTalkTile
                key={id}
                {...{ id, name, isViewer, isInTalk }}
                photo={photos.profile_photo_small || photos.profile_photo_original}
                isViewerMuted={isMuted}
                onPress={isViewer ? undefined : () => openProfile(id)}
              />
            );
          })}
        </View>
      </ScrollView>
      <View style={styles.controls}>
        <Button
          key={String(isInTalk)}
          rounded
          enablethrottle
          width={200}
          bgColor={isInTalk ? '#444B5E' : palette.primary}
          style={styles.button}
          loading={isBusy}
          label={isInTalk ? 'LEAVE' : 'JOIN CLUB TALK'}
          fontSize={14}
          onPress={isInTalk ? leave : start}
        />
        <IconButton
          accessibilityLabel={isMuted ? 'Unmute' : 'Mute'}
          width={50}
          height={50}
          onPress={() => void toggleClubTalkMute()}
          bgColor={palette.lightforeground}
          style={styles.control}
        >
          <Image
            source={
              isMuted
                ? require('../../../imagesv2/club/control-mic-off.svg')
                : require('../../../imagesv2/club/control-mic.svg')
            }
            style={styles.icon}
          />
        </IconButton>
        <IconButton
          accessibilityLabel={isSpeakerOn ? 'Turn speaker off' : 'Turn speaker on'}
          width={50}
          height={50}
          onPress={() => void toggleClubTalkSpeaker()}
          bgColor={palette.lightforeground}
          style={styles.control}
        >
          <Image
            source={
              isSpeakerOn
                ? require('../../../imagesv2/club/control-speaker.svg')
                : require('../../../imagesv2/club/control-earphone.svg')
            }
            style={styles.icon}
          />
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  host: { ...card, margin: 16, marginBottom: 20, padding: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 8, paddingHorizontal: 12 },
  controls: { ...footerStyle, flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { flexShrink: 1, borderRadius: 20 },
  control: { borderRadius: 25, borderWidth: 1, borderColor: palette.hairline },
  icon: { width: 24, height: 24 },
});
