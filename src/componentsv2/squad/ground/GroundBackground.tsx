import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { miscIcons } from '../../../ui/theme/icons';
import type { Ground } from './grounds';

/** As high as the rows of players. Circles keep their shape, whatever the height. */
export const GroundBackground = ({ sportId }: Pick<Ground, 'sportId'>) => (
  <View style={[StyleSheet.absoluteFill, styles.ground]}>{backgrounds[sportId]()}</View>
);

const backgrounds = {
  1: () => (
    <>
      <Image
        source={require('../../../imagesv2/cricket-ground/grass.svg')}
        contentFit="fill"
        style={StyleSheet.absoluteFill}
      />
      <Image source={require('../../../imagesv2/cricket-ground/stand.svg')} style={styles.stand} />
    </>
  ),
  2: () => (
    <>
      <Image
        source={require('../../../imagesv2/football-ground/grass.svg')}
        contentFit="fill"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.lines}>
        <View style={styles.halfway} />
        <Image
          source={require('../../../imagesv2/football-ground/centre.svg')}
          style={styles.centre}
        />
      </View>
      <Image source={require('../../../imagesv2/football-ground/goal.svg')} style={styles.goal} />
      <Image
        source={require('../../../imagesv2/football-ground/goal.svg')}
        style={[styles.goal, styles.nearGoal]}
      />
    </>
  ),
  3: () => (
    <>
      <Image
        source={require('../../../imagesv2/kabaddi-ground/court.svg')}
        contentFit="fill"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.watermark}>
        <Icon name={miscIcons.ZVLogo} width={195} height={219} />
      </View>
    </>
  ),
};

const lineColor = 'rgba(255, 255, 255, 0.4)';

const styles = StyleSheet.create({
  ground: { overflow: 'hidden' },
  stand: { width: '100%', aspectRatio: 390 / 96 },
  lines: {
    position: 'absolute',
    top: 27,
    bottom: 27,
    left: 11,
    right: 11,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: lineColor,
  },
  halfway: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    height: 2,
    marginTop: -1,
    backgroundColor: lineColor,
  },
  centre: { width: 114, height: 114 },
  goal: { position: 'absolute', top: 0, alignSelf: 'center', width: 202, height: 126 },
  nearGoal: { top: 'auto', bottom: 0, transform: [{ rotate: '180deg' }] },
  watermark: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.1,
  },
});
