import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { actions } from '../../../api';
import { notifyScreens, openingCard } from '../../../api/payments/moneyOperations';
import { withTimeout } from '../../../core/async/withTimeout';
import { loadAsDataUri } from '../../../core/dataUri';
import { fillShareText } from '../../../core/format/fillShareText';
import { formatOrdinalDate } from '../../../core/format/formatOrdinalDate';
import { shuffled } from '../../../core/lists';
import type { LuckyCard } from '../../../core/records/wallet';
import { storeData } from '../../../core/storage/storage';
import { store } from '../../../core/store';
import { share } from '../../../platform/share';
import { celebrationAnimation } from '../../../ui/animations/celebrationAnimation';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { Button } from '../../../ui/Button';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';
import { usePending } from '../../../ui/hooks/usePending';
import { Backdrop } from '../../../ui/overlays/Backdrop';
import { RoundCloseButton } from '../../../ui/RoundCloseButton';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { BonusCard, cardGradients } from './BonusCard';
import { getOtherCardAmounts } from './luckyCard';

interface LuckyCardModalProps {
  cardData: LuckyCard;
  onClose: () => void;
}

const cardIndexes = [0, 1, 2];

/** In ms. If the image takes longer to load, the card is shared without it. */
const IMAGE_TIMEOUT = 8000;

const instructions = {
  new: 'Select a card out of three to find\nyour reward bonus',
  failed: 'The card could not be opened.\nPlease try again.',
};

const getShareTemplate = () => store.getState().userReducer.userData.share_template?.surprise_gift;

const loadShareImage = () => loadAsDataUri(getShareTemplate()?.image_url);

async function shareWithFriends(amount: number, image: Promise<string | undefined>): Promise<void> {
  const { team_name: code = '' } = store.getState().userReducer.userData;
  const { title, message } = getShareTemplate() ?? {};
  if (!message) return;
  const filled = fillShareText(message, { referral_code: code, amount: String(amount) });
  const url = await withTimeout(image, IMAGE_TIMEOUT);
  // Fails if the user cancels.
  await share.open({ title, message: filled, subject: 'Subject', url }).catch(() => {});
}

/** Lets the user pick one of three cards, or shows the bonus of an opened one. */
export function LuckyCardModal({ cardData, onClose }: LuckyCardModalProps) {
  const { amount = 0, is_open: wasOpen, bonus_id: reference } = cardData;
  const [picked, setPicked] = useState<number>();
  const [step, setStep] = useState<'new' | 'failed' | 'open'>('new');
  const [areOthersOpen, setOthersOpen] = useState(false);
  const [decoys] = useState(() => getOtherCardAmounts(cardData));
  const [gradients] = useState(() => shuffled(cardGradients));
  const [image] = useState(loadShareImage);
  const [isSharing, shareCard] = usePending(() => shareWithFriends(amount, image));

  useEffect(() => {
    if (step !== 'open') return;
    const timer = setTimeout(() => setOthersOpen(true), 2000);
    return () => clearTimeout(timer);
  }, [step]);

  // The user may close and reopen the modal while the card is being opened.
  const operation = openingCard(reference);
  const isOpen = useRef(false);
  useIsInProgress(operation, () => {
    isOpen.current = true;
    setPicked((index = 0) => index);
    setStep('open');
  });
  const pick = async (index: number) => {
    setPicked(index);
    await actions.openSurpriseBonus(cardData, () => {
      notifyScreens(operation, 'open');
      // These lists contain the bonus, too. They are updated even if the user has left the screen.
      void actions.getRewards();
      void actions.getUserProfile(store.getState().userReducer.userData.id);
      void actions.RefreshTransactionList(0, 30);
    });
    if (isOpen.current) return;
    setPicked(undefined);
    setStep('failed');
  };
  const close = () => {
    void storeData('surpriseCardLastOpened', dayjs().format());
    onClose();
    void actions.getRewards();
  };
  const others = cardIndexes.filter((index) => index !== picked);
  const isNew = !wasOpen && step !== 'open';

  return (
    <Backdrop onBack={close} style={styles.veil}>
      {/* Behind the panel, so that it never covers an amount. */}
      {step === 'open' && amount > 0 && !prefersReducedMotion() && (
        <View style={styles.confetti}>
          <LottieLoader source={celebrationAnimation} />
        </View>
      )}
      <View style={styles.panel}>
        <View style={styles.strip}>
          <TextView h2 style={styles.dark} accessibilityRole="header">
            {isNew ? 'You’ve got a Lucky Card' : 'Lucky Card'}
          </TextView>
        </View>
        {wasOpen ? (
          <>
            <BonusCard gradient={gradients[0]!} amount={amount} isOwn />
            <TextView extraSmall>{`Ref #. ${reference ?? ''}`}</TextView>
            <TextView extraSmall align="center">
              {`For Deposit of ₹${cardData.transaction_amount ?? 0} on ${formatOrdinalDate(cardData.transaction_createdAt, 'Do MMM YY')}.`}
            </TextView>
          </>
        ) : (
          <>
            {step === 'open' ? (
              <TextView smallBold fontSize={24} align="center">
                {amount ? 'Congratulations' : 'Better luck next time'}
              </TextView>
            ) : (
              <TextView align="center" lineHeight={20}>
                {instructions[step]}
              </TextView>
            )}
            <View style={styles.cards}>
              {cardIndexes.map((index) => {
                const isOwn = index === picked;
                const isTurned = isOwn ? step === 'open' : areOthersOpen;
                const cardAmount = isOwn ? amount : (decoys[others.indexOf(index)] ?? 0);
                return (
                  <BonusCard
                    key={index}
                    gradient={gradients[index]!}
                    label={`Card ${index + 1}`}
                    isOwn={isOwn}
                    isSmall={picked !== undefined && !isOwn}
                    amount={isTurned ? cardAmount : undefined}
                    onPress={picked === undefined ? () => void pick(index) : undefined}
                  />
                );
              })}
            </View>
          </>
        )}
        {(wasOpen ? amount > 0 : !isNew) && (
          <Button
            primary
            width="80%"
            height={42}
            borderRadius={21}
            loading={isSharing}
            label="TELL YOUR FRIENDS"
            onPress={shareCard}
          />
        )}
      </View>
      <RoundCloseButton onPress={close} style={styles.close} />
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  veil: { alignItems: 'center', padding: 0 },
  panel: {
    width: '90%',
    alignItems: 'center',
    gap: 16,
    overflow: 'hidden',
    paddingBottom: 24,
    borderRadius: 16,
    backgroundColor: palette.card,
  },
  strip: { alignSelf: 'stretch', alignItems: 'center', padding: 12, backgroundColor: '#00B7C3' },
  dark: { color: palette.ink },
  cards: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
  confetti: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  close: { marginTop: 32 },
});
