import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../core/analytics';
import { isPlaystoreBuild } from '../../../core/config';
import { levelProgress } from '../../../core/levelProgress';
import type { ProfileStats } from '../../../core/records/profileStats';
import type { UserData } from '../../../core/records/user';
import type { RootState } from '../../../core/store';
import { FocusEvents, type Navigation } from '../../../shell/NavigationService';
import { CircularProgressBar } from '../../../ui/CircularProgressBar';
import { UserPhoto } from '../../../ui/game/UserPhoto';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { icons, profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { useChatSync } from './useChatSync';
import { XpLine } from './XpLine';

interface DashboardHeaderProps {
  profileStats: ProfileStats;
  userData: UserData;
  isTour: boolean;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Also keeps the user's profile on the chat server up to date. */
export const DashboardHeader = memo(function DashboardHeader(props: DashboardHeaderProps) {
  const { profileStats, userData, isTour, navigation } = props;
  const isProfileLoaded = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const syncChats = useChatSync(userData.id);

  const openProfile = () => {
    callAllEvents('dashboard_profile', userData.id);
    navigation.navigate('MyProfile');
  };
  const openHelp = () => {
    navigation.navigate('ContactUs');
    callAllEvents('dashboard_help', userData.id);
  };

  return (
    <View style={styles.header}>
      <FocusEvents onWillFocus={syncChats} />
      {profileStats.team_name ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Profile of ${profileStats.team_name}`}
          disabled={isTour}
          onPress={openProfile}
          style={styles.user}
        >
          <View style={styles.face}>
            <CircularProgressBar
              sqSize={50}
              strokeWidth={1}
              stroke="#fff"
              strokeOuter="rgba(255,255,255,0.2)"
              rotation={70}
              percentage={levelProgress(profileStats)}
            />
            <UserPhoto src={userData.profile_photo_small} style={styles.photo} />
          </View>
          <View style={styles.texts}>
            <View style={styles.name}>
              <TextView h3 truncate>
                {profileStats.team_name}
              </TextView>
              {isPlaystoreBuild && isProfileLoaded && (
                <VerificationMark
                  isVerified={userData.aadhar_status === 'Verified'}
                  isTour={isTour}
                  onPress={() => navigation.navigate('MyProfile', { showInfo: true })}
                />
              )}
            </View>
            <XpLine stats={profileStats} />
          </View>
        </Pressable>
      ) : (
        <View style={styles.user}>
          <SkeletonBlock width={50} height={50} radius={25} />
          <View style={styles.bones}>
            <SkeletonBlock width={112} height={14} />
            <SkeletonBlock width={168} height={10} />
          </View>
        </View>
      )}
      <Pressable accessibilityRole="button" onPress={openHelp} style={styles.help}>
        <SvgDrawing svg={icons.help} width={20} height={20} />
        <TextView smallBold style={styles.yellow}>
          Help
        </TextView>
      </Pressable>
    </View>
  );
});

function VerificationMark(props: { isVerified: boolean; isTour: boolean; onPress: () => void }) {
  if (props.isVerified)
    return <SvgDrawing svg={profileIcons.verifiedIcon} width={16} height={16} />;
  if (props.isTour) return null;
  return (
    <Pressable accessibilityRole="button" hitSlop={12} onPress={props.onPress} style={styles.mark}>
      <SvgDrawing svg={profileIcons.notVerifiedIcon} width={16} height={16} />
      <TextView extraSmall style={styles.red}>
        Not Verified
      </TextView>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 4,
    paddingLeft: 16,
    paddingRight: 4,
  },
  user: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  face: { width: 50, height: 50 },
  photo: { position: 'absolute', left: 2.5, top: 2.5, width: 45, height: 45, borderRadius: 22.5 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  bones: { gap: 8 },
  help: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 },
  yellow: { color: palette.help },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  red: { color: '#FF6363' },
});
