import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { matchNavIcons } from '../../../../imagesv2/leaguetabbar/matchNavIcons';
import { ChatIndicator } from '../../../../ui/game/ChatIndicator';
import { Icon } from '../../../../ui/Icon';
import { FooterBackground } from '../../../../ui/layout/FooterBackground';
import { TextView } from '../../../../ui/TextView';
import { bold, regular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import type { LeaguesTab } from '../../leaguesRoute';

interface LeaguesTabBarProps {
  tabs: readonly LeaguesTab[];
  tabPhase: string;
  onTabChange: (tab: LeaguesTab) => void;
  unreadChats?: number;
  unreadArticles?: number;
}

const tabItems: Record<Exclude<LeaguesTab, 'academy'>, { name: string; icon: string }> = {
  leagues: { name: 'Join', icon: matchNavIcons.leagues },
  lobby: { name: 'Lobby', icon: matchNavIcons.lobby },
  joined: { name: 'My Leagues', icon: matchNavIcons.joinleagues },
  mysquads: { name: 'My Squads', icon: matchNavIcons.mysquad },
  fullscore: { name: 'Full Score', icon: matchNavIcons.fullscore },
};

export function LeaguesTabBar(props: LeaguesTabBarProps) {
  const { tabs, tabPhase, onTabChange, unreadChats = 0, unreadArticles = 0 } = props;
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      <FooterBackground color={palette.emptyState} />
      {tabs.map((tab) => {
        const isSelected = tab === tabPhase;
        const { name, icon } = tab === 'academy' ? { name: 'Academy', icon: '' } : tabItems[tab];
        const unread = { lobby: unreadChats, academy: unreadArticles }[tab as string] ?? 0;
        return (
          <Pressable
            key={tab}
            accessibilityRole="tab"
            accessibilityLabel={unread ? `${name}, ${unread} unread` : name}
            aria-selected={isSelected}
            onPress={() => onTabChange(tab)}
            style={styles.tab}
          >
            {icon ? (
              <>
                <Icon name={icon} width={22} height={22} style={!isSelected && styles.dimmed} />
                <TextView truncate style={[styles.label, isSelected && styles.shown]}>
                  {name}
                </TextView>
                <View style={[styles.line, isSelected && styles.underlined]} />
              </>
            ) : (
              <Image
                source={isSelected ? academyImages.open : academyImages.closed}
                style={styles.academy}
              />
            )}
            {unread > 0 && (
              <ChatIndicator
                unreadChats={unread}
                customStyles={[styles.unread, !icon && styles.besideAcademy]}
              />
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const academyImages = {
  closed: require('../../../../imagesv2/leaguetabbar/academy_icon.svg'),
  open: require('../../../../imagesv2/leaguetabbar/academy_icon_pressed.svg'),
};

const styles = StyleSheet.create({
  bar: {
    height: 60,
    flexDirection: 'row',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: palette.emptyState,
  },
  tab: { flex: 1, height: 60, alignItems: 'center', justifyContent: 'flex-end' },
  dimmed: { opacity: 0.3 },
  label: {
    marginVertical: 4,
    fontFamily: regular,
    fontSize: palette.windowWidth < 360 ? 11 : 12,
    lineHeight: 14,
    color: palette.quiet,
  },
  shown: { fontFamily: bold, color: '#FFF' },
  line: { width: '70%', height: 2 },
  underlined: { backgroundColor: palette.primary },
  academy: { width: 50, height: 50, marginBottom: 4 },
  unread: {
    position: 'absolute',
    top: 3,
    right: 17,
  },
  besideAcademy: { top: 0, right: 4 },
});
