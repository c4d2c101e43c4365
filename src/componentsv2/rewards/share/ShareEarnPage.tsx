import { Image } from 'expo-image';
import { useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { servers } from '../../../core/config';
import { profileParams } from '../../../core/profileParams';
import type { RootState } from '../../../core/store';
import { triggerAppRatingPopUp } from '../../../core/triggerAppRatingPopUp';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useLoad } from '../../../ui/hooks/useLoad';
import { Scroll } from '../../../ui/layout/Scroll';
import { Loader } from '../../../ui/Loader';
import { ToastMessage } from '../../../ui/overlays/ToastMessage';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { TitledImage } from '../../../ui/TitledImage';
import { showSpinnerBriefly } from '../showSpinnerBriefly';
import { DownloadOverlay } from './DownloadOverlay';
import { Earnings } from './Earnings';
import { MemePile } from './MemePile';
import { MemeUploadSheet } from './MemeUploadSheet';
import { ReferralCodeBox } from './ReferralCodeBox';
import { ShareActions } from './ShareActions';
import { ShareButtons } from './ShareButtons';
import { Steps } from './Steps';
import { TopEarnersBoard } from './TopEarnersBoard';
import { useMemeDeck } from './useMemeDeck';
import { useMemeSharing } from './useMemeSharing';

export interface ShareEarnPageProps {
  navigation: Navigation;
  actions: Actions;
  onScroll?: ScrollViewProps['onScroll'];
  /** Shown above everything else. */
  introduction?: ReactNode;
}

const files = servers.productionFiles.url;

export function ShareEarnPage({ navigation, actions, onScroll, introduction }: ShareEarnPageProps) {
  const user = useSelector((state: RootState) => state.userReducer.userData);
  const perq = useSelector((state: RootState) => state.userReducer.walletBalance.perq);
  const earners = useSelector((state: RootState) => state.socialReducer.InfluencerLeaderBoard);
  const rules = useSelector((state: RootState) => state.socialReducer.InfluncersShareActions);
  const { round, cards } = useMemeDeck();
  const [topCard, setTopCard] = useState({ round, position: 0 });
  const [isUploading, setUploading] = useState(false);
  const sharing = useMemeSharing(user.id);
  const standings = earners?.leaderboardData ?? [];

  useEffect(() => triggerAppRatingPopUp(), []);
  const { getInfluencerLeaderBoard, getInfluncersShareActions, getPerqsCoins } = actions;
  useLoad([getInfluencerLeaderBoard, getInfluncersShareActions, getPerqsCoins]);
  // Stops after the first success: new posts would shuffle the deck when the user returns.
  const [areMemesLoaded, setMemesLoaded] = useState(false);
  useEnsureLoaded(areMemesLoaded, async () => setMemesLoaded(await actions.getInfluncersPost()));

  const refresh = () => {
    void getInfluencerLeaderBoard();
    void getPerqsCoins();
    void actions.getInfluncersPost();
    return showSpinnerBriefly();
  };
  const showHowItWorks = () => {
    callAllEvents('glimmo_how_to_get', user.id);
    navigation.navigate('PerqsHow');
  };
  const redeem = () => {
    callAllEvents('glimmo_redeem_now', user.id);
    navigation.navigate('RedeemPerqsOffers');
  };

  if (cards.length === 0) {
    return (
      <View style={styles.full}>
        {introduction}
        <Loader />
      </View>
    );
  }
  const position = topCard.round === round ? Math.max(topCard.position, 0) : 0;

  return (
    <View style={styles.full}>
      <Scroll onRefresh={refresh} onScroll={onScroll} scrollEventThrottle={16}>
        {introduction}
        <View style={styles.page}>
          <Steps />
          <Earnings cash={user.ref_bonus_earned ?? 0} perq={perq} />
          <MemePile
            key={round}
            deck={cards}
            onMove={(next) => {
              if (next === -1) sharing.resetProgress();
              setTopCard({ round, position: next });
            }}
          />
          <ReferralCodeBox code={user.team_name} />
          <ShareButtons onPress={(channel) => sharing.shareMeme(cards[position], channel)} />
          <View style={styles.more}>
            <ShareActions actions={rules?.share_actions ?? []} onSeeAll={showHowItWorks} />
            <View style={styles.banners}>
              <Banner name="how_glimmo" label="How to get Glimmo?" onPress={showHowItWorks} />
              <Banner name="redeem_glimmo" label="Redeem Glimmo" onPress={redeem} />
            </View>
            {standings.length > 0 && (
              <TopEarnersBoard
                winners={standings.slice(0, 3)}
                influencers={standings.slice(3)}
                onProfileClick={({ id, user_id, team_name, profile_photo_small, level }) => {
                  const friendId = id ?? user_id;
                  const friend = {
                    teamName: team_name,
                    friendId,
                    profilePicture: profile_photo_small,
                    xp: level,
                  };
                  navigation.navigate('OtherUserProfile', profileParams(friendId, friend));
                }}
              />
            )}
            <View style={styles.upload}>
              <Image
                source={`${files}/influencer/static_icons/meme_upload.gif`}
                contentFit="contain"
                style={styles.sample}
              />
              <View style={styles.invitation}>
                <TextView smallBold>Are you funny too?</TextView>
                <TextView extraSmall opacity={0.8} mb={8}>
                  make a meme for others to share
                </TextView>
                <Button primary sm label="UPLOAD MEME" onPress={() => setUploading(true)} />
              </View>
            </View>
          </View>
        </View>
      </Scroll>
      {sharing.notice && (
        <ToastMessage {...sharing.notice} isSuccess hideErrorMessage={sharing.hideNotice} />
      )}
      <DownloadOverlay
        text={sharing.progress}
        canCancel={sharing.canCancel}
        onCancel={sharing.cancel}
      />
      <MemeUploadSheet
        modalVisible={isUploading}
        setModalVisible={setUploading}
        actions={actions}
        userId={user.id}
      />
    </View>
  );
}

interface BannerProps {
  /** The file name of the image, which contains the text. */
  name: string;
  label: string;
  onPress: () => void;
}

const Banner = ({ name, label, onPress }: BannerProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
  >
    <TitledImage
      source={`${files}/perqs/${name}.png`}
      title={label}
      style={StyleSheet.absoluteFill}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  full: { flex: 1 },
  page: { paddingHorizontal: 16, paddingBottom: 24 },
  more: { gap: 12, marginTop: 24 },
  banners: { flexDirection: 'row', gap: 8 },
  banner: { flex: 1, aspectRatio: 175 / 80, borderRadius: 12, overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  upload: { ...card, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  sample: { width: 80, height: 80 },
  invitation: { flex: 1 },
});
