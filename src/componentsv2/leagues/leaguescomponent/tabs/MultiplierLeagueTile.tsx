import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { paidPlayBlocker } from '../../../../core/paidPlay';
import type { RootState } from '../../../../core/store';
import { palette } from '../../../../ui/palette';
import { countRemainingBonusSquads } from '../card/freeSquads';
import { getMultiplierPrize } from '../card/leagueLabels';
import { Confirmed, Mark } from '../card/LeagueMarks';
import { LeagueTile, type TileProps } from './LeagueTile';

export const MultiplierLeagueTile = memo(function MultiplierLeagueTile(props: TileProps) {
  const { league, tab } = props;
  const { total_count: count = 0, winning_amount_splitup: splitup = {} } = league;
  const { multipleEntryAllowed, multipleEntries = 0 } = splitup;
  const withBonus = countRemainingBonusSquads(league);
  const isClosed = useSelector(
    ({ userReducer }: RootState) => paidPlayBlocker(league, userReducer) === 'aadhaar',
  );
  return (
    <View style={styles.half}>
      <LeagueTile
        {...{ league, tab }}
        width={0.42 * palette.windowWidth}
        prize={`₹${getMultiplierPrize(league) ?? 0}`}
        filled={`${count}/∞`}
        disabled={isClosed}
      >
        <View style={styles.marks}>
          <Confirmed isConfirmed={count >= 8} />
          {(!!multipleEntryAllowed || multipleEntries > 1) && (
            <Mark meaning="Several squads">{`${multipleEntries || ''}M`}</Mark>
          )}
          {withBonus > 0 && <Mark isBlue meaning="Squads with bonus cash">{`${withBonus}B`}</Mark>}
        </View>
      </LeagueTile>
    </View>
  );
});

const styles = StyleSheet.create({
  half: { width: '50%', flexDirection: 'row', justifyContent: 'center' },
  marks: { flexDirection: 'row', gap: 2 },
});
