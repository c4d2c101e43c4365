import dayjs from 'dayjs';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FlipInYRight } from 'react-native-reanimated';

import { actions } from '../../../api';
import { ordinalDate } from '../../../core/ordinalDate';
import type { LuckyCard } from '../../../core/records/wallet';
import { shareText } from '../../../core/shareText';
import { storeData } from '../../../core/storage';
import { store } from '../../../core/store';
import { share } from '../../../platform/share';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { icons } from '../../../ui/icons';
import { palette } from '../../../ui/palette';
import { ScreenWindow } from '../../../ui/ScreenWindow';
import { TextView } from '../../../ui/TextView';
import { decoysOf } from './luckyCard';

interface LuckyCardModalProps {
  cardData: LuckyCard;
  onClose: () => void;
}

const places = [0, 1, 2];

const invitations = {
  new: 'Select a card out of three to find\nyour reward bonus',
  failed: 'The card could not be opened.\nPlease try again.',
};

function tellFriends(amount: number): void {
  const { team_name: code = '', share_template: texts } = store.getState().userReducer.userData;
  const { title, message } = texts?.surprise_gift ?? {};
  if (!message) return;
  const filled = shareText(message, { referral_code: code, amount: String(amount) });
  // Whoever shares nothing has changed his mind.
  share.open({ title, message: filled, subject: 'Subject' }).catch(() => {});
}

/** A card with a bonus: one of three to pick, or what it has brought. */
export function LuckyCardModal({ cardData, onClose }: LuckyCardModalProps) {
  const { amount = 0, is_open: wasOpen, bonus_id: reference } = cardData;
  const [picked, setPicked] = useState<number>();
  const [step, setStep] = useState<'new' | 'failed' | 'open'>('new');
  const [areOthersOpen, setOthersOpen] = useState(false);
  const [decoys] = useState(() => decoysOf(cardData));

  useEffect(() => {
    if (step !== 'open') return;
    const timer = setTimeout(() => setOthersOpen(true), 2000);
    return () => clearTimeout(timer);
  }, [step]);

  const reveal = () => {
    setStep('open');
    // Its bonus stands there as well, also when the user has left by now.
    void actions.getRewards();
    void actions.getUserProfile(store.getState().userReducer.userData.id);
    void actions.RefreshTransactionList(0, 30);
  };
  const pick = async (place: number) => {
    let isOpen = false;
    setPicked(place);
    await actions.openSurpriseBonus(cardData, () => {
      isOpen = true;
      reveal();
    });
    if (isOpen) return;
    setPicked(undefined);
    setStep('failed');
  };
  const close = () => {
    void storeData('surpriseCardLastOpened', dayjs().format());
    onClose();
    void actions.getRewards();
  };
  const others = places.filter((place) => place !== picked);
  const isNew = !wasOpen && step !== 'open';
  const outcome = amount ? 'Congratulations' : 'Better luck next time';

  return (
    <ScreenWindow>
      <View style={styles.veil}>
        <View style={styles.panel}>
          <View style={styles.strip}>
            <TextView h2 style={styles.dark} accessibilityRole="header">
              {isNew ? 'You’ve got a Lucky Card' : 'Lucky Card'}
            </TextView>
          </View>
          {wasOpen ? (
            <>
              <Face amount={amount} isOwn />
              <TextView extraSmall>{`Ref #. ${reference ?? ''}`}</TextView>
              <TextView extraSmall align="center">
                {`For Deposit of ₹${cardData.transaction_amount ?? 0} on ${ordinalDate(cardData.transaction_createdAt, 'Do MMM YY')}.`}
              </TextView>
            </>
          ) : (
            <>
              <TextView align="center" lineHeight={20}>
                {step === 'open' ? outcome : invitations[step]}
              </TextView>
              <View style={styles.cards}>
                {places.map((place) => {
                  if (place === picked && !isNew) return <Face key={place} amount={amount} isOwn />;
                  if (areOthersOpen) {
                    return <Face key={place} amount={decoys[others.indexOf(place)] ?? 0} />;
                  }
                  return (
                    <Pressable
                      key={place}
                      accessibilityRole="button"
                      accessibilityLabel={`Card ${place + 1}`}
                      disabled={picked !== undefined}
                      onPress={() => pick(place)}
                      style={[
                        styles.card,
                        picked !== undefined && (place === picked ? styles.own : styles.small),
                      ]}
                    >
                      <Image
                        source={require('../../../imagesv2/wallet/lucky_card.svg')}
                        contentFit="contain"
                        style={styles.picture}
                      />
                    </Pressable>
                  );
                })}
              </View>
            </>
          )}
          {!isNew && amount > 0 && (
            <Button primary width="80%" borderRadius={25} onPress={() => tellFriends(amount)}>
              <TextView btnLight>TELL YOUR FRIENDS</TextView>
            </Button>
          )}
        </View>
        <IconButton
          accessibilityLabel="Close"
          width={50}
          height={50}
          bgColor="rgba(255, 255, 255, 0.12)"
          style={styles.close}
          onPress={close}
        >
          <Icon name={icons.close} width={28} height={28} />
        </IconButton>
      </View>
    </ScreenWindow>
  );
}

const Face = ({ amount, isOwn = false }: { amount: number; isOwn?: boolean }) => (
  <Animated.View entering={FlipInYRight} style={[styles.card, isOwn ? styles.own : styles.small]}>
    {isOwn && amount > 0 && <TextView extraSmall>You got</TextView>}
    <TextView h2 numberOfLines={1} adjustsFontSizeToFit style={isOwn && styles.yellow}>
      {amount > 0 ? `₹${amount}` : 'Nothing'}
    </TextView>
  </Animated.View>
);

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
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
  cards: { flexDirection: 'row', gap: 8, paddingHorizontal: 12 },
  card: {
    width: 96,
    height: 150,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 3,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  small: { transform: [{ scale: 0.85 }] },
  own: { borderColor: '#FFF964' },
  yellow: { color: palette.yellow },
  picture: { width: 64, height: 64 },
  close: { marginTop: 32, borderRadius: 25 },
});
