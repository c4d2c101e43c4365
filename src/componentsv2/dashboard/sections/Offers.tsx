import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';
import type { OfferBanner } from '../../../core/records/user';
import { OfferDetailModal } from '../../../ui/overlays/OfferDetailModal';
import { OfferBannerCarousel } from '../offers/OfferBannerCarousel';
import { openBanner } from '../offers/openBanner';

interface OffersProps {
  images: readonly OfferBanner[];
  nextMatch?: Match;
  userId?: Id;
  videoBannerPaused: boolean;
}

export const Offers = memo(function Offers(props: OffersProps) {
  const { images, nextMatch, userId } = props;
  const [opened, setOpened] = useState<OfferBanner>();
  if (images.length === 0) return null;
  return (
    <View style={styles.offers}>
      <OfferBannerCarousel {...props} showOfferModal={(position) => setOpened(images[position])} />
      {opened && (
        <OfferDetailModal
          bannerData={opened.extra_data}
          navigateAction={() => void openBanner(opened, { nextMatch, userId, fromCard: true })}
          // Waits for the closing animation.
          hideModal={() => setTimeout(() => setOpened(undefined), 300)}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ offers: { marginTop: 16 } });
