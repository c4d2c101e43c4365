import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { getAsyncStorageItem, storeData } from '../../../../core/storage/storage';
import type { RootState } from '../../../../core/store';
import { CountDown } from '../../../../ui/game/CountDown';
import { TextView } from '../../../../ui/TextView';
import { bold } from '../../../../ui/theme/fonts';
import { BubbleTooltip } from '../../../../ui/tour/BubbleTooltip';
import { useOfferEnd } from './useOfferEnd';

const SHOWN_CODES_KEY = 'pcArray_tooltip';

/** True on the first call for a code, which also stores that its tooltip was shown. */
async function isFirstShown(codeId: string): Promise<boolean> {
  const shown = (await getAsyncStorageItem<Record<string, boolean>>(SHOWN_CODES_KEY)) ?? {};
  if (shown[codeId]) return false;
  await storeData(SHOWN_CODES_KEY, JSON.stringify({ ...shown, [codeId]: true }));
  return true;
}

interface OfferTooltipProps {
  league: League;
  promocode: PromoCodeEntry;
}

/** Explains a promo code once, after the user has seen the match's offers. */
export function OfferTooltip({ league, promocode }: OfferTooltipProps) {
  const codeId = String(promocode.id);
  const [dueCodeId, setDueCodeId] = useState('');
  const endsAt = useOfferEnd(league.winning_amount_splitup?.offer_ends_at);
  const isTooltipAllowed = useSelector(
    (state: RootState) => state.leaguesReducer.showLeagueCardOfferTooltip,
  );

  useEffect(() => {
    let isMounted = true;
    void isFirstShown(codeId).then((isFirst) => {
      if (isFirst && isMounted) setDueCodeId(codeId);
    });
    return () => {
      isMounted = false;
    };
  }, [codeId]);

  if (dueCodeId !== codeId || !isTooltipAllowed) return null;
  const text = promocode.data?.promoDescription;
  return (
    <BubbleTooltip placement="bottom" style={styles.bubble} arrowStyle={styles.arrow}>
      <View style={styles.title}>
        {!!endsAt && (
          <View style={styles.time}>
            <CountDown secondsRequired matchDate={endsAt} style={styles.left} />
          </View>
        )}
        <TextView extraSmallBold style={styles.dark}>
          🎁 Offer exclusive for you! 🤑
        </TextView>
      </View>
      <TextView extraSmall align="center" style={styles.dark}>
        {[text, endsAt && `Offer expires at ${dayjs(endsAt).format('hh:mm a')}`]
          .filter(Boolean)
          .join('. ')}
      </TextView>
    </BubbleTooltip>
  );
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', right: 0, bottom: '100%', zIndex: 1, width: 300 },
  arrow: { alignSelf: 'flex-end', marginRight: 24 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  time: { paddingHorizontal: 6, borderRadius: 4, backgroundColor: '#C23636' },
  left: { fontFamily: bold, fontSize: 12, lineHeight: 20 },
  dark: { color: '#000' },
});
