import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import type { LeagueOffer } from '../../../../core/records/offers';
import { Button } from '../../../../ui/Button';
import { Scroll } from '../../../../ui/layout/Scroll';
import { Sheet } from '../../../../ui/overlays/Sheet';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { Gift } from './Gift';
import { OfferItems } from './OfferItems';

interface MatchOffersModalProps {
  data: LeagueOffer;
  matchId: Id;
  userId?: Id;
  /** When the list of leagues was opened, in ms since 1970. */
  pageLoadTime: number;
  isOpen: boolean;
  onClose: () => void;
  actions: Pick<Actions, 'showLeagueCardOfferTooltip'>;
}

/** In ms. The league cards then show their offers in tooltips. */
const TOOLTIPS_DURATION = 6000;

/** Shows new users the offers of a match. */
export function MatchOffersModal(props: MatchOffersModalProps) {
  const { data, matchId, userId, pageLoadTime, isOpen, onClose, actions } = props;
  const [isTall, setTall] = useState(false);

  const close = () => {
    onClose();
    actions.showLeagueCardOfferTooltip(true);
    setTimeout(() => actions.showLeagueCardOfferTooltip(false), TOOLTIPS_DURATION);
    callAllEvents('league_offer_modal_CTA', userId, { match_id: matchId, matchTime: pageLoadTime });
  };
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      snapPoints={[isTall ? 600 : 450]}
      header={
        <TextView smallBold align="center" style={styles.band}>
          Expiring soon
        </TextView>
      }
      footer={
        <View style={styles.footer}>
          <TextView align="center" mb={8}>
            Total Worth: Rs.<TextView style={styles.worth}>{data.total_offers_worth}</TextView>
          </TextView>
          <Button
            primary
            enablethrottle
            label="Okay I'll use"
            textTransform="uppercase"
            onPress={close}
          />
        </View>
      }
    >
      <Scroll contentContainerStyle={styles.body}>
        <View style={styles.gift}>
          <Gift size={140} />
        </View>
        <TextView h1 align="center" mb={4}>
          CONGRATS!
        </TextView>
        <OfferItems
          data={data}
          onLayout={({ nativeEvent: { layout } }) => setTall(layout.height > 140)}
        />
      </Scroll>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  band: { height: 32, color: palette.ink, lineHeight: 32, backgroundColor: palette.red },
  body: { paddingTop: 8, paddingHorizontal: 12, paddingBottom: 12 },
  gift: { alignItems: 'center' },
  footer: { paddingTop: 8, paddingHorizontal: 16, paddingBottom: 16 },
  worth: { ...tabular, fontFamily: bold, fontSize: 20, color: palette.secondary },
});
