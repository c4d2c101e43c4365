import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { UserData } from '../../core/records/user';
import type { WalletBalance } from '../../core/records/wallet';
import { inAppPageUrl } from '../../core/webSite';
import type { Navigation } from '../../shell/NavigationService';
import { Button } from '../../ui/Button';
import { useEndTourIf } from '../../ui/hooks/useEndTourIf';
import { Scroll } from '../../ui/layout/Scroll';
import { SvgDrawing } from '../../ui/SvgDrawing';
import { TextView } from '../../ui/TextView';
import { icons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';

interface BreakPageProps {
  userData: UserData;
  walletBalance: WalletBalance;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Leads to the withdrawal of the balance, or to support if there is none. */
function getNextStep({ pan_status }: UserData, { withdrawal_amount }: WalletBalance) {
  if (!withdrawal_amount) return { label: 'CONTACT US', screen: 'ContactUs' } as const;
  return pan_status === 'Verified'
    ? ({ label: 'WITHDRAW BALANCE', screen: 'Withdraw' } as const)
    : ({ label: 'START KYC PROCESS', screen: 'Kyc' } as const);
}

const paragraphs = [
  'Zorvani brings you fantasy contests with instant withdrawals, bonuses, match lobbies and chat.',
  'The rules for running contests have changed. While we work through the changes we are taking a pause in running contests. ',
  'And we can assure you that your wallet balance is safe & ready to be withdrawn by you in case if you have some.',
  'You can reach out to us if you have any more queries.',
];

/** Replaces the matches while the user's account can't play. */
export function BreakPage({ userData, walletBalance, navigation }: BreakPageProps) {
  useEndTourIf(true);
  const { label, screen } = getNextStep(userData, walletBalance);
  const openFaq = () =>
    navigation.navigate('StaticWebView', { title: 'FAQ', webUrl: inAppPageUrl('faq') });
  return (
    <Scroll contentContainerStyle={styles.page}>
      <Image
        source={require('../../imagesv2/dashboard/break.svg')}
        contentFit="contain"
        style={styles.picture}
      />
      <TextView h2 align="center" accessibilityRole="header">
        We&apos;re taking a break!
      </TextView>
      {paragraphs.map((text) => (
        <TextView key={text} light align="center">
          {text}
        </TextView>
      ))}
      <View style={styles.button}>
        <Button primary label={label} onPress={() => navigation.navigate(screen)} />
      </View>
      <Pressable accessibilityRole="button" onPress={openFaq} style={styles.questions}>
        <SvgDrawing svg={icons.help} width={20} height={20} />
        <TextView smallBold style={styles.yellow}>
          FAQ
        </TextView>
      </Pressable>
    </Scroll>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: 12, padding: 16 },
  picture: { height: 140 },
  button: { marginTop: 12 },
  questions: {
    height: 44,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  yellow: { color: palette.help },
});
