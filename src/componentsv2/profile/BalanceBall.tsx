/*
 * Hosts the ball game in a web page and handles its outcome in native code. A script hands the
 * number of lives to the page, and the page's message brings back the score, which is sent to the
 * server. The response ends up in one of two states: a result, which opens the reward view, or an
 * unsent score, which opens a dialog to retry. A tutorial covers the first visit, and app storage
 * remembers that it was seen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { claimGame } from '../../api/claimGame';
import { BALL_GAME_PAGE } from '../../core/endpoints';
import type { CheckinClaimResult } from '../../core/records/social';
import { appStorage, storeData } from '../../core/storage/storage';
import { screen } from '../../platform/screen';
import type { Routes } from '../../shell/navigation/params';
import { useIsFocused } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { LottieLoader } from '../../ui/animations/LottieLoader';
import { Screen } from '../../ui/layout/Screen';
import { WebPage } from '../../ui/layout/WebPage';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { TextView } from '../../ui/TextView';
import { GameResult } from './checkin/GameResult';
import { loadGameSounds, playGameSound } from './checkin/gameSounds';
import { getLives } from './checkin/rewards';
import { tiltHint, TiltTutorial } from './checkin/TiltTutorial';
import { tiltTutorialAnimation } from './checkin/tiltTutorialAnimation';

/**
 * Stored on users' devices: with another string, those who have seen the tutorial would get it
 * again.
 */
const TUTORIAL_KEY = 'phone_shacking';

/**
 * Keeps the score after a failed claim so that the retry can send it without another game.
 */
interface UnsentScore {
  score: number;
  /** The server's error message. */
  message?: string;
}

/** Shows the daily game, a web page that receives the number of lives and sends the score. */
export function BalanceBall({
  navigation,
  socialReducer,
}: SocialScreenProps<Routes['BalanceBall']>) {
  const { repeat = false } = navigation.state.params ?? {};
  // The initialiser runs once, so the lives, and the script built from them, stay the same if the
  // check-in data changes during the game.
  const [lives] = useState(() => getLives(socialReducer.dailycheckin));
  // Starts as true so that returning users see no flash of the tutorial while storage is being
  // read.
  const [hasSeenTutorial, setHasSeenTutorial] = useState(true);
  const [result, setResult] = useState<CheckinClaimResult>();
  const [unsentScore, setUnsentScore] = useState<UnsentScore>();

  useEffect(() => {
    loadGameSounds();
    // Any stored value counts as seen; null means that nothing has been stored.
    void appStorage.get(TUTORIAL_KEY).then((seen) => setHasSeenTutorial(seen !== null));
  }, []);
  const isFocused = useIsFocused();
  // The value returned by `keepAwake` becomes the effect's cleanup, which React runs when the
  // screen loses focus or unmounts.
  useEffect(() => (isFocused ? screen.keepAwake() : undefined), [isFocused]);

  // Called with the page's message after `parseInt`, so '23.9' is claimed as 23, and again by 'Try
  // again' with the stored score.
  const claim = async (score: number) => {
    // Closes the dialog while the new attempt is running.
    setUnsentScore(undefined);
    const response = await claimGame(score, repeat);
    // A response without `claimed_reward` counts as a failure. Its fields are kept beside the
    // score, so a server message can appear in the dialog; an empty response leads to the default
    // text.
    if (!('claimed_reward' in response)) {
      setUnsentScore({ score, ...response });
      return;
    }
    playGameSound(response.claimed_reward?.reward_type === 'duck' ? 'duck' : 'victory');
    setResult(response);
  };

  // A result that arrives during the tutorial waits until the tutorial is done. The retry dialog
  // is hidden once there is a result.
  return (
    <Screen header={null}>
      <View style={styles.cabinet}>
        <WebPage
          source={{ uri: BALL_GAME_PAGE }}
          script={`gameLife = ${lives}; true;`}
          onMessage={(text) => void claim(parseInt(text, 10))}
        />
        {hasSeenTutorial && (
          <View style={styles.hint}>
            <LinearGradient
              colors={['transparent', 'rgba(0, 0, 0, 0.8)']}
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.phone}>
              <LottieLoader source={tiltTutorialAnimation} loop />
            </View>
            <TextView smallBold lineHeight={20} style={styles.text}>
              {tiltHint}
            </TextView>
          </View>
        )}
        <View style={styles.frame} />
      </View>
      {!hasSeenTutorial && (
        <TiltTutorial
          onDone={() => {
            // The write is not awaited, so the tutorial closes at once.
            void storeData(TUTORIAL_KEY, 'viewed');
            setHasSeenTutorial(true);
          }}
        />
      )}
      {hasSeenTutorial && result && <GameResult result={result} onClose={navigation.goBack} />}
      {unsentScore && !result && (
        <AlertModal
          alertModalText={unsentScore.message || 'Your score could not be sent.'}
          cancelText="Close"
          confirmText="Try again"
          cancelAction={navigation.goBack}
          confirmAction={() => void claim(unsentScore.score)}
        />
      )}
    </Screen>
  );
}

/**
 * The hint and the frame lie over the web page, so both set `pointerEvents` to 'none' to let
 * touches reach the game.
 */
const styles = StyleSheet.create({
  cabinet: {
    flex: 1,
    width: '100%',
    maxWidth: 500,
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: 24,
  },
  hint: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 130,
    paddingBottom: 30,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  phone: { width: 100, height: 100 },
  text: { flex: 1, paddingRight: 24 },
  frame: {
    ...StyleSheet.absoluteFill,
    borderWidth: 6,
    borderColor: '#5F33C9',
    borderRadius: 24,
    pointerEvents: 'none',
  },
});
