/*
 * Draws the tabs at the bottom of a league's details. The match status decides which tabs exist,
 * while the parent owns the active one and is told of presses through `tabChange`. The bar keeps
 * no state of its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { MatchStatus } from '../../../core/records/match';
import { matchNavIcons } from '../../../imagesv2/leaguetabbar/matchNavIcons';
import { ChatIndicator } from '../../../ui/game/ChatIndicator';
import { Icon } from '../../../ui/Icon';
import { FooterBackground } from '../../../ui/layout/FooterBackground';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

export type DetailsTab = 'leaguedetails' | 'mysquads' | 'chat';

interface LeagueDetailsTabBarProps {
  activeTab: DetailsTab;
  matchStatus?: MatchStatus;
  tabChange: (tab: DetailsTab) => void;
  unreadChats: number;
}

/**
 * The `Record` type makes the compiler demand an entry for each member of `DetailsTab`.
 */
const tabLabels: Record<DetailsTab, { icon: string; title: string }> = {
  leaguedetails: { icon: matchNavIcons.leagues, title: 'League Details' },
  mysquads: { icon: matchNavIcons.mysquad, title: 'Mysquads in League' },
  chat: { icon: matchNavIcons.chat, title: 'Chat' },
};
/**
 * Statuses without an entry, such as 'completed', get no second tab.
 */
const secondTab: Partial<Record<MatchStatus, DetailsTab>> = {
  upcoming: 'mysquads',
  ongoing: 'chat',
};

export function LeagueDetailsTabBar(props: LeagueDetailsTabBarProps) {
  // An unknown status is treated as 'completed', so only the first tab is shown until the status
  // arrives.
  const { activeTab, matchStatus = 'completed', tabChange, unreadChats } = props;
  const second = secondTab[matchStatus];
  const tabs: DetailsTab[] = second ? ['leaguedetails', second] : ['leaguedetails'];
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      <FooterBackground color={palette.emptyState} />
      {tabs.map((tab) => {
        const { icon, title } = tabLabels[tab];
        // An `activeTab` that isn't among the current tabs, such as 'chat' after the match, leaves
        // all of them dimmed.
        const isActive = tab === activeTab;
        return (
          <Pressable
            key={tab}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => tabChange(tab)}
            style={[styles.tab, !isActive && styles.dimmed]}
          >
            <Icon name={icon} width={24} height={24} />
            <TextView extraSmallBold>{title}</TextView>
            <View style={[styles.line, isActive && styles.underlined]} />
            {tab === 'chat' && unreadChats > 0 && (
              <ChatIndicator unreadChats={unreadChats} customStyles={styles.unread} />
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A tab takes half of the bar even when it is alone. The line below the title always occupies its
 * 2 points of height and merely gains a colour when active, so the title doesn't shift between
 * tabs.
 */
const styles = StyleSheet.create({
  bar: {
    height: 60,
    flexDirection: 'row',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: palette.emptyState,
  },
  tab: { width: '50%', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  dimmed: { opacity: 0.5 },
  line: { alignSelf: 'stretch', height: 2 },
  underlined: { backgroundColor: palette.primary },
  unread: {
    position: 'absolute',
    top: 2,
    left: '58%',
  },
});
