import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../core/analytics';
import { supportChatPage, webSite } from '../../core/webSite';
import { device } from '../../platform/device';
import type { RouteName } from '../../shell/navigation/params';
import { FocusEvents, NavigationService } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { WaitForUser } from '../kyc/WaitForUser';
import { ContestBanner } from '../leagues/leaguescomponent/tabs/ContestBanner';
import { canWithdraw, withdrawalDestination } from '../wallet/withdraw/withdrawalDestination';
import { WithdrawalGate } from '../wallet/withdraw/WithdrawalGate';
import { MenuCard } from './menu/MenuCard';
import { MenuRow, MenuTile } from './menu/MenuTile';
import { OthersMenuCard } from './menu/OthersMenuCard';
import { aboutUs, networks, rules } from './menu/pages';
import { UpdateArea } from './menu/UpdateArea';

/** The menu for all screens without a tab. */
export function OthersScreen({ userReducer, actions, navigation }: AppScreenProps) {
  const { userData: user, walletBalance: wallet, userProfileLoaded } = userReducer;
  const openGate = useRef<() => void>(null);
  const [isLogoutAlertShown, setLogoutAlertShown] = useState(false);
  /** True while a withdrawal waits for the profile and the balance. */
  const [isWaitingForUser, setWaitingForUser] = useState(false);

  const load = useEffectEvent(() => void actions.getWithdrawInfo());
  useEffect(() => load(), []);

  const reportEvent = (event?: string) => event && callAllEvents(event, user.id);
  const openScreen = (name: RouteName, event?: string) => () => {
    reportEvent(event);
    navigation.navigate(name, {});
  };
  const showPage = (title: string, webUrl: string, event?: string) => () => {
    reportEvent(event);
    navigation.navigate('StaticWebView', { title, webUrl });
  };

  const openWithdrawal = () => {
    setWaitingForUser(false);
    openGate.current?.();
  };
  const withdraw = () => {
    // Otherwise, reloads the balance, which may have increased.
    if (userProfileLoaded && canWithdraw(user, wallet)) openWithdrawal();
    else setWaitingForUser(true);
  };
  const logOut = () => {
    reportEvent('logout');
    void actions.logout(NavigationService.navigate);
  };

  return (
    <Screen header={null}>
      <FocusEvents
        onWillFocus={({ action }) => {
          void actions.getProfile();
          if (action === 'back') void actions.getWithdrawInfo();
        }}
        // Cancels a waiting withdrawal if the user opens another screen, as from a notification.
        onWillBlur={() => setWaitingForUser(false)}
      />
      <Scroll contentContainerStyle={styles.page}>
        <View style={styles.line}>
          <View style={styles.column}>
            <MenuTile
              title="Weekly Leaderboard"
              image={require('../../imagesv2/support/leaderboard.svg')}
              size={88}
              height={196}
              onPress={openScreen('Leaderboard', 'leaderboard')}
            >
              Top the Leaderboard & win cash prizes
            </MenuTile>
            <MenuTile
              title="Money Withdrawal"
              image={require('../../imagesv2/support/withdrawal.svg')}
              size={40}
              height={128}
              onPress={withdraw}
            >
              {!userProfileLoaded ||
              ['Withdraw', 'location'].includes(withdrawalDestination(user, wallet)) ? (
                'Withdraw your winnings'
              ) : (
                <TextView extraSmallBold fontSize={11} style={styles.due}>
                  Verify KYC to withdraw
                </TextView>
              )}
            </MenuTile>
            <MenuRow
              title="Settings"
              image={require('../../imagesv2/support/settings.svg')}
              onPress={openScreen('Settings', 'settings')}
            />
          </View>
          <View style={styles.column}>
            <MenuTile
              title="Refer & Earn Glimmo"
              image={require('../../imagesv2/support/refer_and_earn.svg')}
              size={52}
              height={156}
              style={styles.blue}
              onPress={openScreen('ShareEarnPerqs', 'share_and_earn_glimmo')}
            >
              Get FREE entries & more rewards with Glimmo
            </MenuTile>
            <MenuTile
              title="Find your Rivals"
              image={require('../../imagesv2/support/find_rivals.svg')}
              size={84}
              height={168}
              onPress={openScreen('AddFriend', 'find_rivals')}
            >
              Make rivalry to play & chat
            </MenuTile>
            <MenuRow
              title="Logout"
              image={require('../../imagesv2/support/log_out.svg')}
              onPress={() => setLogoutAlertShown(true)}
            />
          </View>
        </View>

        <OthersMenuCard
          title="TDS Certificates"
          description="Check TDS deductions and download certificates"
          image={require('../../imagesv2/support/tds_certificates.svg')}
          onPress={openScreen('TDSCertificate')}
        />
        {!!user.is_active_blogger && (
          <OthersMenuCard
            title="Affiliate Stats"
            description="Check your affiliate stats here"
            image={require('../../imagesv2/support/affiliate_stats.svg')}
            onPress={openScreen('Affiliate')}
          />
        )}
        <ContestBanner fromLeague={false} userId={user.id} />

        <Heading>Rules & info</Heading>
        <View style={styles.grid}>
          {rules.map(({ title, description, image, webUrl, event }) => (
            <MenuCard key={title} onPress={showPage(title, webUrl, event)} style={styles.rule}>
              <View style={styles.ruleTitle}>
                <TextView smallBold style={styles.column}>
                  {title}
                </TextView>
                <Image source={image} style={styles.rulePicture} />
              </View>
              <TextView extraSmall opacity={0.6}>
                {description}
              </TextView>
            </MenuCard>
          ))}
        </View>
        <OthersMenuCard
          title="What's New"
          description="Learn about new features in Zorvani"
          image={require('../../imagesv2/support/whats_new.svg')}
          onPress={showPage("What's New", `${webSite}/whats-new`)}
        />

        <Heading>About Us</Heading>
        <OthersMenuCard
          title="Contact us"
          description="We are here to help you"
          image={require('../../imagesv2/support/contact.svg')}
          onPress={() => {
            reportEvent('about_us_contact_us');
            navigation.navigate('ContactUs');
          }}
        />
        <View style={styles.line}>
          {aboutUs.map(({ title, image, webUrl, event }) => (
            <MenuCard key={title} onPress={showPage(title, webUrl, event)} style={styles.third}>
              <Image source={image} style={styles.thirdPicture} />
              <TextView extraSmall align="center">
                {title}
              </TextView>
            </MenuCard>
          ))}
        </View>

        <Heading>Follow Us</Heading>
        <View style={styles.networks}>
          {networks.map(({ title, image, webUrl, event }) => (
            <Pressable
              key={title}
              accessibilityRole="link"
              accessibilityLabel={title}
              onPress={() => {
                reportEvent(event);
                void device.openUrl(webUrl).catch(() => {});
              }}
            >
              <Image source={image} style={styles.network} />
            </Pressable>
          ))}
        </View>
        <UpdateArea userId={user.id} />
      </Scroll>

      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Chat with us"
        onPress={showPage('Chat with us', supportChatPage)}
        style={({ pressed }) => [styles.chat, pressed && styles.pressed]}
      >
        <Image source={require('../../imagesv2/support/aidora.svg')} style={styles.face} />
      </Pressable>

      {isWaitingForUser && (
        <WaitForUser
          withBalance
          onLoaded={openWithdrawal}
          onBack={() => setWaitingForUser(false)}
        />
      )}
      <WithdrawalGate
        ref={openGate}
        navigation={navigation}
        onPassed={() => navigation.navigate('Withdraw')}
      />
      {isLogoutAlertShown && (
        <AlertModal
          alertModalText="Are you sure you want to logout?"
          cancelText="Cancel"
          confirmText="Logout"
          cancelAction={() => setLogoutAlertShown(false)}
          confirmAction={logOut}
        />
      )}
    </Screen>
  );
}

