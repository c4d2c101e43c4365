import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { isPlaystoreBuild } from '../../../core/config';
import { isHighestLevel } from '../../../core/levelProgress';
import type { Id } from '../../../core/records/id';
import type { SocialProfile } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { UserPhoto } from '../../../ui/game/UserPhoto';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { icons, profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { LevelBar } from './LevelBar';

interface ProfileHeaderProps {
  profile: SocialProfile;
  userId?: Id;
  navigation: Pick<Navigation, 'navigate' | 'goBack'>;
}

/** The background image continues behind the content below. */
export function ProfileHeader({ profile, userId, navigation }: ProfileHeaderProps) {
  const edit = () => {
    navigation.navigate('EditProfile');
    callAllEvents('prf_edit', userId);
  };
  const searchRivals = () => {
    navigation.navigate('AddFriend');
    callAllEvents('prf_search_for_rivals');
  };
  return (
    <View style={styles.header}>
      <Image
        source={require('../../../imagesv2/profile/ground-at-night.svg')}
        contentFit="fill"
        style={styles.ground}
      />
      <IconButton accessibilityLabel="Back" width={50} height={50} onPress={navigation.goBack}>
        <Icon name={icons.back} width={22} height={22} />
      </IconButton>
      <View style={styles.user}>
        <Pressable accessibilityRole="button" accessibilityLabel="Edit profile" onPress={edit}>
          <UserPhoto src={profile.profile_photo_small} style={styles.photo} />
          <View style={styles.badge}>
            <Icon name={icons.edit} width={16} height={16} fillColor={palette.primary} />
          </View>
        </Pressable>
        <View style={styles.line}>
          <TextView h1 truncate accessibilityRole="header">
            {profile.team_name || '-'}
          </TextView>
          {isPlaystoreBuild && profile.aadhar_status === 'Verified' && (
            <SvgDrawing svg={profileIcons.verifiedIcon} width={24} height={24} />
          )}
        </View>
        <LevelBar profile={profile} />
        <View style={[styles.line, styles.xp]}>
          <TextView light truncate style={tabular}>
            <TextView smallBold fontSize={20}>
              {profile.xp_earned || 0}
            </TextView>
            {!isHighestLevel(profile) && ` / ${profile.xp_for_next_level || 0}`}
          </TextView>
          <SvgDrawing svg={icons.xpBadge} width={20} height={20} />
        </View>
      </View>
      <IconButton accessibilityLabel="Search rivals" width={50} height={50} onPress={searchRivals}>
        <Icon name={icons.addUser} width={24} height={24} />
      </IconButton>
    </View>
  );
}

const photoSize = 100;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', minHeight: palette.windowWidth / 1.2 - 73 },
  ground: { position: 'absolute', left: 0, right: 0, top: 0, height: palette.windowWidth / 1.2 },
  user: { flex: 1, alignItems: 'center', gap: 8, paddingTop: 16, paddingBottom: 12 },
  photo: {
    width: photoSize,
    height: photoSize,
    borderWidth: 3,
    borderColor: 'rgba(255, 255, 255, 0.9)',
    borderRadius: photoSize / 2,
    backgroundColor: palette.lightforeground,
  },
  badge: {
    position: 'absolute',
    top: -2,
    right: -4,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#1A3068',
    borderRadius: 15,
    backgroundColor: '#FFF',
  },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  xp: { gap: 6 },
});
