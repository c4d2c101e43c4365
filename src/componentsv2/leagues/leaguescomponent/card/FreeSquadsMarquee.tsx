import { StyleSheet, View } from 'react-native';

import { CountDown } from '../../../../ui/game/CountDown';
import { MarqueeText } from '../../../../ui/MarqueeText';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { splitPaidAndFree, type FreeSquads } from './freeSquads';
import { useOfferEnd } from './useOfferEnd';

interface FreeSquadsMarqueeProps {
  offer: FreeSquads;
  /** In ms per pass of the text. */
  duration: number;
  /** Adds a countdown until the offer ends. */
  endsAt?: string;
}

/** A scrolling text about the only offer of a league. */
export function FreeSquadsMarquee(props: FreeSquadsMarqueeProps) {
  const { offer, duration } = props;
  const endsAt = useOfferEnd(props.endsAt);
  const [paid, free] = splitPaidAndFree(offer);
  return (
    <View style={styles.line}>
      <MarqueeText duration={duration} marqueeDelay={1500} style={styles.text}>
        {paid === '0' ? 'You got FREE entry' : `Join with ${paid} squads & Get ${free} squads free`}
        {!!endsAt && ',ends in '}
        {!!endsAt && <CountDown matchDate={endsAt} style={styles.time} />}
      </MarqueeText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, overflow: 'hidden' },
  text: { lineHeight: 20 },
  time: { ...tabular, fontFamily: bold },
});
