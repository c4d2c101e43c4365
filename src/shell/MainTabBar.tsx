import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { formatIndianCurrency, shortIndianCurrency } from '../core/format/currency';
import type { RootState } from '../core/store';
import { subscribeNative } from '../platform/nativeModules';
import { updates } from '../platform/updates';
import { ChatIndicator } from '../ui/game/ChatIndicator';
import { useInsets } from '../ui/hooks/useInsets';
import { Icon } from '../ui/Icon';
import { TextView } from '../ui/TextView';
import type { TabName } from './navigation/routes';
import { tabBarIcons } from './tabBarIcons';

interface Tab {
  readonly key: TabName;
  readonly routeName: TabName;
}

interface Props {
  items: readonly Tab[];
  activeTab: Tab;
  jumpTo: (key: TabName) => void;
}

const icons: Record<TabName, string> = {
  Matches: tabBarIcons.games,
  History: tabBarIcons.history,
  Alerts: tabBarIcons.chat,
  WalletMain: tabBarIcons.wallettab,
  Others: tabBarIcons.moretab,
};

const labels: Partial<Record<TabName, string>> = {
  Matches: 'Play',
  History: 'My Matches',
  Alerts: 'Chat',
  WalletMain: 'Wallet',
};

export function MainTabBar({ items, activeTab, jumpTo }: Props) {
  const walletAmount = useSelector(
    (state: RootState) => state.userReducer.walletBalance.total_amount,
  );
  const unreadChats = useSelector((state: RootState) => state.socialReducer.unreadChats);
  const isTourRunning = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const { bottom } = useInsets();
  const [showRestartSnackBar, setShowRestartSnackBar] = useState(false);

  useEffect(() => subscribeNative('showRestartSnackBar', () => setShowRestartSnackBar(true)), []);

  if (isTourRunning) return null;

  return (
    <>
      {showRestartSnackBar && <RestartSnackBar />}
      <View
        style={[styles.bar, { height: 60 + bottom, paddingBottom: bottom }]}
        accessibilityRole="tablist"
      >
        {items.map(({ key }) => {
          const active = key === activeTab.key;
          const name = labels[key] ?? key;
          const balance = key === 'WalletMain' && walletAmount;
          const unread = key === 'Alerts' && unreadChats ? unreadChats : 0;
          const status = unread
            ? `${unread} unread`
            : balance && formatIndianCurrency(balance, true);
          return (
            <Pressable
              key={key}
              accessibilityRole="tab"
              accessibilityLabel={status ? `${name}, ${status}` : name}
              aria-selected={active}
              onPress={() => jumpTo(key)}
              style={[styles.item, active && styles.active]}
            >
              <View style={styles.icon}>
                <Icon
                  name={icons[key]}
                  width={28}
                  height={28}
                  style={{ opacity: active ? 1 : 0.3 }}
                />
                {unread > 0 && <ChatIndicator unreadChats={unread} customStyles={styles.badge} />}
              </View>
              <TextView
                smallBold
                truncate
                fontSize={10}
                mt={2}
                align="center"
                opacity={active ? 1 : 0.5}
              >
                {balance ? shortIndianCurrency(balance, true) : name}
              </TextView>
            </Pressable>
          );
        })}
      </View>
    </>
  );
}

/** Shown when a script update is installed and becomes active with the next restart. */
export function RestartSnackBar() {
  // Restarts may still be disabled from the download of the update.
  const restart = () => {
    updates.allowRestarts();
    updates.restart();
  };
  return (
    <View style={styles.snackBar}>
      <TextView small truncate style={styles.news}>
        An update has just been downloaded.
      </TextView>
      <Pressable accessibilityRole="button" onPress={restart} style={styles.restart}>
        <TextView smallBold style={styles.restartLabel}>
          RESTART
        </TextView>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: '#25355F',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    flexDirection: 'row',
  },
  item: {
    alignItems: 'center',
    borderBottomColor: 'transparent',
    borderBottomWidth: 2,
    flex: 1,
    height: 58,
    justifyContent: 'center',
    paddingHorizontal: 2,
  },
  active: { borderBottomColor: '#0041FF' },
  icon: { alignItems: 'center', height: 30, justifyContent: 'center', width: 30 },
  badge: { position: 'absolute', right: -8, top: -12 },
  snackBar: {
    alignItems: 'center',
    backgroundColor: 'rgba(50, 50, 50, 1)',
    flexDirection: 'row',
    height: 43,
    paddingLeft: 16,
  },
  news: { flex: 1 },
  restart: { height: 43, justifyContent: 'center', paddingHorizontal: 16 },
  restartLabel: { color: 'rgba(107, 231, 70, 1)' },
});
