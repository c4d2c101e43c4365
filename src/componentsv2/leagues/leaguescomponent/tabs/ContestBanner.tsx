import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import type { ContestBanner as Banner } from '../../../../core/records/social';
import { store, type RootState } from '../../../../core/store';
import { NavigationService } from '../../../../shell/NavigationService';
import { addMoneyRouting } from '../../../../ui/account/addMoneyRouting';
import { useUnexpiredOffers } from '../../../../ui/hooks/useUnexpiredOffers';
import { TitledImage } from '../../../../ui/TitledImage';

interface ContestBannerProps {
  /** For analytics: true on the league page, false on the Others screen. */
  fromLeague: boolean;
  userId?: Id;
}

function open({ type, navigation_url: url, title, webUrl }: Banner): void {
  if (type === 'deposit_bonus') addMoneyRouting(store.getState().userReducer.userData);
  else if (type !== 'custom' && url) NavigationService.navigate('ShareEarnPerqs');
  else if (url === 'StaticWebView') NavigationService.navigate('StaticWebView', { title, webUrl });
}

/** Loaded by the dashboard. Hidden if there is none. */
export const ContestBanner = memo(function ContestBanner({
  fromLeague,
  userId,
}: ContestBannerProps) {
  const loaded = useSelector(({ socialReducer }: RootState) => socialReducer.contestBannerData);
  const [banner] = useUnexpiredOffers(loaded && !Array.isArray(loaded) ? [loaded] : []);
  if (!banner || Object.keys(banner).length === 0) return null;

  const press = () => {
    const { description, id, expiry, title } = banner;
    callAllEvents(fromLeague ? 'leaguepage_contest_banner' : 'otherspage_contest_banner', userId);
    callAllEvents('dashboard_banner', userId, { description, id, expiry, title });
    open(banner);
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={banner.title}
      onPress={press}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <TitledImage source={banner.image_url} title={banner.title} style={styles.picture} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  banner: { width: '100%', height: 70, marginTop: 10, overflow: 'hidden', borderRadius: 12 },
  picture: { flex: 1 },
  pressed: { opacity: 0.7 },
});