const Heading = ({ children }: { children: string }) => (
  <TextView h3 accessibilityRole="header" style={styles.heading}>
    {children}
  </TextView>
);

/** On small phones, a larger chat button would cover the logout button. */
const faceSize = palette.windowHeight < 600 ? 40 : 68;

/** On narrow phones, a larger image would break the longest word beside it. */
const ruleSize = palette.windowWidth < 360 ? 24 : 36;

const styles = StyleSheet.create({
  page: { gap: 8, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24 },
  line: { flexDirection: 'row', gap: 8 },
  column: { flex: 1, gap: 8 },
  blue: { backgroundColor: palette.primary, borderColor: 'transparent' },
  due: {
    alignSelf: 'flex-start',
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#FFC154',
    color: '#000000',
  },
  heading: { marginTop: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  rule: {
    flexBasis: '40%',
    flexGrow: 1,
    minHeight: 108,
    justifyContent: 'space-between',
    gap: 4,
    paddingVertical: 12,
  },
  ruleTitle: { flexDirection: 'row', gap: 8 },
  rulePicture: { width: ruleSize, height: ruleSize },
  third: { flex: 1, height: 84, alignItems: 'center', justifyContent: 'center', gap: 8 },
  thirdPicture: { width: 32, height: 32 },
  networks: { flexDirection: 'row', justifyContent: 'space-between' },
  network: { width: 44, height: 44 },
  chat: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    borderWidth: 4,
    borderRadius: 44,
    borderColor: palette.background,
  },
  face: { width: faceSize, height: faceSize },
  pressed: { opacity: 0.7 },
});
