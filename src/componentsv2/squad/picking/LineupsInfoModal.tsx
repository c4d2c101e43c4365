import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import type { SportRules } from '../rules/sportRules';

interface LineupsInfoModalProps {
  visible: boolean;
  rules: SportRules;
  cancelAction: () => void;
}

const images = {
  lastMatch: require('../../../imagesv2/squad/legend-last-match.svg'),
  lineup: require('../../../imagesv2/squad/legend-lineup.svg'),
  probable: require('../../../imagesv2/squad/legend-probable.svg'),
  bench: require('../../../imagesv2/squad/legend-impact.svg'),
};

type Legend = [text: string, picture: keyof typeof images];

function getLegends({ sport, isImpact }: SportRules): Legend[] {
  const always: Legend[] = [
    ['Played in last match', 'lastMatch'],
    ['in Lineup', 'lineup'],
  ];
  if (sport === 'kabaddi')
    return [...always, ['Probable 7', 'probable'], ['in Substitue', 'bench']];
  always.push(['Probable XI', 'probable']);
  return isImpact ? [...always, ['Impact player', 'bench']] : always;
}

/** Explains the colours at the edges of the rows, and where lineups are from. */
export const LineupsInfoModal = ({ visible, rules, cancelAction }: LineupsInfoModalProps) => (
  <Sheet isOpen={visible} onClose={cancelAction} bgColor={palette.card}>
    <View style={styles.content}>
      <TextView h2 align="center" accessibilityRole="header">
        Lineups Info
      </TextView>
      <View style={styles.legends}>
        {getLegends(rules).map(([text, picture]) => (
          <View key={text} style={styles.legend}>
            <Image source={images[picture]} style={styles.picture} />
            <TextView extraSmall opacity={0.8}>
              {text}
            </TextView>
          </View>
        ))}
      </View>
      <View style={styles.line} />
      <TextView h3>Important Info</TextView>
      <TextView light>
        Lineups will be provided by third party score providers who gets it from official sources.
      </TextView>
      <TextView light>
        All the matches may not get full lineups or partial lineup, even in this condition leagues
        will continue.
      </TextView>
      <TextView light>We recommend you do your own research for every match.</TextView>
      <Button
        primary
        style={styles.button}
        label="okay, Let's PICK"
        textTransform="uppercase"
        onPress={cancelAction}
      />
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  content: { gap: 8, padding: 16, paddingTop: 8 },
  legends: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    marginTop: 8,
  },
  legend: { width: '48%', alignItems: 'center', gap: 4 },
  picture: { width: '100%', maxWidth: 156, aspectRatio: 148 / 48 },
  line: { height: 1, marginVertical: 8, backgroundColor: palette.hairline },
  button: { marginTop: 8 },
});
