import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import {
  getAmount,
  getLimitedPrizeText,
  getMaxEntries,
  type PrivateLeagueForm,
} from './privateLeague';

const WINNER_TAKES_ALL = 'Winner takes all';

export function LeagueSummary({ form }: { form: PrivateLeagueForm }) {
  const { kind, fee, hasMultipleWinners, minimumEntries } = form;
  if (kind !== 'UnLimited') {
    return (
      <Card note="League will get abandoned if the mentioned slots doesn't fill & if it's draw then the winning amount will be equally divided and rewarded.">
        <Figure title="Winning Amount:" value={getLimitedPrizeText(form)} />
        {hasMultipleWinners ? (
          <Figure title="Required Entries:" value={minimumEntries} />
        ) : (
          <TextView light>{WINNER_TAKES_ALL}</TextView>
        )}
      </Card>
    );
  }
  if (hasMultipleWinners) {
    if (minimumEntries === undefined) return null;
    return (
      <Card
        note={`If entries are lesser than ${minimumEntries} the league will become winner takes all`}
      >
        <Figure title="Required Entries:" value={minimumEntries} />
      </Card>
    );
  }
  return (
    <Card note="1st Rank user will get 85% of all the collected entry fee & if it's draw then the winning amount will be equally divided and rewarded.">
      {getAmount(fee) > 0 && (
        <>
          <Figure title="Maximum Entries :" value={getMaxEntries(getAmount(fee))} />
          <TextView light>{WINNER_TAKES_ALL}</TextView>
        </>
      )}
    </Card>
  );
}

interface CardProps {
  note: string;
  children: ReactNode;
}

const Card = ({ note, children }: CardProps) => (
  <View style={styles.card}>
    {!!children && <View style={styles.figures}>{children}</View>}
    <TextView extraSmallLight lineHeight={16} style={styles.note}>
      <TextView extraSmallBold>Note:</TextView> {note}
    </TextView>
  </View>
);

const Figure = ({ title, value }: { title: string; value?: string | number }) => (
  <View style={styles.figure}>
    <TextView h3>{title}</TextView>
    <TextView h2 style={tabular}>
      {value}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...card,
    overflow: 'hidden',
  },
  figures: { gap: 2, padding: 12 },
  figure: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  note: { padding: 12, backgroundColor: palette.lightforeground },
});
