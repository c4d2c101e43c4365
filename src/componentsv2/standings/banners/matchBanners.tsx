import { Image } from 'expo-image';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { profileParams } from '../../../core/profileParams';

import { type Id, sameId } from '../../../core/records/id';
import type { MegaLeagueWinner } from '../../../core/records/league';
import { store } from '../../../core/store';
import { triggerAppRatingPopUp } from '../../../core/triggerAppRatingPopUp';
import { webSite } from '../../../core/webSite';
import type { Navigation } from '../../../shell/NavigationService';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { Banner } from './Banner';
import { BouncingImage } from './BouncingImage';
import { type BoardRank, getRankCard, type RankCard } from './rankCards';

interface LinkBannerProps {
  navigation: Pick<Navigation, 'navigate'>;
  style?: StyleProp<ViewStyle>;
}

function openProfile({ navigate }: LinkBannerProps['navigation'], winner: MegaLeagueWinner): void {
  const { user_id: friendId, team_name: teamName, level: xp } = winner;
  if (!sameId(friendId, store.getState().userReducer.userData.id)) {
    const friend = { teamName, friendId, profilePicture: winner.profile_photo_small, xp };
    navigate('OtherUserProfile', profileParams(friendId, friend));
  }
  triggerAppRatingPopUp();
}

/** Shows the winner of the match's mega league. */
export const ManOfTheMatch = (props: LinkBannerProps & { winner: MegaLeagueWinner }) => (
  <Banner
    background={require('../../../imagesv2/leagues/banner/won_bg_plain.svg')}
    height={60}
    from="left"
    onPress={() => openProfile(props.navigation, props.winner)}
    style={props.style}
  >
    {!!props.winner.profile_photo_small && (
      <Avatar md src={props.winner.profile_photo_small} style={styles.picture} />
    )}
    <View style={styles.lines}>
      <TextView extraSmallBold truncate textTransform="uppercase" style={styles.yellow}>
        {props.winner.team_name}
      </TextView>
      <TextView extraSmall truncate>
        Man of the Match
      </TextView>
      <TextView truncate style={styles.last}>
        Won Mega League
      </TextView>
    </View>
  </Banner>
);

interface RankProps extends LinkBannerProps {
  leaderBoardRank: readonly BoardRank[];
  sportId: Id;
}

const openBoard = (
  { navigate }: LinkBannerProps['navigation'],
  { cardInfo, index }: RankCard,
): void => navigate('Leaderboard', { cardInfo, index });

/** Shows the user's rank on a leaderboard, beside `ManOfTheMatch`. */
export function LeaderBoardUpdate({ leaderBoardRank, sportId, navigation, style }: RankProps) {
  const card = getRankCard(leaderBoardRank, sportId, 3);
  const { rank, cardInfo } = card;
  return (
    <Banner
      background={require('../../../imagesv2/leagues/banner/won_bg_two.svg')}
      height={60}
      from="right"
      onPress={() => openBoard(navigation, card)}
      style={style}
    >
      <Image source={require('../../../imagesv2/leagues/banner/rank.svg')} style={styles.medal} />
      <View style={styles.lines}>
        <TextView extraSmallBold truncate style={styles.yellow}>
          {rank ? `You're #${rank}` : 'LEADERBOARD'}
        </TextView>
        <TextView extraSmall truncate>
          {rank ? cardInfo[1] : 'Updated'}
        </TextView>
        <TextView truncate style={styles.last}>
          Check your Rank
        </TextView>
      </View>
    </Banner>
  );
}

/** Replaces the other two banners if the mega league has no winner. */
export function BeTheBest({ leaderBoardRank, sportId, navigation, style }: RankProps) {
  const card = getRankCard(leaderBoardRank, sportId, 2);
  const { rank, cardInfo } = card;
  return (
    <Banner
      background={require('../../../imagesv2/leagues/leaderboard_banner.svg')}
      height={64}
      onPress={() => openBoard(navigation, card)}
      style={style}
    >
      <Image
        source={require('../../../imagesv2/leagues/leaderboard_icon.svg')}
        style={styles.icon}
      />
      <View style={styles.lines}>
        <TextView extraSmall truncate style={tabular}>
          {rank ? `You're #${rank} ${cardInfo[1]}` : '#BeTheBest to win huge cash bonus'}
        </TextView>
        <TextView smallBold truncate>
          Check your updated Leaderboard Rank
        </TextView>
      </View>
    </Banner>
  );
}

export const FairPlay = ({ navigation, style }: LinkBannerProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() =>
      navigation.navigate('StaticWebView', { title: 'Fairplay Hub', webUrl: `${webSite}/fairplay` })
    }
    style={({ pressed }) => [styles.fairPlay, pressed && styles.pressed, style]}
  >
    <BouncingImage source={require('../../../imagesv2/leagues/banner/fairplay.svg')} size={60} />
    <View style={styles.promise}>
      <TextView smallBold style={styles.yellow}>
        Protected by Fairplay
      </TextView>
      <TextView extraSmallLight mt={4}>
        Tap here to learn how we make sure your leagues are secured.
      </TextView>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  picture: { marginLeft: 8 },
  medal: { width: 34, height: 40, marginLeft: 8 },
  icon: { width: 32, height: 32, marginLeft: 8 },
  lines: { flex: 1, paddingVertical: 6, paddingLeft: 8, paddingRight: 4 },
  yellow: { ...tabular, color: palette.yellow },
  last: { fontSize: 10, lineHeight: 14, color: 'rgba(255, 255, 255, 0.8)' },
  fairPlay: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 8,
    paddingRight: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.hairline,
    backgroundColor: palette.background,
  },
  promise: { flex: 1 },
  pressed: { opacity: 0.8 },
});
