/*
 * Shows the academy of one match: challenges from other users, then the articles that were shared
 * for it, the most viewed first. Articles and challenges are loaded separately, and pulling down
 * refreshes both. The banner leads to the form for sharing a link, by way of the how-to video
 * until that has been seen once on this device. The form and the list of own links are opened with
 * the same params.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { getArticles } from '../../../api/academy';
import { callAllEvents } from '../../../core/analytics';
import { appStorage, storeData } from '../../../core/storage/storage';
import type { RootState } from '../../../core/store';
import { FocusEvents } from '../../../shell/NavigationService';
import { EmptyState } from '../../../ui/EmptyState';
import { POLL_INTERVAL, useLoad } from '../../../ui/hooks/useLoad';
import { Icon } from '../../../ui/Icon';
import { Scroll } from '../../../ui/layout/Scroll';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { RivalChallenges } from '../../leagues/leaguescomponent/invited/RivalChallenges';
import type { AcademyTabProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { AcademyHowToVideo } from './AcademyHowToVideo';
import { ArticlePreviewCard } from './ArticlePreviewCard';
import { ShareAnalysisBanner } from './ShareAnalysisBanner';
import { useJoinByLeagueCode } from './useJoinByLeagueCode';

/**
 * Its presence in storage is what counts; the value stored under it is never compared.
 */
const seenKey = 'academy_video_viewed';

/** Articles about a match, and challenges from other users. */
export function AcademyTab(props: AcademyTabProps) {
  const { matchId, matchStatus, sportId, navigation, actions, showPickSquadModal } = props;
  // Used for the analytics events and the params, and passed to the challenges and the article
  // cards.
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [isVideoShown, setVideoShown] = useState(false);
  useJoinByLeagueCode(props);

  const load = async () => {
    const shared = await getArticles(matchId);
    // Missing views count as 0, so views of 4, none and 9 are shown as 9, 4, none. A failed
    // request stays undefined and keeps the loader, while an empty list shows the empty state.
    return shared?.sort((one, other) => (other.views ?? 0) - (one.views ?? 0));
  };
  const { data: articles, refetch } = useLoad(load, { deps: [matchId] });
  // Runs for its effect through `actions`, as the returned data is not used here. Unlike the
  // articles, the challenges are also requested again at every `POLL_INTERVAL`.
  const { refetch: refetchChallenges } = useLoad(() => actions.getInvitedLeagues(matchId), {
    deps: [matchId],
    refetchInterval: POLL_INTERVAL,
  });

  // The other academy screens read the match id from `matchData`, so it has to stay nested like
  // this.
  const params = { matchData: { matchId }, matchStatus, sportId, user_id: userId };
  // Reached directly from the banner, or through `closeVideo` after the video. The event is
  // therefore recorded when the form opens, not when the banner is pressed.
  const openForm = () => {
    callAllEvents('academy_share_analysis_banner', userId, { match_id: matchId });
    navigation.navigate('CreateArticle', params);
  };
  // Storage has to be read first, since the answer decides between video and form. Null means that
  // the key was never stored. On a first press the video is shown and the form waits for
  // `closeVideo`; later presses go straight to the form.
  const shareAnalysis = async () => {
    const seen = await appStorage.get(seenKey);
    if (seen === null) setVideoShown(true);
    else openForm();
  };
  // Serves both the end of the video and an early close, so a user who skips it still reaches the
  // form and won't be shown it again. The write is not awaited, so that the form doesn't wait for
  // storage.
  const closeVideo = () => {
    void storeData(seenKey, 'viewed');
    setVideoShown(false);
    openForm();
  };
  const showOwn = () => {
    callAllEvents('academy_your_academy', userId, { match_id: matchId });
    navigation.navigate('YourAcademy', params);
  };
  // Placed either under the empty state or under the list. The two conditions exclude each other,
  // so it appears at most once, and not at all while the articles are loading.
  const banner = <ShareAnalysisBanner action={() => void shareAnalysis()} />;

  // The three states follow from `articles`: undefined shows the loader, length 0 the empty state,
  // and more the list with the button to the user's own links. The video stands outside the scroll
  // view, since it is a modal over the whole tab.
  return (
    <>
      <FocusEvents onWillFocus={() => void actions.getunreadAcademyArticles(matchId)} />
      <Scroll
        onRefresh={() => Promise.all([refetch(), refetchChallenges()])}
        contentContainerStyle={styles.page}
      >
        <RivalChallenges {...{ matchId, navigation, actions, userId, showPickSquadModal }} />
        <View style={styles.logo}>
          <Image source={require('../../../imagesv2/rewards/academy.svg')} style={styles.cap} />
          <TextView h1 fontSize={26}>
            Academy
          </TextView>
        </View>
        <TextView align="center" fontSize={10} lineHeight={14} opacity={0.8}>
          Disclaimer: All the views & content in the videos/articles are opinions by the individual
          persons who created them & not by Zorvani.
        </TextView>
        {!articles && <Loader description="Loading academy" contentName="The articles" />}
        {articles?.length === 0 && (
          <>
            <EmptyState
              imageUrl={require('../../../imagesv2/rewards/no-articles.svg')}
              width={174}
              height={174}
              description={
                'Comeback later to read articles\n which has news and updates for this match.'
              }
            />
            {banner}
          </>
        )}
        {!!articles?.length && (
          <>
            <TextView h3 mt={8}>
              Study Materials for this match
            </TextView>
            {articles.map((material) => (
              <ArticlePreviewCard
                key={material.id}
                from="academydashboard"
                radius={4}
                {...{ material, userId, navigation }}
              />
            ))}
            {banner}
            <Pressable accessibilityRole="button" onPress={showOwn} style={styles.own}>
              <Icon name={icons.linkHistory} width={18} height={18} fillColor={palette.secondary} />
              <TextView smallBold style={{ color: palette.secondary }}>
                Show the links you shared
              </TextView>
            </Pressable>
          </>
        )}
      </Scroll>
      <AcademyHowToVideo visible={isVideoShown} cancelAction={closeVideo} />
    </>
  );
}

/**
 * `flexGrow` makes a short page fill the scroll view, so that its content isn't limited to its own
 * height.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 8, padding: 16 },
  logo: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 8,
  },
  cap: { width: 64, height: 48 },
  own: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
});
