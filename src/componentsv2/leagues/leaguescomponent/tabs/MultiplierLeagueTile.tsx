import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { paidPlayBlocker } from '../../../../core/money/paidPlay';
import type { RootState } from '../../../../core/store';
import { palette } from '../../../../ui/theme/palette';
import { countRemainingBonusSquads } from '../card/freeSquads';
import { Confirmed, LeagueBadge } from '../card/LeagueBadges';
import { getMultiplierPrize } from '../card/leagueLabels';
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
        <View style={styles.badges}>
          <Confirmed isConfirmed={count >= 8} />
          {(!!multipleEntryAllowed || multipleEntries > 1) && (
            <LeagueBadge meaning="Several squads">{`${multipleEntries || ''}M`}</LeagueBadge>
          )}
          {withBonus > 0 && (
            <LeagueBadge isBlue meaning="Squads with bonus cash">{`${withBonus}B`}</LeagueBadge>
          )}
        </View>
      </LeagueTile>
    </View>
  );
});

const styles = StyleSheet.create({
  half: { width: '50%', flexDirection: 'row', justifyContent: 'center' },
  badges: { flexDirection: 'row', gap: 2 },
});
