import { View } from 'react-native';

import type { League } from '../../../../core/records/league';
import { cardStyles } from '../card/cardStyles';
import { EntryFeeTile } from '../card/EntryFeeTile';
import { ExpandingLeague, ExpandingStrip } from '../card/ExpandingLeague';

/** A sample card for the slides. It ignores taps. */
export const ElasticSample = ({ league }: { league: League }) => (
  <View aria-hidden>
    <ExpandingStrip league={league} />
    <View style={[cardStyles.body, cardStyles.underTab]}>
      <View style={cardStyles.about}>
        <ExpandingLeague fromInfoModal league={league} />
      </View>
      <EntryFeeTile league={league} promocode={{}} />
    </View>
  </View>
);
