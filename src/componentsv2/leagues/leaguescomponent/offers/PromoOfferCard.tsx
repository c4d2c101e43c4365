import { Image } from 'expo-image';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { promoContext } from '../../../../core/leagues/promoCodes';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { offerIcons } from '../../../../imagesv2/leagues/offerIcons';
import { CountDown } from '../../../../ui/game/CountDown';
import { useIfFocused } from '../../../../ui/hooks/useIfFocused';
import { usePending } from '../../../../ui/hooks/usePending';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { LeagueCard } from '../card/LeagueCard';
import { LeagueCardH2H } from '../card/LeagueCardH2H';
import { onJoinLeagueClick } from '../gates/joinGates';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import type { LeagueTab } from '../tabs/leagueTab';
import type { OwnOffer } from './getOwnOffers';
import { sendOfferFeedback, type Feedback } from './sendOfferFeedback';

interface PromoOfferCardProps extends OwnOffer {
  tab: LeagueTab;
  close: () => void;
}

const colorsByType: Record<string, [top: string, body: string] | undefined> = {
  discount: ['#43218a', '#241a4d'],
  n_free: ['#0b6b50', '#10343a'],
};

/** A promo code of the user, with the league that it is for. */
export function PromoOfferCard({ code, league, saving, tab, close }: PromoOfferCardProps) {
  if (!league) {
    return (
      <View style={[styles.card, styles.gone]}>
        <TextView align="center">Offer Expired</TextView>
      </View>
    );
  }

  const { promoType = '', promoTitle, promoDescription } = code.data ?? {};
  const [topColor, bodyColor] = colorsByType[promoType] ?? ['#8f1d5b', '#35193f'];
  const getThumbProps = (feedback: Feedback) => ({
    isChosen: code.user_feedback === feedback,
    onPress: () => sendOfferFeedback(code, feedback, tab.actions),
  });

  return (
    <View style={[styles.card, { backgroundColor: bodyColor }]}>
      <View style={[styles.top, { backgroundColor: topColor }]}>
        <Image
          source={require('../../../../imagesv2/leagues/promo_ground.svg')}
          contentFit="fill"
          style={StyleSheet.absoluteFill}
        />
        <TextView truncate style={styles.title}>
          {promoTitle ?? 'promocodeTitle'}
        </TextView>
        <TextView style={styles.saving}>{`🤑 Save ₹${saving} 🎁`}</TextView>
      </View>
      <View style={styles.body}>
        <TextView align="center" opacity={0.8}>
          {promoDescription ?? 'add promoDescription property'}
        </TextView>
        <OfferedLeague promocode={code} league={league} tab={tab} />
        <View style={styles.bottom}>
          <Thumb label="Like" icon={offerIcons.likeIcon} {...getThumbProps('LIKE')} />
          <Thumb label="Dislike" icon={offerIcons.dislikeIcon} {...getThumbProps('DISLIKE')} />
          <JoinButton promocode={code} {...{ league, tab, close }} />
        </View>
      </View>
    </View>
  );
}

interface JoinButtonProps extends OfferedLeagueProps {
  close: () => void;
}

/** Applies the code before it opens the league, so that the price there matches this card. */
function JoinButton({ promocode, league, tab, close }: JoinButtonProps) {
  const { matchId, actions } = tab;
  const matchDate = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]?.matchDate,
  );
  const [ifFocused] = useIfFocused();
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);

  const openLeague = () => {
    close();
    onJoinLeagueClick({ ...tab, league, promocode });
  };
  const showRefusal = (description: string) =>
    actions.showErrorMessage({ title: 'Promo Code Not Available', description });
  const body = { promo_code: promocode.promo_code ?? '', ...promoContext(league) };
  const [isApplying, apply] = usePending(() =>
    whenSquadsLoaded(() =>
      actions.applyPromoCode(body, ifFocused(openLeague), ifFocused(showRefusal)),
    ),
  );
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Join now"
      disabled={isApplying}
      onPress={apply}
      style={({ pressed }) => [styles.enter, pressed && styles.pressed]}
    >
      <View style={styles.left}>
        <TextView opacity={0.7}>Join Now</TextView>
        <TextView style={styles.time}>
          <CountDown secondsRequired matchDate={matchDate} style={styles.time} />
          {' left'}
        </TextView>
      </View>
      <View style={styles.arrow}>
        {isApplying ? (
          <ActivityIndicator color={palette.ink} />
        ) : (
          <Icon name={offerIcons.rightArrow} fillColor="#121212" width={18} height={18} />
        )}
      </View>
    </Pressable>
  );
}

interface OfferedLeagueProps {
  promocode: PromoCodeEntry;
  league: League;
  tab: LeagueTab;
}

function OfferedLeague({ promocode, league, tab }: OfferedLeagueProps) {
  const { actions, navigation, matchStatus } = tab;
  const cardProps = {
    league,
    promocode,
    actions,
    navigation,
    matchStatus,
    disabled: true,
    fromOfferModal: true,
  };
  if (league.league_type === 'pyramid') return <LeagueCard {...cardProps} />;
  return league.league_type === 'head_to_head' && <LeagueCardH2H {...cardProps} />;
}

interface ThumbProps {
  label: string;
  icon: string;
  isChosen: boolean;
  onPress: () => void;
}

const Thumb = ({ label, icon, isChosen, onPress }: ThumbProps) => (
  <IconButton
    accessibilityLabel={label}
    width={38}
    height={38}
    bgColor={isChosen ? 'rgba(255, 255, 255, 0.5)' : 'rgba(255, 255, 255, 0.08)'}
    style={styles.thumb}
    onPress={onPress}
  >
    <Icon name={icon} width={20} height={20} />
  </IconButton>
);

const styles = StyleSheet.create({
  card: { overflow: 'hidden', marginBottom: 12, borderRadius: 12 },
  gone: { padding: 24, backgroundColor: palette.card },
  top: { alignItems: 'center', gap: 4, paddingTop: 8, paddingHorizontal: 12, paddingBottom: 12 },
  title: { fontSize: 24, lineHeight: 32, color: 'rgba(255, 231, 19, 1)' },
  saving: {
    ...tabular,
    height: 24,
    paddingHorizontal: 10,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: 'rgba(74, 255, 175, 1)',
    fontFamily: bold,
    fontSize: 12,
    lineHeight: 24,
    color: '#121212',
  },
  body: { gap: 12, padding: 12 },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  thumb: { borderRadius: 19 },

  enter: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  pressed: { opacity: 0.6 },
  left: { flexShrink: 1, alignItems: 'flex-end' },
  time: { ...tabular, fontFamily: bold },
  arrow: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#fff',
  },
});
