import { memo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { showPromo } from '../../../core/constants';
import type { Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';
import type { OfferBanner } from '../../../core/records/user';
import { useUnexpiredOffers } from '../../../ui/hooks/useUnexpiredOffers';
import { OfferTile } from './OfferTile';
import { openBanner } from './openBanner';

interface OfferBannerCarouselProps {
  images: readonly OfferBanner[];
  /** Opens the details of the banner at this position. */
  showOfferModal: (position: number) => void;
  /** The match that "upcoming_match" banners open. */
  nextMatch?: Match;
  userId?: Id;
  /** Videos play to their end, but don't repeat. */
  videoBannerPaused?: boolean;
  /** Shows only deposit offers. */
  wallet?: boolean;
}

export const OfferBannerCarousel = memo(function OfferBannerCarousel(
  props: OfferBannerCarouselProps,
) {
  const { images, showOfferModal, nextMatch, userId, wallet } = props;
  const unexpired = useUnexpiredOffers(images);
  if (!showPromo || unexpired.length === 0) return null;

  const press = (banner: OfferBanner, position: number) => {
    const { description, id, expiry, title } = banner;
    callAllEvents('dashboard_banner', userId, { description, id, expiry, title });
    if (banner.extra_data) showOfferModal(position);
    else void openBanner(banner, { nextMatch, userId });
  };

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.tiles}
    >
      {images.map((banner, position) => {
        const isShown = wallet ? banner.type === 'deposit_bonus' : !banner.disableInDashboard;
        return (
          isShown &&
          unexpired.includes(banner) && (
            <OfferTile
              key={banner.id ?? position}
              banner={banner}
              loops={!!banner.repeat && !props.videoBannerPaused}
              onPress={() => press(banner, position)}
            />
          )
        );
      })}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  tiles: { gap: 10, paddingLeft: 16, paddingRight: 25 },
});
