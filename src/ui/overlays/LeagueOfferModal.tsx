import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { LeagueOfferData } from '../../core/records/toast';
import { Button } from '../Button';
import { CircularProgressBar } from '../CircularProgressBar';
import { CountDown } from '../game/CountDown';
import { useBackButton } from '../hooks/useBackButton';
import { useServerNow } from '../hooks/useServerNow';
import { TextView } from '../TextView';
import { bold } from '../theme/fonts';
import { palette } from '../theme/palette';
import { offerTexts, offerWindow } from './leagueOffer';
import { PlatformModal } from './PlatformModal';
import { SlideUpCard } from './SlideUpCard';

interface LeagueOfferModalProps {
  offerData: LeagueOfferData;
  closeAction: () => void;
  confirmAction: () => void;
  upcomingAction: () => void;
}

const expiredColor = '#cf643e';

export function LeagueOfferModal(props: LeagueOfferModalProps) {
  const { offerData, closeAction, confirmAction, upcomingAction } = props;
  useBackButton(() => true);
  const { isOpen, percentage } = offerWindow(offerData, useServerNow());
  const { reward, matchName, slotsLeft, start } = offerTexts(offerData);

  return (
    <PlatformModal isShown>
      <SlideUpCard>
        <View style={styles.card}>
          <Image source={require('../../imagesv2/ui/gift_box.svg')} style={styles.gift} />
          <TextView h3 mt={8}>
            You&apos;ve {isOpen ? 'got' : 'missed'}
          </TextView>
          <TextView h3 align="center" mv={12} pv={8} ph={12} style={styles.reward}>
            {reward}
          </TextView>
          <TextView small fontSize={18} align="center" mh={12} mb={16}>
            {matchName}
          </TextView>
          <View style={[styles.disc, styles.outer]}>
            <View style={[styles.disc, styles.middle]}>
              <View style={[styles.disc, styles.inner]}>
                <CircularProgressBar
                  sqSize={ringSize}
                  strokeWidth={4}
                  percentage={percentage}
                  rotation={270}
                  strokeOuter="transparent"
                  stroke={isOpen && percentage < 99.8 ? '#00CE2280' : expiredColor}
                />
                <View style={styles.time}>
                  {isOpen ? (
                    <>
                      <TextView small fontSize={18}>
                        Expires in
                      </TextView>
                      <CountDown matchDate={start} style={styles.countDown} />
                    </>
                  ) : (
                    <TextView h3 fontSize={18} style={{ color: expiredColor }}>
                      Expired
                    </TextView>
                  )}
                </View>
              </View>
            </View>
          </View>
          <TextView align="center" mt={16} pv={8} style={styles.slots}>
            Only <TextView smallBold>{slotsLeft}</TextView> slot left
          </TextView>
        </View>
        <View style={styles.buttons}>
          {isOpen ? (
            <>
              <OfferButton label="close" width="40%" onPress={closeAction} />
              <OfferButton primary label="Join now" width="40%" onPress={confirmAction} />
            </>
          ) : (
            <OfferButton
              primary
              label="Join upcoming Matches"
              width="70%"
              onPress={upcomingAction}
            />
          )}
        </View>
      </SlideUpCard>
    </PlatformModal>
  );
}

interface OfferButtonProps {
  label: string;
  width: `${number}%`;
  primary?: boolean;
  onPress: () => void;
}

const OfferButton = ({ label, width, primary, onPress }: OfferButtonProps) => (
  <Button
    primary={primary}
    quaternary={!primary}
    width={width}
    style={styles.button}
    label={label}
    fontSize={14}
    textTransform="uppercase"
    onPress={() => onPress()}
  />
);

const ringSize = palette.windowWidth - 240;

const circle = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
});

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingTop: 16,
    paddingBottom: 36,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.secondary,
    backgroundColor: palette.background,
  },
  gift: { width: 80, height: 80 },
  reward: {
    alignSelf: 'stretch',
    color: palette.darkforeground,
    backgroundColor: palette.yellow,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  outer: circle(palette.windowWidth - 160),
  middle: circle(palette.windowWidth - 200),
  inner: { ...circle(ringSize), backgroundColor: palette.background },
  time: { position: 'absolute', alignItems: 'center' },
  countDown: { fontFamily: bold, fontSize: 18 },
  slots: { alignSelf: 'stretch', backgroundColor: palette.darkforeground },
  buttons: { marginTop: -20, flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { paddingHorizontal: 4 },
});
