import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import type { RewardEntry } from '../../core/records/social';
import { triggerAppRatingPopUp } from '../../core/triggerAppRatingPopUp';
import type { Routes } from '../../shell/navigation/params';
import type { ProfileScreenProps } from '../../shell/wrappers';
import { useHeaderBackground } from '../../ui/hooks/useHeaderBackground';
import { useLoad } from '../../ui/hooks/useLoad';
import { useToday } from '../../ui/hooks/useToday';
import { Screen } from '../../ui/layout/Screen';
import { TabbedPage } from '../../ui/layout/TabbedPage';
import { Loader } from '../../ui/Loader';
import { SvgDrawing } from '../../ui/SvgDrawing';
import { TextView } from '../../ui/TextView';
import { profileIcons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { TryAgain } from '../../ui/TryAgain';
import { LuckyCardModal } from '../wallet/rewards/LuckyCardModal';
import { ActivityTab } from './activity/ActivityTab';
import { ProfileHeader } from './header/ProfileHeader';
import { MyInfoTab } from './info/MyInfoTab';
import { RivalsTab } from './rivals/RivalsTab';
import { StatsTab } from './stats/StatsTab';

type Props = ProfileScreenProps<Routes['MyProfile']>;

/** Analytics events by tab. */
const tabEvents = {
  activity: 'prf_activity',
  stats: 'prf_stats',
  rivals: 'prf_rivals',
  info: 'prf_my_info',
} as const;
type TabKey = keyof typeof tabEvents;

function getInitialTab({ getParam }: Props['navigation']): TabKey {
  if (getParam('src') === 'chat') return 'rivals';
  if (getParam('showMyProfile')) return 'stats';
  return getParam('showInfo') ? 'info' : 'activity';
}

export function MyProfile(props: Props) {
  const { actions, navigation, userReducer, socialReducer, commonReducer } = props;
  const { userData: user, userProfileLoaded: isUserLoaded, userStats } = userReducer;
  const { userProfile, dailycheckin: game } = socialReducer;
  const [tab, setTab] = useState<string>(() => getInitialTab(navigation));
  const [card, setCard] = useState<RewardEntry>();

  const [isLoading, setLoading] = useState(true);
  /** The screen can be shown as soon as this request is finished. */
  const loadProfile = async () => {
    const isLoaded = await actions.getUserProfile(user.id);
    setLoading(false);
    return isLoaded;
  };
  const requests = [
    loadProfile,
    () => actions.dailyCheckinClaim(),
    () => actions.getUserStats(),
    () => actions.getRewards(),
    () => actions.getAllNotification(),
  ];
  // Loads on focus, since other screens may change the profile, and after midnight, since each day
  // has its own tasks.
  const { refetch } = useLoad(requests, { deps: [useToday()] });

  const press = (key: string) => {
    setTab(key);
    callAllEvents(tabEvents[key as TabKey], user.id);
    if (key === 'stats') triggerAppRatingPopUp();
  };

  const profile = Array.isArray(userProfile) ? undefined : userProfile;
  const headerBackground = useHeaderBackground('#1A3580', palette.windowWidth / 2);
  const needsVerification = isPlaystoreBuild && isUserLoaded && user.aadhar_status !== 'Verified';
  return (
    <Screen
      // `ProfileHeader` replaces the default header.
      header={profile?.id ? null : undefined}
      background={profile?.id ? headerBackground.background : undefined}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void refetch())}
    >
      {profile?.id ? (
        <TabbedPage
          header={<ProfileHeader {...{ profile, navigation }} userId={user.id} />}
          onScroll={headerBackground.onScroll}
          selected={tab}
          onSelect={setTab}
          onPress={press}
          onRefresh={refetch}
          tabs={[
            {
              key: 'activity',
              title: 'Activity',
              content: (
                <ActivityTab
                  {...{ profile, game, actions, navigation }}
                  rewards={socialReducer.getRewards}
                  userId={user.id}
                  showCard={setCard}
                />
              ),
            },
            { key: 'stats', title: 'Stats', content: <StatsTab userStats={userStats} /> },
            {
              key: 'rivals',
              title: 'Rivals',
              content: (
                <RivalsTab
                  {...{ actions, navigation }}
                  rivals={socialReducer.allFriendsList}
                  userId={user.id}
                />
              ),
            },
            {
              key: 'info',
              title: 'My Info',
              badge: needsVerification && (
                <SvgDrawing svg={profileIcons.notVerifiedIcon} width={18} height={18} />
              ),
              content: <MyInfoTab {...{ profile, navigation }} />,
            },
          ]}
        />
      ) : (
        <View style={styles.centred}>
          {isLoading ? (
            <Loader description="Loading Profile" />
          ) : (
            <>
              <TextView align="center">Your profile could not be loaded.</TextView>
              <TryAgain
                onPress={() => {
                  setLoading(true);
                  void refetch();
                }}
              />
            </>
          )}
        </View>
      )}
      {card && <LuckyCardModal cardData={card} onClose={() => setCard(undefined)} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
