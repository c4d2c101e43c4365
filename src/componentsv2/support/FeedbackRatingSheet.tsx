import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../api';
import { hasReferralOffer } from '../../api/hasReferralOffer';
import { successToast } from '../../api/toast';
import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { storeFeedback } from '../../core/storage/feedback';
import { type RootState, store } from '../../core/store';
import { triggerAppRatingPopUp } from '../../core/triggerAppRatingPopUp';
import type { Navigation } from '../../shell/NavigationService';
import { Button } from '../../ui/Button';
import { lazyComponent } from '../../ui/layout/lazyComponent';
import { Sheet } from '../../ui/overlays/Sheet';
import { palette } from '../../ui/theme/palette';
import { ReasonChips } from './rating/ReasonChips';
import { ReferralOfferPanel } from './rating/ReferralOfferPanel';
import { ScoreSlider } from './rating/ScoreSlider';
import { ScoreStage } from './rating/ScoreStage';

interface FeedbackRatingSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** For analytics. */
  screenName: string;
  navigation: Navigation;
  actions: Actions;
}

const ShareEarnSheet = lazyComponent(() =>
  import('../rewards/ShareEarnSheet').then((file) => file.ShareEarnSheet),
);

const initialState = {
  score: 3,
  touched: false,
  view: 'slider' as 'slider' | 'reasons' | 'offer',
  chosen: [] as string[],
  isChecking: false,
};

const HIGH_SCORE_THANKS = "We'll continue to make our app even more better for you 😊";

/** Asks for a score. If it is high, asks for a rating in the Play Store or for referrals. */
export function FeedbackRatingSheet(props: FeedbackRatingSheetProps) {
  const { isOpen, onClose, screenName, navigation, actions } = props;
  const { id, team_name: name } = useSelector((state: RootState) => state.userReducer.userData);
  const [state, setState] = useState(initialState);
  const { score, touched, view, chosen, isChecking } = state;
  const update = (changes: Partial<typeof initialState>) =>
    setState((current) => ({ ...current, ...changes }));
  const [thumbX] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  const [isSharing, setSharing] = useState(false);

  // Resets on opening, not on closing, so that the content stays during the animation.
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setState(initialState);
  }
  /** Increases when the sheet closes, so that late responses are dropped. */
  const closeCount = useRef(0);

  const reportEvent = (event: string, extra: object = {}) =>
    callAllEvents(event, id, {
      userId: id,
      rating: score,
      name,
      playstoreBuild: isPlaystoreBuild,
      screenName,
      ...extra,
    });
  const close = () => {
    closeCount.current += 1;
    const rating = touched ? score : 0;
    const time = new Date().toISOString();
    onClose();
    reportEvent('feedback_rating_modal_closed', { rating, time });
    void storeFeedback({ rate: rating, ratedOn: time });
  };
  const showThanks = (text: string) =>
    store.dispatch(successToast('Thanks for your feedback', text));

  const submitScore = async () => {
    if (isChecking) return;
    reportEvent('feedback_rating');
    if (score <= 3) return update({ view: 'reasons' });
    if (isPlaystoreBuild) {
      close();
      showThanks(HIGH_SCORE_THANKS);
      return triggerAppRatingPopUp();
    }
    const countAtRequest = closeCount.current;
    update({ isChecking: true });
    const isActive = await hasReferralOffer().catch(() => undefined);
    if (countAtRequest !== closeCount.current) return;
    update({ isChecking: false });
    if (isActive) update({ view: 'offer' });
    else if (isActive === false) {
      close();
      setSharing(true);
    }
  };
  const submitReasons = () => {
    if (chosen.length > 0) reportEvent('feedback_rating_reasons', { reasons: chosen });
    else reportEvent('feedback_rating');
    showThanks(
      score === 3
        ? "We'll take your comments into consideration and make improvements."
        : "We'll work hard to improve our app based on your feedback.",
    );
    close();
  };

  const isOffer = view === 'offer';
  return (
    <>
      <Sheet
        isOpen={isOpen}
        onClose={close}
        noDragging
        noHandle
        radius={isOffer ? 10 : 20}
        topImage={
          isOffer && (
            <View style={styles.rim}>
              <View style={styles.handle} />
            </View>
          )
        }
        footer={
          !isOffer && (
            // Both steps have their buttons in the same place: a double tap must press only one.
            <View style={styles.buttons}>
              <Button
                quaternary
                enablethrottle
                style={styles.quiet}
                label={view === 'reasons' ? 'BACK' : 'CLOSE'}
                onPress={view === 'reasons' ? () => update({ view: 'slider' }) : close}
              />
              <Button
                primary
                enablethrottle
                style={styles.main}
                disabled={!touched}
                loading={isChecking}
                label={view === 'reasons' ? 'SUBMIT' : 'GIVE SCORE'}
                onPress={view === 'reasons' ? submitReasons : () => void submitScore()}
              />
            </View>
          )
        }
      >
        {isOffer ? (
          <ReferralOfferPanel />
        ) : (
          <>
            <ScoreStage {...{ score, touched, thumbX, width }} />
            {view === 'reasons' ? (
              <ReasonChips
                score={score}
                chosen={chosen}
                onChange={(reasons) => update({ chosen: reasons })}
              />
            ) : (
              <ScoreSlider
                {...{ score, touched, thumbX, width }}
                onWidth={setWidth}
                onTouch={() => update({ touched: true })}
                onScore={(next) => update({ score: next })}
              />
            )}
          </>
        )}
      </Sheet>
      {isSharing && (
        <ShareEarnSheet {...{ navigation, actions }} onClose={() => setSharing(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Separates the handle from the screen behind the sheet.
  rim: { marginTop: 18, padding: 4, borderRadius: 6, backgroundColor: palette.background },
  handle: { width: 36, height: 4, borderRadius: 2, backgroundColor: palette.quiet },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  quiet: { flex: 2, paddingHorizontal: 0 },
  main: { flex: 3, paddingHorizontal: 0 },
});
