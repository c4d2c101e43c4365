import { Image } from 'expo-image';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { servers } from '../../../core/config';
import type { JoinedLeague } from '../../../core/records/league';
import type { Navigation } from '../../../shell/NavigationService';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { Banner } from './Banner';
import { BouncingImage } from './BouncingImage';

interface Styled {
  style?: StyleProp<ViewStyle>;
}

interface CancelledProps extends Styled {
  /** "match" or "League". */
  type: string;
  /** The refund in rupees. Shown only for matches. */
  amount?: number;
}

export const Cancelled = ({ type, amount = 0, style }: CancelledProps) => (
  <Banner
    background={require('../../../imagesv2/leagues/banner/abandoned.svg')}
    height={74}
    style={style}
  >
    <View style={styles.plain}>
      <TextView h3 textTransform="uppercase">{`${type} got cancelled`}</TextView>
      {type === 'match' && amount > 0 && (
        <TextView>
          {'Refunded ₹ '}
          <TextView style={styles.figure}>{amount}</TextView>
        </TextView>
      )}
    </View>
  </Banner>
);

export const Review = ({ style }: Styled) => (
  <Banner
    background={require('../../../imagesv2/leagues/banner/calculating.svg')}
    height={74}
    style={style}
  >
    <View style={styles.plain}>
      <TextView smallBold>POINTS REVIEW IN PROGRESS</TextView>
      <TextView extraSmallLight mt={4}>
        We'll announce the winners shortly
      </TextView>
    </View>
  </Banner>
);

interface Winnings extends Styled {
  message: string;
  wonAmount?: number;
  xpEarned?: number;
}

/** For example "₹471+100xp". */
const Earned = ({ rupees, xp = 0 }: { rupees?: number; xp?: number }) => (
  <TextView style={[styles.figure, styles.yellow]}>
    {rupees !== undefined && `₹${rupees}`}
    {xp > 0 && `+${xp}xp`}
  </TextView>
);

interface CongratulationProps extends Winnings {
  /** The coupons that the user has won. */
  promocode?: readonly unknown[];
  /** Passed to the screen with the coupons. */
  league?: JoinedLeague;
  navigation?: Pick<Navigation, 'navigate'>;
  onShare?: () => void;
  /** Shows a button that shares the winnings. */
  buttonVisible?: boolean;
}

export function Congratulation(props: CongratulationProps) {
  const { message, wonAmount = 0, xpEarned = 0, promocode = [], league, navigation } = props;
  const hasCoupons = promocode.length > 0;
  return (
    <Banner
      background={require('../../../imagesv2/leagues/banner/won-bg.svg')}
      height={100}
      hasButtons={props.buttonVisible || hasCoupons}
      onPress={props.onShare}
      style={props.style}
    >
      <BouncingImage source={require('../../../imagesv2/leagues/banner/trophy.svg')} size={100} />
      <View style={styles.won}>
        <TextView h2>{message}</TextView>
        {(wonAmount > 0 || xpEarned > 0) && (
          <TextView>
            {'You won '}
            <Earned rupees={wonAmount > 0 ? wonAmount : undefined} xp={xpEarned} />
          </TextView>
        )}
        {props.buttonVisible && <WhiteButton label="TELL YOUR FRIENDS" onPress={props.onShare} />}
        {hasCoupons && (
          <WhiteButton
            label="SEE COUPONS"
            onPress={() => navigation?.navigate('PromoCode', { leagueData: league })}
          />
        )}
      </View>
    </Banner>
  );
}

const WhiteButton = ({ label, onPress }: { label: string; onPress?: () => void }) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={7}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <TextView extraSmallBold style={styles.dark}>
      {label}
    </TextView>
  </Pressable>
);

export const Refund = ({ message, wonAmount = 0, xpEarned, style }: Winnings) => (
  <Banner
    background={require('../../../imagesv2/leagues/banner/won_bg_plain.svg')}
    height={84}
    style={style}
  >
    <BouncingImage source={require('../../../imagesv2/leagues/banner/tie.svg')} size={74} />
    <View style={styles.won}>
      <TextView h3>{message}</TextView>
      <TextView>
        {'Refunded '}
        <Earned rupees={wonAmount} xp={xpEarned} />
      </TextView>
    </View>
  </Banner>
);

interface PrivateLeagueProps extends Styled {
  /** The photo of the league's creator. */
  profilePic?: string;
  name?: string;
}

export const PrivateLeague = ({ profilePic, name, style }: PrivateLeagueProps) => (
  <Banner
    background={require('../../../imagesv2/leagues/banner/private_league.svg')}
    height={74}
    style={style}
  >
    <Image
      source={`${servers.productionFiles.url}/bloggers/banners/banner_1.png`}
      style={StyleSheet.absoluteFill}
    />
    <Avatar lg src={profilePic} style={styles.face} />
    <View style={styles.won}>
      <TextView h2 truncate>
        {name}
      </TextView>
      <TextView extraSmallLight>Private League</TextView>
    </View>
  </Banner>
);

const styles = StyleSheet.create({
  /** Leaves room for the drawing at the right. */
  plain: { flex: 1, paddingVertical: 12, paddingLeft: 16, paddingRight: 90 },
  won: { flex: 1, paddingVertical: 12, paddingLeft: 4, paddingRight: 12 },
  figure: { ...tabular, fontFamily: bold },
  yellow: { color: '#fff60f' },
  button: {
    width: 180,
    maxWidth: '100%',
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
    borderRadius: 15,
    backgroundColor: '#fff',
  },
  pressed: { opacity: 0.8 },
  dark: { color: palette.ink },
  face: { marginLeft: 16, marginRight: 8 },
});
