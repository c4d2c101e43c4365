import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import { profileParams } from '../../core/profileParams';
import type { ReferredUser } from '../../core/records/user';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useLoad } from '../../ui/hooks/useLoad';
import { List } from '../../ui/layout/List';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { AnnouncementBar } from '../../ui/overlays/AnnouncementBar';
import { SkeletonBlock } from '../../ui/SkeletonBlock';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { palette } from '../../ui/theme/palette';
import { HowItWorks } from './invite/HowItWorks';
import { ReferralCodeCard } from './invite/ReferralCodeCard';
import { ReferralProgressRow } from './invite/ReferralProgressRow';

const getFriendId = ({ id, user_id }: ReferredUser) => id ?? user_id;

/** Shows the user's referral code, and the bonus earned from each friend. */
export function InviteFriends({ actions, navigation, userReducer }: LeagueScreenProps) {
  const { userData: user, userReferrals, userReferralsLoaded } = userReducer;
  const {
    total_referral_bonus_earned: earned = 0,
    total_users_referred: count,
    is_blogger: isUnlimited,
    referral_users: friends = [],
  } = userReferrals;

  useEffect(() => callAllEvents('invite_friends_page'), []);
  useLoad(actions.getUserReferrals);

  const leave = () => {
    void actions.getUserProfileInformation();
    navigation.goBack();
  };
  const showProfile = (friend: ReferredUser) => {
    const { team_name: teamName, profile_photo_small: profilePicture, level: xp } = friend;
    const friendId = getFriendId(friend);
    navigation.navigate(
      'OtherUserProfile',
      profileParams(friendId, { teamName, friendId, profilePicture, xp }),
    );
  };

  return (
    <Screen title="Invite Friends" onBack={leave}>
      <List
        data={userReferralsLoaded ? friends : []}
        keyExtractor={(friend, index) => String(getFriendId(friend) ?? index)}
        renderItem={({ item }) => (
          <View style={styles.friend}>
            <ReferralProgressRow
              key={getFriendId(item)}
              user={item}
              onPress={() => showProfile(item)}
            />
          </View>
        )}
        ListHeaderComponent={
          <>
            <AnnouncementBar
              description={
                '⚠️This Referral policy is ending soon. \n Take advantage of it before it expires.🤑'
              }
            />
            <View style={styles.page}>
              <TextView small align="center">
                Earn upto <TextView smallBold>₹100</TextView> and your friend can get upto{' '}
                <TextView smallBold>₹200</TextView>
              </TextView>
              <ReferralCodeCard
                code={user.team_name}
                template={user.share_template?.invite_friend}
              />
              <HowItWorks />
              {userReferralsLoaded ? (
                <TextView extraSmall align="center">
                  {'Your total earnings by referral '}
                  <TextView extraSmallBold style={earned > 0 && styles.earned}>
                    ₹{earned}
                  </TextView>
                  {!isUnlimited && <TextView extraSmallBold>{'\u00A0/\u00A0₹2000'}</TextView>}
                  {count !== undefined && `\u200B(Total\u00A0Referrals:\u00A0${count})`}
                </TextView>
              ) : (
                <View style={styles.sum}>
                  <SkeletonBlock width={240} height={14} />
                </View>
              )}
            </View>
          </>
        }
        empty={
          userReferralsLoaded ? (
            <TextView small align="center" style={styles.nobody}>
              {"Your haven't referred anyone yet."}
            </TextView>
          ) : (
            <Loader description="Loading Rivals" contentName="Your referrals" />
          )
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  friend: { paddingHorizontal: 16 },
  sum: { alignItems: 'center' },
  earned: { color: palette.secondary },
  nobody: { ...card, marginHorizontal: 16, padding: 16 },
});
