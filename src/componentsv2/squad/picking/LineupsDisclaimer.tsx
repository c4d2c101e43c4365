import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { indicatorStyles } from './tableStyles';

interface LineupsDisclaimerProps {
  /** Explains the colours at the edges of the rows. */
  showsLegend: boolean;
  openLineUpModal: () => void;
}

const legends = [
  ['in Lineup', palette.secondary],
  ['in Substitue', indicatorStyles.substitute.backgroundColor],
] as const;

export const LineupsDisclaimer = ({ showsLegend, openLineUpModal }: LineupsDisclaimerProps) => (
  <>
    {showsLegend && (
      <LinearGradient
        colors={['rgba(255,255,255,0.1)', 'rgba(255,255,255,0)']}
        locations={[0.2, 1]}
        style={styles.band}
      >
        {legends.map(([text, color]) => (
          <Pressable
            key={text}
            accessibilityRole="button"
            hitSlop={8}
            onPress={openLineUpModal}
            style={[styles.legend, { borderColor: color }]}
          >
            <TextView extraSmall style={{ color }}>
              {text}
            </TextView>
          </Pressable>
        ))}
      </LinearGradient>
    )}
    <TextView extraSmall align="center" opacity={0.3} ph={24} pv={12}>
      {' '}
      Lineups will be provided by third party score providers from official sources. All the matches
      may not get full lineups or partial lineup, even in this condition leagues will continue. We
      recommend you do your own research for every match.
    </TextView>
  </>
);

const styles = StyleSheet.create({
  band: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
  legend: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
  },
});
