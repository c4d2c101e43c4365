import { useState } from 'react';

import { servers } from '../../../core/config';
import { OfferDetailModal } from '../../../ui/overlays/OfferDetailModal';

const notice = {
  image: `${servers.productionFiles.url}/banners/appbanners/announcement.png`,
  instruction_title: 'Poor broadcast match',
  instructions: [
    'The Probable XI announced will be from non-official sources.',
    'Please do your own research for Playing XI for this match.',
    "This match won't be cancelled even if the announced Probable XI is inaccurate.",
  ],
  buttonText: 'OKAY',
};

/** Shown before the first squad for a match with unofficial lineups. */
export function PoorBroadcastNotice() {
  const [isRead, setRead] = useState(false);
  if (isRead) return null;
  // The card's closing animation takes 300 ms.
  return <OfferDetailModal bannerData={notice} hideModal={() => setTimeout(setRead, 300, true)} />;
}
