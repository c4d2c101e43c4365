import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { PrizeRows } from './PrizeRows';
import {
  createPrizeTable,
  getBattleText,
  getMultiplierRules,
  getPrizeNotes,
  getPrizeSection,
} from './prizeTable';
import { UserAvatar } from './UserAvatar';

interface PrizeSectionProps {
  league: League;
  matchStatus?: MatchStatus;
  scrolled: number;
  /** True on the screen for joining by code. */
  onCodeCard?: boolean;
}

export function PrizeSection(props: PrizeSectionProps) {
  switch (getPrizeSection(props.league)) {
    case 'table':
      return <WinnersBreakupTable {...props} />;
    case 'battle':
      return <BattleInfo {...props} />;
    case 'rules':
      return <MultiplierRules {...props} />;
    default:
      return null;
  }
}

function WinnersBreakupTable({ league, matchStatus, scrolled, onCodeCard }: PrizeSectionProps) {
  const { increase, hasSpacer, rows } = useMemo(
    () => createPrizeTable(league, { matchStatus, onCodeCard }),
    [league, matchStatus, onCodeCard],
  );
  return (
    <View style={styles.section}>
      <TextView smallBold accessibilityRole="header" opacity={increase ? 1 : 0.7}>
        {increase ? 'Winnings ' : 'Winners BreakUp'}
        {!!increase && (
          <TextView smallBold style={styles.increase}>
            {increase}
          </TextView>
        )}
      </TextView>
      {(rows.length > 0 || hasSpacer) && (
        <View style={styles.table}>
          {hasSpacer && <View style={styles.spacer} />}
          <PrizeRows rows={rows} scrolled={scrolled} isAnimated={!!onCodeCard} />
        </View>
      )}
      {getPrizeNotes(league, onCodeCard).map(({ text, isWarning }) => (
        <TextView key={text} style={[styles.note, isWarning && styles.warning]}>
          {text.trim()}
        </TextView>
      ))}
    </View>
  );
}

const BattleInfo = ({ league }: PrizeSectionProps) => (
  <View style={styles.section}>
    <TextView style={styles.rule}>{getBattleText(league)}</TextView>
    {!!league.squads?.length && (
      <>
        <TextView smallBold accessibilityRole="header" mt={4}>
          Joined Players
        </TextView>
        {league.squads.map((squad, index) => (
          <UserAvatar
            key={squad.id ?? index}
            picture={squad.profile_photo_small}
            name={squad.user_profile_name}
          />
        ))}
      </>
    )}
  </View>
);

const MultiplierRules = ({ league }: PrizeSectionProps) => (
  <View style={styles.section}>
    {getMultiplierRules(league).map((rule) => (
      <TextView key={rule} style={styles.rule}>
        {rule}
      </TextView>
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 8 },
  increase: { color: palette.buttonGreen },
  table: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 12,
  },
  spacer: { height: 16, backgroundColor: palette.darkforeground },
  note: { fontSize: 12, lineHeight: 16, color: palette.quiet },
  warning: { color: '#FF4001' },
  rule: { lineHeight: 20, color: 'rgba(255, 255, 255, 0.8)' },
});
